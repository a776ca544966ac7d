// Pieces that several battlefields use, and their colours from the sky down to the ground.
import * as K from './kit.mjs';
import * as t from './things.mjs';
const {mix, n, leaf, circ, drop, WIDE, FRONT, DEPTH, UNIT, EDGE} = K;

export const POSTS = [256, 768, 1280, 1792];
export const theme = (sky, far, mid, ground, rest, glow) => ({
  sky,
  far: far[0],
  far2: far[1],
  mid: mid[0],
  mid2: mid[1],
  ground,
  patch: rest[0],
  path: rest[1],
  tuft: rest[2],
  stone: rest[3],
  glow
});

export const posts = (p, T, at = POSTS) =>
    at.forEach((x, i) => p.stamp('post', 90, () => t.post(p, T.glow), x, 196 + i % 2 * 5, 1 + i % 3 * .05));
export const along = (p, list, y = 196) => list.forEach(([x, key, make, s = 1, half = 90]) => p.stamp(key, half, make, x, y, s));
export const grass = (p, T, a = T.glow, b = '#FFF3D0') => {
  const c = mix(T.tuft, T.ground[1], .3);
  return [
    ['tuft', 20, () => t.tuft(p, c), .9], ['tuft2', 20, () => t.tuft(p, mix(c, T.ground[2], .25)), .75],
    ['tuft', 20, () => t.tuft(p, c), .7], ['flowers', 16, () => t.flowers(p, b, a), 1.1], ['flowers', 16, () => t.flowers(p, b, a), .9]
  ];
};
export const stones = (p, T) => [['rock', 28, () => t.rock(p, T.stone), .9], ['rock', 28, () => t.rock(p, T.stone), .6]];
export const lamps = (p, T, at) => at.forEach(([x, y]) => {
  p.stamp('pool', 120, () => p.glow(0, 0, 120, T.glow, .34, 48), x, y);
  p.stamp('lamp', 60, () => t.lamp(p, T.glow), x, y);
});
export const water = (p, from, c, light) => {
  p.add(`<rect y="${from}" width="${WIDE}" height="${DEPTH - from}" fill="${c}"/>`);
  for (let i = 0; i < 46; i++)
    p.stamp('ripple', 60, () => p.path(K.lens(56, 5), light), p.r() * WIDE, p.between(from + 26, DEPTH - 40), p.between(.4, 1.2), {a: .5});
};
// a jetty of long boards that follows a lane
export const boards = (p, T, c, wood, rows = 5) => {
  const dark = mix(wood, '#1A2A4A', .5), strip = (from, to) => {
    const q = x => c(x) + (from + to) / 2 * c.half(x);
    q.half = x => (to - from) / 2 * c.half(x) - 1.2;
    return q;
  };
  p.add(
      p.path(K.band(c, 3, 15), mix(T.ground[2], '#14203A', .45), .45), p.path(K.band(c, 3, 7), dark),
      p.path(K.band(c, 1), mix(dark, wood, .3)));
  for (let r = 0; r < rows; r++) {
    const q = strip(-1 + 2 * r / rows, -1 + 2 * (r + 1) / rows);
    p.add(p.path(K.band(q), mix(wood, r % 2 ? '#FFF0C2' : T.ground[2], .1 + r % 3 * .04)));
    for (let x = 30 + r * 83; x < WIDE + 30; x += 256) {
      const y = q(x), h = q.half(x);
      p.at(
          x, 12,
          v => p.path(`M${n(v - 1.2)},${n(y - h)}h2.4v${n(2 * h)}h-2.4Z`, dark) +
              p.path(circ(v - 8, y, 1.8) + circ(v + 8, y, 1.8), dark, .7));
    }
    for (let x = 100 + r * 131; x < WIDE + 100; x += 341)
      p.stamp('grain', 50, () => p.path('M-44,0C-14,-3 14,-3 44,0C14,2 -14,2 -44,0Z', dark), x, q(x), 1, {a: .3});
  }
};
export const rails = (p, T, c) => {
  const wood = mix(T.ground[2], '#5A4A50', .5), steel = mix(T.stone, '#FFFFFF', .35), half = 30;
  for (let x = 8; x < WIDE; x += 32)
    p.stamp(
        'tie', 14,
        () => p.path(leaf(-8, -half - 12, 16, 2 * half + 24, 3, 2), wood) + p.path(`M-7,${- half - 10}h14v3h-14Z`, '#FFFFFF', .2), x, c(x));
  for (const d of [-half + 4, half - 4]) {
    const line = Array.from({length: 36}, (_, i) => [(i - 2) * WIDE / 32, c((i - 2) * WIDE / 32) + d]);
    p.add(p.stroke(K.smooth(line.map(([x, y]) => [x, y + 3])), mix(T.ground[2], '#14203A', .5), 7), p.stroke(K.smooth(line), steel, 5));
  }
};
// floor slabs in rows, all of the same leaf
export const slabs = (p, T, {w = 128, h = 58, tone = T.ground[0], gap = 3, a = [.1, .5], to = FRONT + 20} = {}) => {
  for (let y = 14, row = 0; y < to; y += h, row++)
    for (let x = 0, i = 0; x < WIDE; x += w, i++) {
      const k = (i * 7 + row * 11 + i * row) % 4;
      p.stamp(
          'slab' + k, w,
          () => p.path(leaf(gap / 2, gap / 2, w - gap, h - gap, 15, 4), [T.patch, tone, T.ground[2], T.path][k]) +
              p.path(`M16,${gap / 2}h${w - 24}v2.4h${24 - w}Z`, '#FFFFFF', .35),
          x + row % 2 * w / 2, y, 1, {a: n([a[1], a[1] * .7, a[0] * 2.4, a[1] * .6][k])});
    }
};
export const emblem = (p, x, y, r, c, light, flat = .46) => {
  p.at(
      x, r + 10,
      q => `<g transform="translate(${n(q)},${y}) scale(1,${flat})">` +
          `<circle r="${r}" fill="${c}" fill-opacity=".3" stroke="${light}" stroke-opacity=".75" stroke-width="7"/><circle r="${
               n(r * .84)}" fill="none" stroke="${light}" stroke-opacity=".5" stroke-width="3.5"/>` +
          p.path(
              [0, 45, 90, 135, 180, 225, 270, 315]
                  .map(
                      a => K.xform(
                          drop(0, 0, r * .07),
                          {x: Math.cos(a * Math.PI / 180) * r * .72, y: Math.sin(a * Math.PI / 180) * r * .72, rot: a + 45}))
                  .join(''),
              light, .8) +
          p.path(K.xform('M0,42C-40,22 -14,-12 0,-52C26,-14 40,20 0,42Z', {s: r / 100}), light, .75) +
          p.path(K.xform('M0,36C-17,22 -6,4 0,-14C12,4 17,22 0,36Z', {s: r / 100}), c, .9) + '</g>');
};
export const life = (...list) => list.map(([effect, x, y, more]) => ({effect, place: [x, y], ...more}));
export const postLife = () =>
    POSTS.map((x, i) => ({effect: 'field_lamp', place: [n((x - 1024 + 1) / UNIT), n(EDGE + 1.28 + i % 3 * .06)].map(Number)}));
