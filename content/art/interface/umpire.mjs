// The umpire of the duels: a candle stub with a flag.
import {C} from '../../look/source/ui.mjs';
import {circ} from '../../look/source/core.mjs';
import {L, F} from '../../look/source/figure.mjs';
import {build, movement, shapes} from './kit.mjs';

export const mascot = () =>
  build(
    'mascot',
    [60, 60],
    [
      {
        id: 'body',
        at: [28, 56],
        box: [-18, -44, 18, 4],
        art: p =>
          shapes(
            p,
            [
              L('M-13,0L-12,-26C-12,-31 12,-32 12,-26L13,0C8,3 -8,3 -13,0Z', '#FFF0D2', {sh: [-4, -3]}),
              F('M-12,-26C-9,-20 -7,-15 -5,-20C-3,-26 1,-22 3,-18C6,-13 8,-20 12,-26C10,-31 -10,-31 -12,-26Z', '#FFFBEF')
            ],
            2.4,
            1
          ) + p.path('M-1,-29L0,-35L1.4,-29Z', C.ink)
      },
      {
        id: 'face',
        parent: 'body',
        at: [30, 42],
        box: [-12, -8, 12, 9],
        art: p =>
          p.path(circ(-4, 0, 1.9, 3) + circ(5, 0, 1.9, 3), C.ink) +
          p.path(circ(-4.6, -1, 0.7) + circ(4.4, -1, 0.7), '#FFFFFF') +
          p.stroke('M-1.4,4.4C0,6 2,6 3.2,4.4', C.ink, 1.5) +
          p.path(circ(-8, 3.4, 2, 1.2) + circ(9, 3.4, 2, 1.2), '#FF9C7A', 0.6)
      },
      {
        id: 'flame',
        parent: 'body',
        at: [28, 24],
        box: [-14, -20, 14, 6],
        art: p =>
          p.glow(0, -6, 14, C.lamp, 0.8) +
          p.path('M-5,-3C-7,-9 -1,-11 0,-18C5,-12 8,-8 5,-3C3,1 -3,1 -5,-3Z', '#FF8A2C') +
          p.path('M-2.6,-3C-3,-7 0,-8 .6,-12C3,-8 4,-6 2.6,-3C1.6,-1 -1.6,-1 -2.6,-3Z', '#FFF3C4')
      },
      {
        id: 'flag',
        parent: 'body',
        at: [40, 46],
        box: [-4, -34, 24, 6],
        art: p =>
          shapes(
            p,
            [
              L('M0,-29L20,-25L14,-19L20,-12L0,-14Z', '#F3435C', {sh: [-2, -3]}),
              L('M-1.6,-31H1.6V3H-1.6Z', '#B07A44', {sh: 0, ri: 0})
            ],
            2,
            0.8
          )
      }
    ],
    {
      mascot_idle: movement(1.6, {
        body: {
          size: [
            [0, 1],
            [0.8, [1.03, 0.97], 'both'],
            [1.6, 1]
          ]
        },
        flame: {
          size: [
            [0, 1],
            [0.3, [0.9, 1.12]],
            [0.7, [1.05, 0.94]],
            [1.1, [0.92, 1.08]],
            [1.6, 1]
          ],
          turn: [
            [0, -4],
            [0.8, 5, 'both'],
            [1.6, -4]
          ]
        },
        flag: {
          turn: [
            [0, 6],
            [0.8, 12, 'both'],
            [1.6, 6]
          ]
        },
        face: {
          size: [
            [0, 1],
            [1.2, 1],
            [1.25, [1, 0.2]],
            [1.32, 1],
            [1.6, 1]
          ]
        }
      }),
      mascot_action: movement(0.8, {
        body: {
          move: [
            [0, 0, 0, 'out'],
            [0.2, 1, -8, 'in'],
            [0.4, 0, 0, 'out'],
            [0.6, 1, -8, 'in'],
            [0.8, 0, 0]
          ],
          turn: [
            [0, 6],
            [0.4, 12, 'both'],
            [0.8, 6]
          ],
          size: [
            [0, [1.06, 0.92]],
            [0.2, [0.95, 1.06]],
            [0.4, [1.06, 0.92]],
            [0.6, [0.95, 1.06]],
            [0.8, [1.06, 0.92]]
          ]
        },
        flag: {
          turn: [
            [0, 20],
            [0.2, 62, 'both'],
            [0.4, 20],
            [0.6, 62, 'both'],
            [0.8, 20]
          ]
        },
        flame: {
          size: [
            [0, [1.1, 1.2]],
            [0.4, [1, 1.4]],
            [0.8, [1.1, 1.2]]
          ]
        },
        face: {size: [[0, 1.1]]}
      })
    }
  );
