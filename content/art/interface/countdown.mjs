// Countdowns: 3, 2, 1, light; and the last ten seconds, a drop for each.
import {C, FONT} from '../../look/source/ui.mjs';
import {drop, circ, mix} from '../../look/source/core.mjs';
import {L} from '../../look/source/figure.mjs';
import {build, movement, shapes} from './kit.mjs';

const digits = (s, z) => {
  const w = FONT.d.getAdvanceWidth(s, z);
  return FONT.d.getPath(s, -w / 2, z * .35, z).toPathData(1).split(/(?=M)/).map(q => q.replace(/Z?$/, 'Z')).join('');
};
const number = (s, z, c) => ({
  box: [-95, -80, 95, 80],
  art: p => {
    const d = digits(s, z);
    return `<path d="${d}" fill="${C.ink}" stroke="${C.ink}" stroke-width="16" stroke-linejoin="round"/><path d="${d}" fill="${
        mix(c, '#34297A',
            .34)}" transform="translate(0,4)"/><path d="${d}" fill="${p.d.lin([[0, '#FFF6CF'], [.5, mix(c, '#FFFFFF', .3)], [1, c]])}"/>`;
  }
});
const lamp = p => p.glow(0, 0, 106, C.lamp, .9) +
    shapes(p,
           [
             L('M-30,-30L-16,-54L16,-54L30,-30Z', '#3A6E95'), L('M-26,-30L26,-30L22,40L-22,40Z', '#FFE28A', {sh: [-6, -4]}),
             L('M-32,40H32V54H-32Z', '#3A6E95')
           ],
           6, 2) +
    p.path('M0,32C-20,20 -8,2 0,-20C14,-2 20,18 0,32Z', '#FF8A2C') + p.path('M0,30C-9,22 -4,12 0,2C7,12 9,22 0,30Z', '#FFF7D8');
const MID = [120, 120], T = 3.33, pop = (t, end) => ({
                                    size: [[0, 0], [t, 0, 'out'], [t + .14, 1.35, 'both'], [t + .3, 1], [end - .14, .94, 'in'], [end, .3]],
                                    fade: [[0, 0], [t, 0], [t + .05, 1], [end - .14, 1], [end, 0]]
                                  });
export const countdown = () =>
  build(
    'countdown',
    [240, 240],
    [
      {
        id: 'ring',
        hidden: true,
        at: MID,
        box: [-112, -112, 112, 112],
        art: p => p.stroke(circ(0, 0, 100), C.ink, 18) + p.stroke(circ(0, 0, 100), C.lampHi, 9)
      },
      ...Array.from({length: 10}, (_, i) => {
        const a = (i / 10 - 0.25) * 2 * Math.PI;
        return {
          id: 'drop-' + (i + 1),
          hidden: true,
          at: [120 + 96 * Math.cos(a), 120 + 96 * Math.sin(a)],
          box: [-17, -17, 17, 17],
          art: p =>
            p.path(drop(0, 0, 15, 'tr'), C.ink) + p.path(drop(0, 0, 11, 'tr'), C.red) + p.path(drop(-2, 2, 5, 'tr'), '#FFE1D0')
        };
      }),
      {id: 'plate', hidden: true, at: MID, box: [-80, -80, 80, 80], art: p => p.path(circ(0, 0, 76), '#0C1728', 0.66)},
      ...[3, 2, 1].map(k => ({id: 'big-' + k, hidden: true, at: MID, ...number(String(k), 190, '#FFB338')})),
      {id: 'lamp', hidden: true, at: MID, box: [-108, -108, 108, 108], art: lamp},
      {
        id: 'digit',
        at: MID,
        more: Object.fromEntries(
          Array.from({length: 10}, (_, i) => ['n' + (i + 1), number(String(i + 1), i === 9 ? 96 : 128, '#FF7B80')])
        )
      }
    ],
    {
      countdown: movement(
        T,
        {
          ...Object.fromEntries([3, 2, 1].map((k, i) => ['big-' + k, pop(i * 0.85, (i + 1) * 0.85)])),
          lamp: {
            size: [
              [0, 0],
              [2.55, 0, 'out'],
              [2.75, 1.25, 'both'],
              [2.95, 1],
              [3.1, 1.05, 'in'],
              [T, 1.8]
            ],
            fade: [
              [0, 0],
              [2.55, 0],
              [2.6, 1],
              [3.1, 1],
              [T, 0]
            ]
          },
          ring: {
            size: [0, 1, 2, 3].flatMap(i => [
              [i * 0.85, 0.5, 'out'],
              [i * 0.85 + 0.4, 1.1],
              ...(i < 3 ? [[i * 0.85 + 0.84, 1.1, 'step']] : [])
            ]),
            fade: [0, 1, 2, 3].flatMap(i => [
              [i * 0.85, 0.9],
              [Math.min(T, i * 0.85 + 0.5), 0],
              ...(i < 3 ? [[i * 0.85 + 0.84, 0]] : [])
            ])
          }
        },
        {show: {'big-3': 'big-3', 'big-2': 'big-2', 'big-1': 'big-1', lamp: 'lamp', ring: 'ring'}}
      ),
      last_ten: movement(
        10,
        {
          digit: {
            size: Array.from({length: 10}, (_, i) => [
              [i, 1.4, 'out'],
              [i + 0.18, 1],
              [i + 0.99, 1, 'step']
            ]).flat()
          },
          ...Object.fromEntries(
            Array.from({length: 10}, (_, i) => [
              'drop-' + (i + 1),
              {
                size: [
                  [0, 1],
                  [i, 1, 'out'],
                  [i + 0.08, 1.4, 'in'],
                  [i + 0.25, 0]
                ]
              }
            ])
          )
        },
        {
          show: {
            digit: Array.from({length: 10}, (_, i) => [i, 'n' + (10 - i)]),
            plate: 'plate',
            ...Object.fromEntries(Array.from({length: 10}, (_, i) => ['drop-' + (i + 1), 'drop-' + (i + 1)]))
          }
        }
      )
    }
  );
