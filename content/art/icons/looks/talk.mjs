// Where people talk.
import {C} from '../../../look/source/ui.mjs';
import {leaf} from '../../../look/source/core.mjs';
import {whole, sliced} from './sizes.mjs';

export default {
  // lamplight over the place where two people talk; the dark below them; the letter their words stand on
  evening: {
    ...whole(640, 360),
    draw:
        (p, b) => {
          const area = `x="${b.x}" y="${b.y}" width="${b.w}" height="${b.h}"`, x = b.x + b.w / 2;
          return (
              `<rect ${area} fill="${p.d.lin([
                [0, '#0B1533', 0.82],
                [0.45, '#2A2350', 0.6],
                [0.72, '#7A3F3A', 0.52],
                [1, '#2A1626', 0.8],
              ])}"/>` +
              p.glow(x, b.y + b.h * 0.66, b.w * 0.62, C.lamp, 0.5, b.h * 0.55));
        },
  },
  'dark-below': {
    ...whole(16, 250),
    draw: (p, b) => `<rect x="${b.x}" y="${b.y}" width="${b.w}" height="${b.h}" fill="${p.d.lin([
      [0, '#140F26', 0],
      [0.55, '#140F26', 0.8],
      [1, '#140F26', 0.96],
    ])}"/>`,
  },
  letter: {
    ...sliced(120, 120, 44, 16),
    draw: (p, b) => p.shadow(leaf(b.x, b.y, b.w, b.h, 30, 9), 8) + p.paper(b.x, b.y, b.w, b.h, {R: 30}) +
        p.stroke(leaf(b.x + 11, b.y + 11, b.w - 22, b.h - 24, 21, 5), '#E9C48A', 2),
  },
  // words of somebody else and one's own, in the chat over a fight
  speech: {
    ...sliced(64, 48, 18, 4),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {
      R: 14,
      r: 4,
      hi: '#FFFBEF',
      lo: '#FFEBC4',
      rim: '#FFFFFF',
      shade: '#E0B880',
      ow: 2.2,
      sh: 2.5,
      ri: 1.5,
    }),
  },
  'speech-own': {
    ...sliced(64, 48, 18, 4),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {
      R: 14,
      r: 4,
      hi: '#FFE9A6',
      lo: '#FFD068',
      rim: '#FFF8DC',
      shade: '#DB9A3C',
      ow: 2.2,
      sh: 2.5,
      ri: 1.5,
    }),
  },
  // arrow of a list that folds: it is open; code turns it round while it is shut
  fold:
      {
        ...whole(15, 10, 4),
        draw:
            (p, b) => {
              const d = `M${b.x},${b.y + b.h}h${b.w}l${- b.w / 2},${- b.h}Z`;
              return p.stroke(d, C.ink, 5) + p.path(d, C.text);
            },
      },
};
