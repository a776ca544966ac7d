// Behind what grows: the stage of a figure, and the night sky with its signs.
import {circ} from '../../../look/source/core.mjs';
import {scene, rng} from '../../../look/source/scene.mjs';
import {clip} from '../../../look/source/parts.mjs';
import {whole} from './sizes.mjs';

const area = b => `M${b.x},${b.y}h${b.w}v${b.h}h${- b.w}Z`;

export default {
  stage: {
    ...whole(744, 634),
    draw:
        (p, b) => {
          const s = Math.max(b.w / 384, b.h / 344);
          return (
              clip(
                  p,
                  area(b),
                  p.group(scene(p, {theme: 'meadow', w: 640, h: 420, horizon: 232, sun: [560, 60], seed: 4, path: 0, front: 0}), {
                    x: b.x + b.w / 2 - 243 * s,
                    y: b.y + b.h / 2 - 223 * s,
                    s,
                  }),
                  ) +
              p.path(area(b), '#0C2036', 0.16));
        },
  },
  sky: {
    ...whole(1248, 702),
    draw:
        (p, b) => {
          const r = rng(41);
          let o = `<path d="${area(b)}" fill="${p.d.lin([
                    [0, '#0B1533'],
                    [0.6, '#1A2A5C'],
                    [1, '#3A3A78'],
                  ])}"/>` +
              p.glow(b.x + b.w * 0.3, b.y + b.h * 0.35, b.w * 0.42, '#7C8CF0', 0.3, b.h * 0.4) +
              p.glow(b.x + b.w * 0.75, b.y + b.h * 0.8, b.w * 0.4, '#E08AC0', 0.2, b.h * 0.35);
          for (let i = 0; i < 90; i++) {
            const z = 0.7 + r() * r() * 2.2;
            o += p.path(circ(b.x + r() * b.w, b.y + r() * b.h, z), '#FFF7E6', 0.25 + r() * 0.6);
          }
          return clip(p, area(b), o);
        },
  },
};
