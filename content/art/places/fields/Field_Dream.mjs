import * as K from '../kit.mjs';
import {POSTS, lamps, life, posts, theme} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, drop, WIDE, FRONT, DEPTH} = K;

export const colors = theme(
    ['#2A2458', '#5650A4', '#B692DC', '#FFDCC4'], ['#6A60B0', '#584E9E'], ['#463C8A', '#544A9A'], ['#B8AEE6', '#978ED2', '#6E64B4'],
    ['#D2C6F4', '#F2DCE8', '#FFC8E0', '#C0B8E0'], '#FFE0A0');

export const place = {
  seed: 67,
  far: {build: [t.isle, t.isle], town: [380, 1020, 1760], sun: [1480, 150, 70], stars: 130},
  middle: [null, {gap: [60, 116], size: [.6, 1], low: false}],
  thing: T => t.balloon(T.glow),
  ground(p, T) {
    K.patches(p, T, 60, {a: [.25, .5]});
    const c = K.way(368, 58, 60, 2.2);
    p.add(p.path(K.band(c, 16), '#FFE9C8', .2), p.path(K.band(c), '#FFF0DC', .35));
    for (let x = 44, i = 0; x < WIDE; x += 93, i++)
      p.stamp(
          'stone' + i % 2, 50,
          () => p.path(K.xform(drop(0, 0, 44, i % 2 ? 'tr' : 'bl'), {sy: .5, y: 5}), mix(T.ground[2], '#3A3480', .2), .7) +
              p.path(K.xform(drop(0, 0, 44, i % 2 ? 'tr' : 'bl'), {sy: .5}), '#FBE8EE') +
              p.path(K.xform(drop(0, 0, 30, i % 2 ? 'tr' : 'bl'), {sy: .5}), '#FFD9B0', .8),
          x, c(x) + (i % 2 ? 16 : -16), .86);
    K.shine(p, T, POSTS, 10, .4);
    const star = () => p.path('M0,-9C1,-3 3,-1 9,0C3,1 1,3 0,9C-1,3 -3,1 -9,0C-3,-1 -1,-3 0,-9Z', '#FFF6D8');
    K.groups(
        p,
        [
          ['star', 12, star, 1], ['star', 12, star, .6], ['puff', 90, () => t.cloud(p, '#E4DAFA'), .36],
          ['bloom', 16, () => t.flowers(p, '#FFC8E0', '#FFF3D0'), 1.2], ['stalk', 14, () => t.stalk(p, '#8A7CC8', '#FFE0F0')]
        ],
        54, {c, each: [2, 4]});
    lamps(p, T, [[420, 250], [1060, 520], [1660, 250]]);
    p.add(`<rect y="${FRONT + 50}" width="${WIDE}" height="${DEPTH}" fill="${
        p.d.linU([[0, '#6A5EB8'], [1, '#2A2458']], 0, FRONT + 50, 0, DEPTH)}"/>`);
    K.groups(
        p, [['cloud', 90, () => t.cloud(p, '#CFC4F2')]], 34, {from: FRONT + 44, to: FRONT + 130, each: [2, 3], wide: 120, size: [.9, 1.5]});
  },
  edge(p, T) {
    for (let i = 0; i < 16; i++)
      p.stamp('cloud', 90, () => t.cloud(p, '#D8CEF6'), i * 128 + p.r() * 60, 200 + p.r() * 8, p.between(.5, .95));
    posts(p, T);
  },
  life: life(
      ['field_floating', -9, 0], ['field_floating', 0, 1], ['field_floating', 9, 0], ['field_glints', -4, -2], ['field_glints', 5, 1.6],
      ['field_seeds', 1, -1])
};
