import * as B from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, along, boards, grass, lamps, life, posts, stones, water} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, circ, WIDE, FRONT} = K;

export const colors = B.THEMES.harbour;

export const place = {
  seed: 22,
  far: {town: [250, 700, 1120], build: [B.tower, B.house]},
  middle: [t.mast, {gap: [70, 120], low: false, back: [.4, .56], size: [.62, .9]}],
  sea: 1,
  ground(p, T) {
    K.patches(p, T, 60, {a: [.2, .4]});
    const c = K.way(372, 22, 78, .5);
    boards(p, T, c, mix('#C08E5C', T.ground[1], .15));
    K.shine(p, T, POSTS);
    K.groups(
        p,
        [
          ...grass(p, T, '#FFB8A0', '#FFFFFF').slice(0, 3),
          ['shell', 12, () => p.path('M-7,0C-9,-8 9,-8 7,0L0,3Z', '#FFE4D6') + p.path('M-3,-5L0,3L3,-5L4,-4L0,3L-4,-4Z', '#E0A090')]
        ],
        26, {c});
    K.groups(p, stones(p, T), 16, {c, each: [1, 3]});
    K.groups(
        p, [[
          'coil', 30,
          () => p.path(circ(0, 0, 24, 10), '#B88A58') + p.path(circ(0, -2, 17, 7), '#D8AE78') + p.path(circ(0, -2, 10, 4), '#8A6648')
        ]],
        5, {c, each: [1, 1]});
    lamps(p, T, [[600, 500], [1200, 240], [1820, 500]]);
    water(p, FRONT + 66, mix('#2B7C96', '#12344E', .35), '#7CC8D0');
    const stone = mix(T.stone, T.ground[2], .4);
    p.add(
        p.path(`M0,${FRONT + 16}h${WIDE}v26h${- WIDE}Z`, mix(stone, '#FFF0C2', .25)),
        p.path(`M0,${FRONT + 42}h${WIDE}v34h${- WIDE}Z`, mix(stone, '#1A2A4A', .4)));
    for (let x = 128; x < WIDE; x += 256) p.stamp('bollard', 20, () => t.bollard(p, '#4A5A70'), x, FRONT + 34);
    for (let x = 0; x < WIDE; x += 64) p.stamp('joint', 4, () => p.path('M-1.5,0h3v60h-3Z', '#1A2A4A', .3), x, FRONT + 16);
  },
  edge(p, T) {
    const wood = mix('#B07A4C', T.mid, .2);
    along(p, [
      [90, 'crates', () => t.crates(p, wood)], [160, 'barrel', () => t.barrel(p, wood), .9],
      [520, 'bollard', () => t.bollard(p, '#4A5A70'), 1.1], [1000, 'barrel', () => t.barrel(p, wood)],
      [1045, 'barrel', () => t.barrel(p, wood), .8], [1530, 'crates', () => t.crates(p, wood), 1.1], [1960, 'sign', () => t.sign(p, wood)]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_glimmers', -8, 1], ['field_glimmers', 2, -2], ['field_glimmers', 9, 2], ['field_moths', -3.5, 6.1], ['field_gleam', -9, -6.9],
      ['field_gleam', 0, -7.2], ['field_gleam', 9, -6.9])
};
