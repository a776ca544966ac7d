import {GRIP} from '../snuffling.mjs';
import {strands, plus, squash} from '../kit.mjs';

export const bones = {
  head: ['body', 4, -84],
  center: ['body', 4, -52],
  fire_point: ['arm-tool', ...GRIP],
  stun_effect: ['body', -6, -158]
};

const sq = squash('belly', {hat: 76, 'arm-front': 30, 'arm-tool': 30});
export function movements(el) {
  const hangs = el === 'none' || el === 'water', low = el === 'water' ? 80 : 92, blows = el === 'air', A = 'arm-tool', B = 'arm-front',
        still = {}, legs = (x, y) => ({'leg-front': x, 'leg-back': y});
  const back = plus(sq(1.1), {body: -15, hat: {turn: -14, move: [-8, -18]}, [A]: -40, [B]: 50}),
        dazed = plus(sq(0.93), {body: 7, hat: {turn: 20, move: [8, -3]}, [A]: 20, [B]: -12});
  const up = blows ? {[A]: -34, tool: {turn: 16, size: [1, 1.2]}} : {[A]: -112, tool: hangs ? -60 : 66},
        down = blows ? {[A]: -6, tool: {turn: 0, size: [1.08, 0.5]}} : {[A]: 24, tool: hangs ? -60 : 46};
  return {
    idle: strands(
      2.4,
      [
        [
          [0, still, 'both'],
          [0.6, sq(0.955), 'both'],
          [1.2, still, 'both'],
          [1.9, plus(sq(0.93), {body: 7, hat: {turn: 9, move: [3, 2]}, [A]: 8, [B]: -6}), 'in'],
          [1.98, plus(sq(1.08), {body: -5, hat: {turn: -8, move: [0, -12]}, [A]: -30, [B]: 34}), 'out'],
          [2.14, plus(sq(0.96), {[B]: -4}), 'both'],
          [2.4, still]
        ]
      ],
      {eyes: [[0], [1.42, 'shut'], [1.94]]}
    ),
    run: strands(0.5, [
      [0, 0.25, 0.5].flatMap((t, i) => {
        const k = i % 2 ? -1 : 1;
        return [
          [
            t,
            plus(sq(0.94), {
              body: {turn: 5 + 9 * k, move: [2, -5]},
              hat: -7 * k,
              [A]: -10 * k,
              [B]: 20 * k,
              'leg-front': {turn: -30 * k, move: [9 * k, k > 0 ? -7 : 0]},
              'leg-back': {turn: 30 * k, move: [-9 * k, k > 0 ? 0 : -7]}
            }),
            'both'
          ],
          ...(i < 2
            ? [
                [
                  t + 0.125,
                  plus(sq(1.05), {
                    body: {turn: 5, move: [2, -15]},
                    hat: {turn: 3 * k, move: [0, -5]},
                    [A]: 8,
                    [B]: -8,
                    'leg-front': {move: [0, k > 0 ? 0 : -9], turn: k > 0 ? 0 : 14},
                    'leg-back': {move: [0, k > 0 ? -9 : 0], turn: k > 0 ? 14 : 0}
                  }),
                  'both'
                ]
              ]
            : [])
        ];
      })
    ]),
    hit: strands(
      0.5,
      [
        [
          [0, plus(back, {body: 6}), 'out'],
          [0.05, back, 'out'],
          [0.15, plus(sq(0.97), {hat: {turn: -4, move: [0, -3]}}), 'both'],
          [0.4, dazed, 'both'],
          [0.5, dazed]
        ]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.18, 'dizzy']
        ]
      }
    ),
    // out like a candle: the hat comes down over whatever is left
    die: strands(
      0.95,
      [
        [
          [0, back, 'out'],
          [0.12, plus(back, {root: {move: [-10, -22]}}), 'in'],
          [0.26, {root: {move: [-14, 0]}}, 'out'],
          [0.95, {root: {move: [-14, 0]}}]
        ].map(([t, p, e]) => [t, {root: p.root ?? 0, body: p.body ?? 0}, e]),
        [
          [0, {belly: {size: [0.92, 1.1]}}],
          [0.2, {belly: {size: [0.92, 1.1]}}, 'in'],
          [0.28, {belly: {size: [1.2, 0.6]}}, 'out'],
          [0.38, {belly: {size: [1, 0.62]}}, 'in'],
          [0.46, {belly: {size: [0.62, 0.3]}}],
          [0.95, {belly: {size: [0.6, 0.25]}}]
        ],
        [
          [0, {hat: {turn: -14, move: [-8, -18]}}, 'out'],
          [0.22, {hat: {turn: 50, move: [2, -92]}}, 'in'],
          [0.43, {hat: {turn: 14, move: [6, low]}}, 'out'],
          [0.5, {hat: {turn: 4, move: [6, low - 8]}}, 'in'],
          [0.58, {hat: {turn: 12, move: [6, low]}}],
          [0.95, {hat: {turn: 12, move: [6, low]}}]
        ],
        [
          [0, {[A]: -40, [B]: 50, tool: 0}],
          [0.2, {[A]: -60, [B]: 60, tool: -30}, 'in'],
          [0.4, {[A]: {turn: 30, move: [-8, hangs ? 4 : 18]}, [B]: {turn: -40, move: [16, 24]}, tool: hangs ? -34 : 60}],
          [0.95, {[A]: {turn: 30, move: [-8, hangs ? 4 : 18]}, [B]: {turn: -40, move: [16, 24]}, tool: hangs ? -34 : 60}]
        ]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.26, 'shut']
        ],
        show: {
          [A]: [
            [0, A],
            [0.41, null]
          ],
          [B]: [
            [0, B],
            [0.41, null]
          ]
        },
        events: [[0.55, 'dissolve']]
      }
    ),
    // a swipe with the pointed end of the hat
    attack_a: strands(0.45, [
      [
        [0, still, 'out'],
        [
          0.09,
          plus(sq(0.88), {body: {turn: -14, move: [-6, 0]}, hat: {turn: -22, move: [-4, 0]}, [A]: 40, [B]: -30, ...legs(-8, 8)}),
          'in'
        ],
        [
          0.17,
          plus(sq(1.08), {root: {move: [26, -8]}, body: 26, hat: {turn: 66, move: [34, 6]}, [A]: -60, [B]: 70, ...legs(-34, 30)}),
          'out'
        ],
        [
          0.25,
          plus(sq(0.92), {root: {move: [30, 0]}, body: 24, hat: {turn: 84, move: [36, 26]}, [A]: -40, [B]: 84, ...legs(-24, 24)}),
          'both'
        ],
        [0.38, plus(sq(1.03), {root: {move: [8, 0]}, body: -4, hat: {turn: -10, move: [0, -14]}, [B]: 10}), 'in'],
        [0.45, still]
      ]
    ]),
    // both hands on the tool
    attack_b: strands(
      0.8,
      [
        [
          [0, still, 'out'],
          [0.2, plus(sq(0.86), up, {body: {turn: -14, move: [-8, 0]}, hat: -6, [B]: -20}), 'both'],
          [
            0.33,
            plus(sq(1.12), up, {
              root: {move: [8, -34]},
              body: -18,
              hat: {turn: -6, move: [0, -6]},
              [A]: -10,
              [B]: 70,
              ...legs(-20, 20)
            }),
            'in'
          ],
          [
            0.42,
            plus(sq(0.8), down, {root: {move: [26, 0]}, body: 20, hat: {turn: 12, move: [4, 0]}, [B]: 60, ...legs(-20, 20)}),
            'out'
          ],
          [
            0.5,
            plus(sq(1.02), down, {root: {move: [26, 0]}, body: 16, hat: {turn: -4, move: [0, -14]}, [B]: 40, ...legs(-16, 16)}),
            'in'
          ],
          [0.58, plus(sq(0.95), down, {root: {move: [24, 0]}, body: 14, hat: 4, [B]: 20, ...legs(-14, 14)}), 'both'],
          [0.8, still]
        ]
      ],
      {eyes: [[0], [0.42, 'shut'], [0.6]]}
    )
  };
}
