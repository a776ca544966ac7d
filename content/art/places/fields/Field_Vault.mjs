import {THEMES} from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, along, emblem, lamps, life, posts, slabs} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, leaf, circ, WIDE, FRONT, DEPTH} = K;

export const colors = {
  ...THEMES.mine,
  sky: ['#0E1530', '#1C2A52', '#2C4470', '#446690'],
  glow: '#FFD98A',
  stone: '#A9C4CC'
};

export const place = {
  seed: 62,
  far: {sun: null, stars: 0, clouds: 0, town: []},
  middle: [null, {gap: [126, 132], back: [.74, .76], size: [1.08, 1.1], clearings: [-900]}],
  thing: T => t.arches(T.glow),
  hall: 1,
  ground(p, T) {
    slabs(p, T, {w: 146, h: 62, a: [.12, .46]});
    for (const x of [512, 1536]) emblem(p, x, 372, 170, mix('#3A6A80', T.ground[1], .3), '#FFE9B0');
    p.add(p.path(K.band(K.way(372, 0, 34), 0), '#B4564E', .0));
    K.shine(p, T, POSTS, 10, .4);
    const coin = () => p.path(circ(0, 0, 9, 5), '#B87828') + p.path(circ(0, -2, 9, 5), '#FFD25C') + p.path(circ(0, -2, 5, 2.6), '#FFF3C4');
    K.groups(
        p,
        [
          ['coin', 12, coin], ['coin', 12, coin, .8], ['gem', 18, () => t.shards(p, '#7FE3FF'), .7],
          ['chip', 24, () => t.rock(p, T.stone), .6]
        ],
        34, {each: [2, 4], wide: 46});
    lamps(p, T, [[300, 240], [1024, 240], [1750, 240], [1024, 510]]);
    const wall = mix(T.mid2, T.ground[2], .3);
    p.add(
        p.path(`M0,${FRONT + 34}h${WIDE}v${DEPTH}h${- WIDE}Z`, wall),
        p.path(`M0,${FRONT + 34}h${WIDE}v10h${- WIDE}Z`, mix(wall, '#BFE8FF', .5)));
    for (let y = FRONT + 50, row = 0; y < DEPTH; y += 46, row++)
      for (let x = 0; x < WIDE; x += 128)
        p.stamp('block', 130, () => p.path(leaf(2, 2, 124, 42, 10, 3), mix(wall, '#BFE8FF', .1)), x + row % 2 * 64, y);
  },
  edge(p, T) {
    const wood = mix('#A87A50', T.mid, .2);
    along(p, [
      [120, 'chest', () => t.chest(p, wood)], [190, 'jars', () => t.jars(p, '#5A8AA0')], [500, 'jars', () => t.jars(p, '#5A8AA0'), 1.1],
      [1010, 'chest', () => t.chest(p, wood), 1.1], [1076, 'gem', () => t.shards(p, '#7FE3FF'), 1.4],
      [1530, 'crates', () => t.crates(p, wood)], [1960, 'chest', () => t.chest(p, wood), .9]
    ]);
    posts(p, T);
  },
  life: life(['field_glints', -8, 1], ['field_glints', 0, -2], ['field_glints', 8, 1], ['field_motes', -3, 1.5], ['field_motes', 6, -1.5])
};
