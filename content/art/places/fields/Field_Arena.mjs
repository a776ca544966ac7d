import * as B from '../../../look/source/scene.mjs';
import * as K from '../kit.mjs';
import {POSTS, emblem, lamps, life, posts, stones} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, WIDE, FRONT} = K;

export const colors = {
  ...B.THEMES.harbour,
  glow: '#FFD66B',
  path: '#EBCB8E'
};

export const place = {
  seed: 57,
  far: {town: [250, 700, 1120], build: [B.tower, B.house]},
  middle: [t.banners, {gap: [150, 158], back: [.7, .78], size: [1, 1.04], clearings: [-900]}],
  ground(p, T) {
    K.patches(p, T, 60, {a: [.2, .4]});
    const x = 1024, y = 345;
    p.add(`<ellipse cx="${x}" cy="${y}" rx="640" ry="300" fill="${T.path}" fill-opacity=".5"/><ellipse cx="${x}" cy="${
        y}" rx="640" ry="300" fill="none" stroke="#FFF3D0" stroke-opacity=".85" stroke-width="9"/><ellipse cx="${x}" cy="${
        y}" rx="606" ry="282" fill="none" stroke="#B0824E" stroke-opacity=".5" stroke-width="4"/><path d="M${x - 3},${
        y - 282}h6v564h-6Z" fill="#FFF3D0" fill-opacity=".5"/>`);
    emblem(p, x, y, 150, mix('#C98A4A', T.ground[1], .3), '#FFF3D0', .47);
    for (let i = 0; i < 12; i++) {
      const a = (i + .5) * Math.PI / 6;
      lamps(p, T, [[x + Math.cos(a) * 640, y + Math.sin(a) * 300]]);
    }
    K.shine(p, T, POSTS);
    for (let i = 0; i < 30; i++)
      p.stamp(
          'rake', 60,
          () => [0, 1, 2, 3]
                    .map(k => p.stroke(`M-50,${k * 6}C-20,${k * 6 - 8} 20,${k * 6 - 8} 50,${k * 6}`, mix(T.path, T.ground[2], .3), 2, .6))
                    .join(''),
          x + (p.r() - .5) * 1000, y + (p.r() - .5) * 420, p.between(.6, 1));
    K.groups(p, stones(p, T), 10, {each: [1, 2], from: 30, to: 60});
    for (let q = 80; q < WIDE; q += 160) p.stamp('stand', 90, () => t.banners(p, mix(T.mid2, T.ground[2], .4), 1), q, FRONT + 176, 1);
    p.add(
        p.path(`M0,${FRONT + 26}h${WIDE}v14h${- WIDE}Z`, mix('#B07A4C', '#FFF0C2', .35)),
        p.path(`M0,${FRONT + 40}h${WIDE}v34h${- WIDE}Z`, '#8A5C44'));
  },
  edge(p, T) {
    const wood = mix('#B07A4C', T.mid, .15);
    for (let x = 80; x < WIDE; x += 170) p.stamp('fence', 90, () => t.fence(p, wood, 158), x, 196);
    posts(p, T);
  },
  life: life(
      ['field_confetti', -6, 4], ['field_confetti', 6, 4], ['field_moths', -3.5, 6.1], ['field_moths', 3.6, 6.1], ['field_glimmers', 0, -2])
};
