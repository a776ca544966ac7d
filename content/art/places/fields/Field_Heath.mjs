import * as K from '../kit.mjs';
import {POSTS, along, grass, lamps, life, posts, stones, theme} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, WIDE, FRONT} = K;

export const colors = theme(
    ['#2A2458', '#5C4C98', '#D490AE', '#FFD9A6'], ['#5E5096', '#4E4284'], ['#3E3474', '#4C4086'], ['#A99FDA', '#8E86C8', '#6A5EA4'],
    ['#C6B4E8', '#E4D2DC', '#E0A8DC', '#B4AED0'], '#FFE9A8');

export const place = {
  seed: 27,
  far: {build: [t.mill, t.mill], town: [360, 1120, 1800]},
  middle: [t.seedhead, {gap: [34, 70], size: [.66, 1.05]}],
  ground(p, T) {
    K.patches(p, T, 70, {a: [.2, .42]});
    const heather = mix('#D088C8', T.ground[1], .25);
    for (let i = 0; i < 26; i++)
      p.stamp('heather', 100, () => p.path(K.lens(96, 22), heather), p.r() * WIDE, p.between(60, FRONT - 30), p.between(.6, 1.3), {a: .34});
    const c = K.lane(p, T, K.way(366, 52, 62, 3));
    K.shine(p, T, POSTS, 10, .42);
    const small = [
      ['stalk', 14, () => t.stalk(p, mix(T.tuft, T.ground[2], .4), '#FFF0D8'), 1],
      ['stalk2', 14, () => t.stalk(p, mix(T.tuft, T.ground[2], .4), '#F2A8DC'), .9], ...grass(p, T, '#FFC8F0', '#FFF3D0').slice(0, 4)
    ];
    K.groups(p, small, 54, {c, each: [3, 6]});
    K.groups(p, stones(p, T), 12, {c, each: [1, 2]});
    lamps(p, T, [[460, 500], [1130, 230], [1760, 510]]);
    K.groups(
        p, [['head', 60, () => t.seedhead(p, mix(T.mid2, T.ground[2], .45), 1), .62]], 20,
        {from: FRONT + 60, to: FRONT + 160, each: [1, 3], size: [.8, 1.2]});
  },
  edge(p, T) {
    const stone = mix(T.stone, T.mid, .35);
    along(p, [
      [110, 'standing', () => t.standing(p, stone, T.glow)], [470, 'standing', () => t.standing(p, stone, T.glow), .8],
      [540, 'rock', () => t.rock(p, stone), 1.4], [1020, 'standing', () => t.standing(p, stone, T.glow), 1.1],
      [1540, 'sign', () => t.sign(p, mix('#A07A80', T.mid, .3))], [1980, 'standing', () => t.standing(p, stone, T.glow), .7]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_moths', -10.6, 6.1], ['field_moths', -3.5, 6.1], ['field_moths', 3.6, 6.1], ['field_moths', 10.7, 6.1],
      ['field_seeds', -8, 2], ['field_seeds', 1, 0], ['field_seeds', 9, 1], ['field_glimmers', -3, -2.4])
};
