// What lies over the battle.
import {C} from '../../../look/source/ui.mjs';
import {leaf, drop, circ, mix, sliver} from '../../../look/source/core.mjs';
import {whole, sliced} from './sizes.mjs';

const plate = (hi, lo, rim, shade) => (p, b) =>
    p.tile(b.x, b.y, b.w, b.h, {R: 18, r: 5, hi, lo, rim, shade, ow: 3, ri: 2, shadow: 4, a: 0.94});
const tick = b => `M${b.x + b.w * 0.12},${b.y + b.h * 0.52}L${b.x + b.w * 0.4},${b.y + b.h * 0.8}L${b.x + b.w * 0.9},${b.y + b.h * 0.2}`;
const middle = b => [b.x + b.w / 2, b.y + b.h / 2, b.w / 2];

function skill(p, b, c) {
  const [x, y, r] = middle(b), outer = drop(x, y, r, 'tr', 0.22), inner = drop(x, y, r * 0.89, 'tr', 0.22);
  return (
      p.shadow(outer, 4) + `<path d="${outer}" fill="${C.ink}" stroke="${C.ink}" stroke-width="7"/>` +
      `<path d="${outer}" fill="${p.d.lin([
        [0, mix(c, '#FFFFFF', 0.45)],
        [1, mix(c, '#34297A', 0.15)],
      ])}"/>` +
      `<path d="${inner}" fill="${
          p.d.rad(
              [
                [0, mix(c, '#16223F', 0.4)],
                [1, mix(c, '#16223F', 0.82)],
              ],
              0.5,
              0.4,
              0.65,
              )}"/>` +
      p.path(sliver(inner, 2, 2.4), '#FFFFFF', 0.4));
}

export default {
  'plate-lamp': {...sliced(72, 72, 24, 12), draw: plate('#234A6B', '#17304A', C.lamp)},
  'plate-boss': {...sliced(72, 72, 24, 12), draw: plate('#3A2340', '#2A1730', '#FF8A6B', '#1B0E22')},
  'plate-done': {
    ...sliced(72, 72, 24, 4),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {R: 18, r: 5, hi: '#2F8F5E', lo: '#1F6248', rim: '#CFFFD6', ow: 3, ri: 2}),
  },
  'time-tag': {...sliced(40, 26, 10), draw: (p, b) => p.path(leaf(b.x, b.y, b.w, b.h, 8, 2), '#0C1728', 0.72)},
  ribbon: {
    ...sliced(54, 24, 10, 4),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {R: 8, r: 2, hi: '#FF7B80', lo: '#E8405A', rim: '#FFCDC8', ow: 2.2, ri: 1.2}),
  },
  'ribbon-hot': {
    ...sliced(54, 24, 10, 4),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {R: 8, r: 2, hi: '#FFB566', lo: '#F08A2C', rim: '#FFE3C0', ow: 2.2, ri: 1.2}),
  },
  'gauge-fill': {...sliced(64, 16, 8), tint: C.lamp, draw: (p, b, c) => p.path(leaf(b.x, b.y, b.w, b.h, b.h / 2, 2.5), c)},
  tick: {...whole(30, 28, 6), draw: (p, b) => p.stroke(tick(b), C.ink, b.w * 0.34) + p.stroke(tick(b), '#7BEB7E', b.w * 0.18)},
  socket: {
    ...whole(38, 38, 3),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {R: b.w * 0.3, r: b.w * 0.08, hi: '#10243A', lo: '#17304A', rim: '#35607F', ow: 2, ri: 1.2}),
  },
  map: {
    ...sliced(96, 96, 24, 12),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {R: 18, r: 5, hi: '#2F6F6A', lo: '#24564F', ow: 3, shadow: 4}),
  },
  'map-frame': {...sliced(72, 72, 22), draw: (p, b) => p.stroke(leaf(b.x + 1.5, b.y + 1.5, b.w - 3, b.h - 3, 17, 4), '#5D93B6', 2.5)},
  chip: {
    ...sliced(50, 50, 18, 10),
    tint: C.sea,
    white: '#E6E6EE',
    draw: (p, b, c) => p.tile(b.x, b.y, b.w, b.h, {
      R: b.w * 0.3,
      r: 4,
      hi: mix(c, '#FFFFFF', 0.25),
      lo: c,
      rim: '#FFFFFF',
      shade: mix(c, '#34297A', 0.4),
      ow: 3,
      ri: 1.5,
      shadow: 3,
    }),
  },
  frame: {
    ...whole(66, 66),
    tint: C.lamp,
    draw: (p, b, c) => p.stroke(leaf(b.x + 1.5, b.y + 1.5, b.w - 3, b.h - 3, b.w * 0.24 - 1, b.w * 0.07), c, 3),
  },
  skill: {...whole(74, 74, 12), tint: '#7FB4E6', draw: skill},
  'skill-cover':
      {
        ...whole(74, 74),
        draw:
            (p, b) => {
              const [x, y, r] = middle(b);
              return p.path(drop(x, y, r * 0.89, 'tr', 0.22), '#07111F', 0.68);
            },
      },
  'tab-cover': {...sliced(64, 46, 16), draw: (p, b) => p.path(leaf(b.x, b.y, b.w, b.h, 14, 4), '#07111F', 0.68)},
  dot:
      {
        ...whole(10, 10),
        tint: '#FF6B5C',
        draw:
            (p, b, c) => {
              const [x, y, r] = middle(b);
              return p.path(circ(x, y, r), C.ink) + p.path(circ(x, y, r * 0.7), c);
            },
      },
};
