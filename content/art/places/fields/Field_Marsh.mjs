import * as K from '../kit.mjs';
import {POSTS, along, boards, grass, lamps, life, posts, stones, theme, water} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, WIDE, FRONT} = K;

export const colors = theme(
    ['#12343C', '#1F5E60', '#6FB094', '#D8EFC0'], ['#2E6E68', '#245E5A'], ['#1A4C4A', '#22584F'], ['#8FC0A0', '#6FA28A', '#42776A'],
    ['#A6D2AE', '#C2B084', '#B4E2A0', '#93ACA2'], '#BFF4E0');

export const place = {
  seed: 32,
  far: {build: [t.stilts, t.stilts]},
  middle: [null, {gap: [40, 74], size: [.62, .98]}],
  thing: T => t.reeds(T.glow),
  ground(p, T) {
    const pool = mix('#3E9490', T.ground[2], .2);
    K.patches(p, T, 46);
    for (let i = 0; i < 15; i++) {
      const x = p.r() * WIDE, y = p.between(70, FRONT - 40);
      if (Math.abs(y - 372) < 105) continue;
      p.stamp(
          'pond', 150,
          () => p.path(K.lens(146, 32), mix(pool, T.ground[2], .5)) + p.path(K.xform(K.lens(138, 27), {y: 4}), pool) +
              p.path(K.xform(K.lens(60, 5), {x: -30, y: -5}) + K.xform(K.lens(34, 4), {x: 44, y: 8}), '#D6FFF0', .6) +
              p.path('M22,-8a12,5 0 1 1 14,8l-10,-4ZM-70,9a10,4 0 1 1 11,7l-8,-4Z', '#9ADC8A'),
          x, y, p.between(.6, 1.15));
    }
    const c = K.way(372, 34, 60, 1.5);
    boards(p, T, c, mix('#B4925E', T.ground[1], .2));
    K.shine(p, T, POSTS);
    K.groups(p, [...grass(p, T, '#FFF3D0', '#D8FFE8'), ['mushroom', 22, () => t.mushroom(p, '#5CC8B0', T.glow), .9]], 44, {c});
    K.groups(p, stones(p, T), 8, {c, each: [1, 2]});
    lamps(p, T, [[380, 240], [1010, 505], [1620, 235]]);
    water(p, FRONT + 70, mix(pool, '#12343C', .45), '#A8E8D0');
    p.add(p.path(K.ridge(FRONT + 70, 12, 4, 90, FRONT + 30), T.ground[2]));
    K.groups(
        p, [['reed', 60, () => t.reeds(T.glow)(p, mix(T.mid2, T.ground[2], .35), 1), .6]], 18,
        {from: FRONT + 66, to: FRONT + 160, each: [1, 2], size: [.8, 1.2]});
  },
  edge(p, T) {
    const wood = mix('#9A8460', T.mid, .3);
    along(p, [
      [100, 'mush', () => t.mushroom(p, '#5CC8B0', T.glow), 1.9], [470, 'fence', () => t.fence(p, wood)],
      [1010, 'mush', () => t.mushroom(p, '#5CC8B0', T.glow), 2.2], [1080, 'rock', () => t.rock(p, T.stone), 1.3],
      [1540, 'sign', () => t.sign(p, wood)], [1990, 'barrel', () => t.barrel(p, wood), .9]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_mist', -9, 1], ['field_mist', 1, -1.6], ['field_mist', 10, 1.2], ['field_glimmers', -4, 2], ['field_glimmers', 5, -2.4],
      ['field_bubbles', -8, -7], ['field_bubbles', 6, -7])
};
