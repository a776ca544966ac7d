import * as B from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, along, grass, lamps, life, posts, rails, stones} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, FRONT} = K;

export const colors = B.THEMES.mine;

export const place = {
  seed: 12,
  far: {sun: null, stars: 50, clouds: 3, build: [B.tower, t.hut], sharp: 1},
  middle: [t.crystal, {gap: [38, 76], size: [.6, 1.1]}],
  ground(p, T) {
    K.patches(p, T, 64, {a: [.2, .4]});
    const c = K.way(360, 40, 52, 1);
    p.add(p.path(K.band(c, 14, 6), mix(T.ground[1], T.ground[2], .5), .6));
    rails(p, T, c);
    K.shine(p, T, POSTS, 10, .3);
    const gems = [
      ['shards', 18, () => t.shards(p, mix(T.glow, T.ground[1], .25)), .9],
      ['shards2', 18, () => t.shards(p, mix('#B79CFF', T.ground[1], .3)), .8], ...grass(p, T, T.glow, '#FFFFFF').slice(0, 2)
    ];
    K.groups(p, gems, 34, {c});
    K.groups(p, stones(p, T), 22, {c, each: [1, 3]});
    lamps(p, T, [[420, 480], [1080, 240], [1640, 500]]);
    K.groups(
        p, [['big', 40, () => t.crystal(p, mix(T.mid2, T.ground[2], .3), 1), .5]], 22,
        {from: FRONT + 50, to: FRONT + 160, each: [1, 3], size: [.8, 1.4]});
  },
  edge(p, T) {
    const wood = mix(T.mid2, '#8A6A58', .5);
    along(p, [
      [100, 'rock', () => t.rock(p, T.stone), 1.8], [470, 'cart', () => t.cart(p, wood, T.glow)], [1010, 'crates', () => t.crates(p, wood)],
      [1090, 'gem', () => t.shards(p, T.glow), 1.7], [1520, 'rock', () => t.rock(p, T.stone), 1.5],
      [1580, 'gem', () => t.shards(p, T.glow), 1.4], [1980, 'barrel', () => t.barrel(p, wood), .9]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_glints', -10, 0], ['field_glints', -3, -2.5], ['field_glints', 3, 2], ['field_glints', 9, -1.5], ['field_glimmers', 0, 1],
      ['field_moths', -3.5, 6.1])
};
