import * as K from '../kit.mjs';
import {POSTS, emblem, lamps, life, posts, slabs, theme} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, n, WIDE, FRONT, DEPTH} = K;

export const colors = theme(
    ['#0B0F2A', '#262C62', '#74508E', '#F092A8'], ['#302F64', '#262654'], ['#181B42', '#24284F'], ['#AEB2CC', '#868DB2', '#5A628E'],
    ['#BEC2DA', '#D2C8DC', '#FF9CB8', '#969CBC'], '#FF6B9A');

export const place = {
  seed: 52,
  far: {build: [t.spire, t.spire], town: [260, 620, 1180, 1800], clouds: 6, sun: [1490, 120, 40]},
  middle: [null, {gap: [44, 92], size: [.66, 1.06]}],
  thing: T => t.lampTower(T.glow),
  mountain: 3,
  ground(p, T) {
    slabs(p, T, {w: 112, h: 54, a: [.1, .4]});
    for (const x of [340, 1024, 1708]) emblem(p, x, 372, 190, mix(T.ground[2], '#3A3C78', .3), '#F2E4F4');
    K.shine(p, T, POSTS, 10, .36);
    K.groups(
        p,
        [
          [
            'wax', 20,
            () => p.path('M-14,2C-14,-3 -6,-4 -5,-4L-5,-18L5,-18L5,-4C8,-4 14,-2 13,3C6,6 -8,6 -14,2Z', '#E4DCEC') +
                p.path('M-1,-18L0,-24L2,-18Z', '#3A3458') + p.path('M2,-17L5,-17L5,-4L2,-4Z', '#A8A4CC'),
            .9
          ],
          ['wax', 20, () => '', .7], ['chip', 24, () => t.rock(p, T.stone), .6]
        ],
        40, {each: [1, 3], c: null});
    K.groups(p, [['petal', 14, () => t.flowers(p, '#FF9CB8', '#FFE0EA'), 1]], 14, {each: [2, 4]});
    lamps(p, {...T, glow: '#FFC98A'}, [[660, 250], [1390, 250], [680, 520], [1400, 520]]);
    p.add(`<rect y="${FRONT + 40}" width="${WIDE}" height="${DEPTH}" fill="${
        p.d.linU([[0, '#2A2A5A'], [1, '#101434']], 0, FRONT + 40, 0, DEPTH)}"/>`);
    for (let i = 0; i < 60; i++)
      p.stamp(
          'window', 6, () => p.path('M-2.5,-5h5v9h-5Z', '#FF9CB8'), p.r() * WIDE, p.between(FRONT + 110, DEPTH - 20), p.between(.6, 1.2),
          {a: n(p.between(.4, .9))});
    for (let x = 64; x < WIDE; x += 128) p.stamp('parapet', 70, () => t.parapet(p, mix(T.ground[2], '#8A90B4', .3)), x, FRONT + 58);
  },
  edge(p, T) {
    for (let x = 64; x < WIDE; x += 128) p.stamp('parapet', 70, () => t.parapet(p, mix(T.mid2, T.ground[2], .5)), x, 194);
    posts(p, {...T, glow: '#FFC98A'});
  },
  life: life(
      ['field_motes', -9, 0], ['field_motes', -2, 1.5], ['field_motes', 5, -1], ['field_motes', 11, 1], ['field_moths', -3.5, 6.1],
      ['field_moths', 10.7, 6.1])
};
