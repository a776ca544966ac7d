import * as K from '../kit.mjs';
import {POSTS, along, lamps, life, posts, stones, theme} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, circ, WIDE, FRONT} = K;

export const colors = theme(
    ['#16264E', '#35609A', '#96C0E0', '#F4EFE0'], ['#6A92BC', '#547EAC'], ['#3A6494', '#4A78A8'], ['#C6DCEE', '#AFCAE3', '#7C9FC6'],
    ['#DCEAF5', '#9CBBD8', '#A6CCE6', '#8BA6C2'], '#9FE4FF');

export const place = {
  seed: 42,
  far: {build: [t.hut, t.hut], sharp: 1, clouds: 12},
  middle: [t.needles, {gap: [42, 84], size: [.62, 1.08]}],
  mountain: 2,
  ground(p, T) {
    K.patches(p, T, 60, {a: [.35, .7]});
    const c = K.way(370, 44, 56, .8);
    p.add(p.path(K.band(c, 6, 3), mix(T.path, T.ground[2], .35), .8), p.path(K.band(c), T.path));
    for (const d of [-16, 16])
      p.add(p.stroke(
          K.smooth(Array.from({length: 36}, (_, i) => [(i - 2) * WIDE / 32, c((i - 2) * WIDE / 32) + d])), mix(T.path, T.ground[2], .7),
          5));
    for (let x = 20, i = 0; x < WIDE; x += 38, i++)
      p.stamp(
          'step', 14, () => p.path(circ(0, 0, 10, 5) + circ(11, -1, 4, 3), mix(T.path, T.ground[2], .8)), x, c(x) + (i % 2 ? 36 : -34), 1,
          {a: .8});
    K.shine(p, T, POSTS, 10, .44);
    K.groups(
        p, [['drift', 80, () => t.drift(p, '#EEF6FB'), .7], ['drift', 80, () => t.drift(p, '#EEF6FB'), .5]], 26,
        {c, each: [1, 2], size: [.6, 1.1]});
    K.groups(p, [['ice', 18, () => t.shards(p, '#A8D8F4'), .9], ['twig', 20, () => t.tuft(p, '#7FA4C4'), .8]], 30, {c, each: [1, 4]});
    K.groups(p, stones(p, T), 14, {c, each: [1, 2]});
    lamps(p, {...T, glow: '#FFD68A'}, [[440, 490], [1090, 250], [1680, 500]]);
    K.groups(
        p, [['needle', 70, () => t.needles(p, mix(T.mid2, T.ground[2], .5), 1), .6], ['drift', 80, () => t.drift(p, '#EEF6FB'), 1]], 24,
        {from: FRONT + 54, to: FRONT + 160, each: [1, 3], size: [.8, 1.3]});
  },
  edge(p, T) {
    const wood = mix('#9A7E6A', T.mid, .3);
    along(p, [
      [110, 'drift', () => t.drift(p, '#EEF6FB')], [480, 'sign', () => t.sign(p, wood)], [560, 'drift', () => t.drift(p, '#EEF6FB'), .7],
      [1010, 'crates', () => t.crates(p, wood)], [1060, 'drift', () => t.drift(p, '#EEF6FB'), .8],
      [1530, 'drift', () => t.drift(p, '#EEF6FB'), 1.1], [1990, 'ice', () => t.shards(p, '#A8D8F4'), 2]
    ]);
    posts(p, {...T, glow: '#FFE2A0'});
  },
  life: life(['field_snow', -10, 1], ['field_snow', -3.4, 1], ['field_snow', 3.4, 1], ['field_snow', 10, 1])
};
