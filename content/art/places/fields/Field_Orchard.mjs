import * as B from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, along, grass, lamps, life, posts, stones} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, WIDE, FRONT} = K;

export const colors = B.THEMES.orchard;

export const place = {
  seed: 17,
  far: {build: [t.mill, B.house]},
  middle: [null, {gap: [42, 78]}],
  thing: T => t.fruitTree(T.glow),
  ground(p, T) {
    K.patches(p, T);
    const c = K.lane(p, T, K.way(380, 34, 74, 2));
    K.shine(p, T, POSTS);
    const fallen = [['apples', 22, () => t.apples(p, '#FFB04A'), .9], ...grass(p, T, '#FFD98A', '#FFF0C8')];
    K.groups(p, fallen, 46, {c});
    K.groups(
        p,
        [
          ['leaf', 16, () => p.path('M-14,2C-8,-8 6,-9 14,-3C8,5 -4,8 -14,2Z', '#E8724A') + p.path('M-12,2L11,-3L11,-2Z', '#A03E3A')],
          ['leaf2', 16, () => p.path('M-12,-2C-4,-8 8,-6 12,3C4,7 -8,6 -12,-2Z', '#FFC05C')]
        ],
        40, {each: [3, 6], wide: 90, size: [.6, 1]});
    K.groups(p, stones(p, T), 8, {c, each: [1, 2]});
    lamps(p, T, [[330, 250], [960, 510], [1560, 260]]);
    for (let x = 40; x < WIDE; x += 170) p.stamp('fence', 90, () => t.fence(p, mix(T.ground[2], '#C98A5A', .35)), x, FRONT + 46);
    K.groups(
        p, [['bush', 64, () => t.bush(p, mix(T.mid2, T.ground[2], .5))]], 14,
        {from: FRONT + 64, to: FRONT + 150, each: [1, 3], size: [.8, 1.3]});
  },
  edge(p, T) {
    const wood = mix('#C98A5A', T.mid, .3);
    along(p, [
      [110, 'basket', () => t.basket(p, wood, '#FFB04A')], [180, 'basket', () => t.basket(p, wood, '#FFB04A'), .8],
      [480, 'fence', () => t.fence(p, wood)], [1020, 'barrel', () => t.barrel(p, wood)],
      [1075, 'basket', () => t.basket(p, wood, '#FF8A5A'), .9], [1540, 'sign', () => t.sign(p, wood)],
      [1990, 'crates', () => t.crates(p, wood), .9]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_leaves', -9, 2.5], ['field_leaves', 0, 3], ['field_leaves', 9, 2.5], ['field_glimmers', -5, -1], ['field_glimmers', 6, -2],
      ['field_moths', 3.6, 6.1])
};
