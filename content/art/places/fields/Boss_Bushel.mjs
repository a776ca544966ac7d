// the ground that the world boss brings along: a reaped field where every lamp has been covered
import * as B from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, along, life, posts, stones, theme} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, FRONT} = K;

export const colors = theme(
    ['#141A3A', '#33406E', '#A06A86', '#F0B48A'], ['#4A4874', '#3C3C66'], ['#2C2E58', '#383A66'], ['#C9B07E', '#A8916C', '#6E6258'],
    ['#DCC692', '#E4CC94', '#E8C878', '#A8A098'], '#FFD27A');

export const place = {
  seed: 72,
  far: {build: [t.mill, B.house], town: [320, 1180, 1800]},
  middle: [t.sheaf, {gap: [44, 86], size: [.62, .98]}],
  ground(p, T) {
    K.patches(p, T, 50);
    for (let y = 34, i = 0; y < FRONT + 40; y += 40 + i * .9, i++) {
      const d = K.ridge(y, 4, 90 + i, 150, y + 14);
      p.add(p.path(d, mix(T.ground[2], '#3A2E4A', .15), .22), p.path(K.ridge(y + 5, 4, 90 + i, 150, y + 9), T.patch, .3));
    }
    const straw = mix(T.tuft, T.ground[1], .25);
    K.groups(
        p,
        [
          ['stubble', 20, () => t.tuft(p, straw), .7], ['stubble', 20, () => t.tuft(p, straw), .5],
          ['straw', 30, () => p.path('M-26,3L22,-4L23,-2L-25,5ZM-16,-4L26,3L25,5L-17,-2ZM-8,7L14,-8L16,-7L-6,8Z', T.tuft), .8]
        ],
        70, {each: [3, 6], wide: 90});
    K.groups(p, [['covered', 60, () => t.covered(p, T.glow), 1]], 15, {each: [1, 2], wide: 60, size: [.85, 1.1]});
    K.groups(p, stones(p, T), 8, {each: [1, 2]});
    K.shine(p, T, POSTS, 10, .3);
    K.groups(
        p, [['sheaf', 60, () => t.sheaf(p, mix(T.mid2, T.ground[2], .45), 1), .62]], 20,
        {from: FRONT + 60, to: FRONT + 160, each: [1, 3], size: [.8, 1.2]});
  },
  edge(p, T) {
    const wood = mix('#A97A48', T.mid, .25);
    along(p, [
      [110, 'basket', () => t.basket(p, wood, '#E8C878')], [480, 'fence', () => t.fence(p, wood)],
      [1010, 'sheaf', () => t.sheaf(p, mix(T.mid2, T.ground[1], .3), 1), .6], [1085, 'basket', () => t.basket(p, wood, '#E8C878'), .9],
      [1540, 'sign', () => t.sign(p, wood)], [1990, 'cart', () => t.cart(p, wood, '#E8C878')]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_seeds', -8, 1], ['field_seeds', 2, 0], ['field_seeds', 10, 1], ['field_moths', -3.5, 6.1], ['field_glimmers', -4, -2],
      ['field_glimmers', 6, -1])
};
