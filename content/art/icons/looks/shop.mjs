// Summons and shops.
import {C} from '../../../look/source/ui.mjs';
import {leaf, drop, mix, n} from '../../../look/source/core.mjs';
import {scene, lampPost} from '../../../look/source/scene.mjs';
import {clip} from '../../../look/source/parts.mjs';
import {whole, sliced} from './sizes.mjs';

const stall = b => leaf(b.x, b.y, b.w, b.h, 26, 6);

export default {
  // night sky with slow rays, behind everything that is summoned
  'summon-sky': {
    ...whole(1280, 720),
    draw:
        (p, b) => {
          const x = b.x + b.w / 2, y = b.y + b.h * 0.42;
          let r = '';
          for (let i = 0; i < 18; i++) {
            const a = (i / 18) * 2 * Math.PI + 0.06, e = a + 0.15;
            r += `M${x},${y}L${n(x + 900 * Math.cos(a))},${n(y + 900 * Math.sin(a))}L${n(x + 900 * Math.cos(e))},${
                n(y + 900 * Math.sin(e))}Z`;
          }
          return (
              `<rect x="${b.x}" y="${b.y}" width="${b.w}" height="${b.h}" fill="${
                  p.d.rad(
                      [
                        [0, '#3B5FA6'],
                        [0.45, '#1E3A6E'],
                        [1, '#0B1530'],
                      ],
                      0.5,
                      0.42,
                      0.75,
                      )}"/>` +
              clip(p, `M${b.x},${b.y}h${b.w}v${b.h}h${- b.w}Z`, p.path(r, '#A9D4FF', 0.07)) + p.glow(x, y, 560, C.lampHi, 0.3) + [
                [0.07, 0.78, 70, 'tr'],
                [0.93, 0.2, 90, 'tl'],
                [0.85, 0.89, 50, 'br'],
                [0.14, 0.18, 46, 'tr'],
              ].map(([u, v, s, c]) => p.path(drop(b.x + u * b.w, b.y + v * b.h, s, c, 0.12), '#FFFFFF', 0.045)).join(''));
        },
  },
  // a market stall in three layers: the evening behind the keeper, the counter before him, the roof over both
  stall: {
    ...whole(300, 634, 12),
    draw: (p, b) => p.tile(b.x, b.y, b.w, b.h, {R: 26, r: 6, hi: '#8A3F6A', lo: '#4A2550', ow: 3, shadow: 6}) +
        clip(
                        p,
                        stall(b),
                        p.group(scene(p, {theme: 'orchard', w: 500, h: 720, horizon: 330, seed: 5, sun: [360, 130], path: 0, front: 0}), {
                          x: b.x - 100,
                          y: b.y - 20,
                        }) + p.glow(b.x + b.w / 2, b.y + 250, 230, C.lamp, 0.5) +
                            lampPost(p, b.x + 36, b.y + 470, 1.5),
                        ),
  },
  counter: {
    ...whole(300, 164),
    draw: (p, b) => clip(
        p,
        leaf(b.x, b.y - 40, b.w, b.h + 40, 26, 6),
        p.path(`M${b.x},${b.y}h${b.w}v${b.h}h${- b.w}Z`, '#8A5236') + p.path(`M${b.x},${b.y}h${b.w}v20h${- b.w}Z`, '#C98A4B') +
            p.path(`M${b.x},${b.y}h${b.w}v5h${- b.w}Z`, '#FFE0A6') +
            [1, 2, 3, 4].map(i => p.path(`M${b.x + (i * b.w) / 5},${b.y + 24}h4v${b.h}h-4Z`, '#5E3526', 0.8)).join(''),
        ),
  },
  awning:
      {
        ...whole(300, 80),
        draw:
            (p, b) => {
              const w = b.w / 6;
              let o = '';
              for (let i = -1; i < 7; i++) {
                const x = b.x + (i + 0.5) * w - w / 2, c = i % 2 ? C.red : '#FFF0D2', h = b.h - w / 2, r = w / 2;
                o += p.path(`M${n(x)},${b.y}h${n(w)}v${n(h)}a${n(r)},${n(r)} 0 0 1 ${n(-w)},0Z`, C.ink) +
                    p.path(`M${n(x + 1.5)},${b.y}h${n(w - 3)}v${n(h)}a${n(r - 1.5)},${n(r - 1.5)} 0 0 1 ${n(3 - w)},0Z`, c) +
                    p.path(
                        `M${n(x + w * 0.74)},${b.y}h${n(w * 0.24)}v${n(h)}a${n(r)},${n(r)} 0 0 1 ${n(-w * 0.34)},${n(r * 0.9)}q${
                            n(w * 0.14)},${n(-r * 0.4)} ${n(w * 0.1)},${n(-r * 0.9)}Z`,
                        mix(c, '#34297A', 0.28),
                    );
              }
              return clip(p, leaf(b.x, b.y, b.w, b.h + 60, 26, 6), o);
            },
      },
  'stall-frame': {...sliced(72, 72, 30), draw: (p, b) => p.stroke(leaf(b.x + 2, b.y + 2, b.w - 4, b.h - 4, 25, 5), C.lamp, 3)},
  // paper with a pointer at its upper edge: somebody above is talking
  bubble:
      {
        ...whole(264, 108, 20),
        draw:
            (p, b) => {
              const x = b.x + b.w * 0.42;
              return (
                  p.paper(b.x, b.y, b.w, b.h, {R: 20}) + p.path(`M${x},${b.y + 4}l18,-20l10,20Z`, C.ink) +
                  p.path(`M${x + 4},${b.y + 6}l13.5,-15l7.5,15Z`, '#FFFBEF'));
            },
      },
};
