import * as B from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, along, grass, lamps, life, posts, stones} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, WIDE, FRONT} = K;

export const colors = B.THEMES.meadow;

export const place = {
  seed: 7,
  far: {build: [B.tower, B.house]},
  middle: [t.tree, {gap: [36, 70]}],
  ground(p, T) {
    K.patches(p, T);
    const c = K.lane(p, T, K.way(372, 46, 82));
    K.shine(p, T, POSTS);
    K.groups(p, grass(p, T), 44, {c});
    K.groups(p, stones(p, T), 12, {c, each: [1, 2]});
    K.groups(p, stones(p, T), 5, {each: [1, 2], from: 330, to: 420, size: [.5, .8]});
    lamps(p, T, [[520, 250], [1190, 500], [1700, 270]]);
    for (let x = 60; x < WIDE; x += 186) p.stamp('fence', 90, () => t.fence(p, mix(T.path, T.ground[2], .45)), x, FRONT + 44 + x % 3 * 3);
    K.groups(
        p, [['bush', 64, () => t.bush(p, mix(T.mid2, T.ground[2], .45))]], 15,
        {from: FRONT + 62, to: FRONT + 150, each: [1, 3], size: [.8, 1.3]});
  },
  edge(p, T) {
    const wood = mix(T.path, T.mid, .45), leaf1 = mix(T.mid2, T.ground[0], .3);
    along(p, [
      [90, 'bush', () => t.bush(p, leaf1), .8], [420, 'fence', () => t.fence(p, wood)], [590, 'fence', () => t.fence(p, wood)],
      [980, 'bush', () => t.bush(p, leaf1), .9], [1060, 'bush', () => t.bush(p, leaf1), .6], [1500, 'sign', () => t.sign(p, wood)],
      [1600, 'fence', () => t.fence(p, wood)], [1960, 'bush', () => t.bush(p, leaf1), .75]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_moths', 3.6, 6.1], ['field_glimmers', -9, 1.5], ['field_glimmers', -2, -2], ['field_glimmers', 4, 2.4],
      ['field_glimmers', 10, -1])
};
