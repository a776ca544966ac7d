// Dungeons, contests and their results.
import {C} from '../../../look/source/ui.mjs';
import {drop, xform, n} from '../../../look/source/core.mjs';
import {whole} from './sizes.mjs';

// headline of a result: a board between two ends of ribbon, three drops on its upper edge
const banner = ({hi, lo, rim, shade, tail, light}) => (p, b) => {
  const x = b.x + 40, y = b.y + 40, w = b.w - 80, h = b.h - 48,
        end = (side, u, c) => p.path(
            xform(`M0,${u}L${side * (54 - 2 * u)},${u}L${side * (36 - u * 1.7)},30L${side * (54 - 2 * u)},${60 - u}L0,${60 - u}Z`, {
              x: side < 0 ? x + 16 : x + w - 16,
              y: y + 24,
            }),
            c,
        );
  const lamp = (cx, cy, r) => p.path(drop(cx, cy, r, 'tr'), C.ink) + `<path d="${drop(cx, cy, r - 4, 'tr')}" fill="${p.d.lin([
                                [0, light[0]],
                                [1, light[1]],
                              ])}"/>` +
      p.path(drop(cx - 1, cy + 2, (r - 4) * 0.45, 'tr'), light[2]);
  return (
      [-1, 1].map(s => end(s, 0, C.ink) + end(s, 4, tail)).join('') +
      p.tile(x, y, w, h, {R: 30, r: 8, hi, lo, rim, shade, sh: 7, ri: 3, ow: 4}) + lamp(x + 6, y + 4, 20) + lamp(x + w - 6, y + 4, 20) +
      lamp(x + w / 2, y - 8, 29));
};
export default {
  banner: {
    ...whole(720, 140),
    draw: banner({
      hi: '#FFDF7C',
      lo: '#FF9E34',
      rim: '#FFF8DC',
      shade: '#D9672A',
      tail: '#C9622A',
      light: ['#FFF6CF', '#FF9A3B', '#FFFFFF'],
    }),
  },
  'banner-out': {
    ...whole(720, 140),
    draw: banner({
      hi: '#5F86AE',
      lo: '#355A82',
      rim: '#B9D6EE',
      shade: '#223F60',
      tail: '#27476A',
      light: ['#46698C', '#2A4768', '#1B3048'],
    }),
  },
  // light that turns behind somebody who has won
  rays: {
    ...whole(300, 300),
    draw:
        (p, b) => {
          const x = b.x + b.w / 2, y = b.y + b.h / 2, r = b.w / 2;
          let d = '';
          for (let i = 0; i < 14; i++) {
            const a = (i / 14) * 2 * Math.PI;
            d += `M${n(x)},${n(y)}L${n(x + r * Math.cos(a))},${n(y + r * Math.sin(a))}L${n(x + r * Math.cos(a + 0.2))},${
                n(y + r * Math.sin(a + 0.2))}Z`;
          }
          return (
              p.glow(x, y, r * 0.62, C.lamp, 0.55) +
              p.path(
                  d,
                  p.d.rad([
                    [0, '#FFE28A', 0.34],
                    [0.6, '#FFE28A', 0.16],
                    [1, '#FFE28A', 0],
                  ]),
                  ));
        },
  },
  // dark page with a slanting edge, for words beside a picture
  slant: {
    ...whole(330, 276, 4),
    draw: (p, b) => p.path(`M${b.x},${b.y}h${b.w}l${n(-b.w * 0.22)},${b.h}h${n(-b.w * 0.78)}Z`, '#0D2036') +
        p.path(`M${b.x + b.w},${b.y}h4l${n(-b.w * 0.22)},${b.h}h-4Z`, '#5D93B6', 0.8),
  },
  timer: {
    ...whole(42, 42),
    draw:
        (p, b) => {
          const x = b.x + b.w / 2, y = b.y + b.h / 2, r = b.w / 2;
          return (p.path(drop(x, y, r, 'tr'), C.ink) + `<path d="${drop(x, y, r - 3.6, 'tr')}" fill="${p.d.lin([
                    [0, '#FF7B80'],
                    [1, '#F3304F'],
                  ])}"/>`);
        },
  },
};
