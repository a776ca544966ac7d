import * as B from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, along, lamps, life, posts, stones, theme} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, WIDE, FRONT, DEPTH} = K;

export const colors = theme(
    ['#3A1420', '#7E2E32', '#EC7440', '#FFC880'], ['#743038', '#5C2630'], ['#401C2A', '#502432'], ['#CB8460', '#B0664E', '#7C4242'],
    ['#DC9C74', '#E2B084', '#FFA050', '#9A6A62'], '#FF8A3B');

export const place = {
  seed: 37,
  far: {town: [430, 1180, 1700], build: [B.tower, B.tower], sharp: 1, sun: [1380, 130, 52]},
  middle: [null, {gap: [44, 88], size: [.66, 1.06]}],
  thing: T => t.columns(T.glow),
  mountain: 1,
  ground(p, T) {
    K.patches(p, T, 40);
    const rise = 108;
    for (let y = 92, i = 0; y < FRONT + 30; y += rise, i++) {
      const d = K.ridge(y, 3.5, 40 + i, 170, y + 26, 1), low = K.ridge(y + 22, 3, 60 + i, 150, y + 60, 1);
      p.add(
          p.path(low, mix(T.ground[2], '#3A1420', .12), .0), p.path(d, mix(T.ground[1], T.ground[2], .85)),
          p.path(K.ridge(y, 3.5, 40 + i, 170, y + 5, 1), mix(T.ground[0], '#FFD9A0', .45), .9),
          `<rect y="${y + 26}" width="${WIDE}" height="44" fill="${
              p.d.linU([[0, '#4A2030', .34], [1, '#4A2030', 0]], 0, y + 26, 0, y + 70)}"/>`);
      for (let k = 0; k < 13; k++)
        p.stamp(
            'seam', 10, () => p.path('M-2,0L2,0L4,28L1,62L4,98L-1,98L-3,60L0,30Z', mix(T.ground[2], '#3A1420', .3), .6), p.r() * WIDE,
            y + 24, p.between(.6, .84));
    }
    K.groups(
        p, [[
          'lava', 90,
          () => p.glow(0, 0, 84, T.glow, .5, 30) + p.path('M-70,4L-40,-4L-14,3L14,-9L40,-1L66,-8L42,6L18,1L-10,11L-38,4Z', '#FFB04A') +
              p.path('M-44,1L-12,6L16,-4L40,1L16,0L-12,8Z', '#FFF0B0'),
          .7
        ]],
        13, {each: [1, 1], size: [.6, 1.1]});
    K.shine(p, T, POSTS, 10, .4);
    K.groups(p, [...stones(p, T), ['ash', 20, () => t.tuft(p, mix('#6A4048', T.ground[1], .2)), .8]], 34, {each: [1, 3]});
    lamps(p, T, [[560, 252], [1150, 470], [1730, 252]]);
    p.add(
        `<rect y="${FRONT + 54}" width="${WIDE}" height="${DEPTH}" fill="${
            p.d.linU([[0, '#7A2A26'], [.5, '#D8502C'], [1, '#FF9A3B']], 0, FRONT + 54, 0, DEPTH)}"/>`,
        p.path(K.ridge(FRONT + 56, 10, 70, 110, FRONT + 10, 1), mix(T.ground[2], '#3A1420', .3)));
    K.groups(
        p, [['column', 70, () => t.columns(T.glow)(p, mix(T.mid2, T.ground[2], .4), 1), .55]], 16,
        {from: FRONT + 66, to: FRONT + 170, each: [1, 3], size: [.8, 1.3]});
  },
  edge(p, T) {
    const stone = mix(T.stone, T.mid, .4);
    along(p, [
      [100, 'rock', () => t.rock(p, stone), 1.7], [500, 'brazier', () => t.brazier(p, '#5A4450')],
      [1020, 'brazier', () => t.brazier(p, '#5A4450')], [1100, 'rock', () => t.rock(p, stone), 1.3],
      [1536, 'brazier', () => t.brazier(p, '#5A4450')], [2030, 'brazier', () => t.brazier(p, '#5A4450')]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_embers', -10, -1], ['field_embers', -3, 1.5], ['field_embers', 4, -2], ['field_embers', 11, 1], ['field_embers', -6, -6.5],
      ['field_embers', 6, -6.5])
};
