import {strands, plus} from '../kit.mjs';

export const bones = {
  center: ['body', -6, -72],
  fire_point: ['head', 112, -66],
  stun_effect: ['head', 70, -156]
};

const legs = (fn, ff, bn, bf) => ({'leg-front-near': fn, 'leg-front-far': ff, 'leg-back-near': bn, 'leg-back-far': bf});
const lift = (turn, x, y) => ({turn, move: [x, y]});
export function movements() {
  const still = {}, trot = k => ({
                      ...legs(...[k, -k, -k, k].map(s => (s > 0 ? lift(-26, 4, -9) : lift(16, -4, 0)))),
                      body: {turn: 2 * k, move: [0, 4], size: [1.02, 0.97]},
                      head: 5,
                      jaw: -3,
                      back: -4 * k,
                      tail: 14 * k
                    }),
        hop = k => ({
          ...legs(...[k, -k, -k, k].map(s => (s > 0 ? lift(8, 0, 0) : lift(-12, 0, -12)))),
          body: {turn: -k, move: [0, -7]},
          head: -4,
          jaw: 7,
          back: 4 * k,
          tail: -8
        });
  const gallop = k => ({
    ...legs(k * 44, k * 34, -k * 44, -k * 34),
    root: {move: [0, k > 0 ? -12 : 0]},
    body: {turn: 8 + 5 * k, move: [0, 6]},
    head: {turn: 16 - 6 * k, move: [4, 8]},
    jaw: -4,
    back: -12 - 8 * k,
    tail: -20 * k
  });
  const rear = {root: {turn: -24, move: [6, -24]}, ...legs(-48, -30, 22, 26), head: -18, jaw: 22, back: 10, tail: 30}, slam = {
    root: {turn: 4, move: [16, 4]},
    body: {move: [0, 8], size: [1.08, 0.86]},
    ...legs({turn: -18, size: [1, 0.9]}, {turn: -26, size: [1, 0.9]}, {turn: 14, size: [1, 0.9]}, {turn: 20, size: [1, 0.9]}),
    head: {turn: 14, move: [4, 12]},
    jaw: -4,
    back: {turn: -12, size: [1.06, 0.82]},
    tail: -40
  };
  const flop = {
    ...legs(lift(-76, 4, 32), lift(-84, 10, 28), lift(74, -4, 32), lift(82, -8, 28)),
    body: {move: [0, 26], size: [1.07, 0.9]},
    head: {turn: 12, move: [6, 22]},
    jaw: -6,
    back: {turn: -7, move: [0, 6]},
    tail: -46
  };
  return {
    idle: strands(
      2.4,
      [
        [
          [0, still, 'both'],
          [0.5, {body: {move: [0, 2], size: [1.015, 0.98]}, head: 4, back: -2, tail: 12}, 'both'],
          [1, {head: -1, tail: -6}, 'both'],
          [1.35, {body: {turn: -2, size: [0.99, 1.02]}, head: -14, jaw: 30, back: 3, tail: -24}, 'both'],
          [1.75, {body: {turn: -2, size: [0.99, 1.02]}, head: -17, jaw: 34, back: 4, tail: -28}, 'in'],
          [1.92, {body: {move: [0, 2]}, head: 6, jaw: -4, back: -5, tail: 20}, 'both'],
          [2.4, still]
        ]
      ],
      {eyes: [[0], [1.25, 'shut'], [2]]}
    ),
    run: strands(0.6, [
      [
        [0, trot(1), 'out'],
        [0.15, hop(1), 'in'],
        [0.3, trot(-1), 'out'],
        [0.45, hop(-1), 'in'],
        [0.6, trot(1)]
      ]
    ]),
    hit: strands(
      0.5,
      [
        [
          [0, {root: {turn: -6}, head: -18, jaw: 14, back: 12, tail: 26}, 'out'],
          [0.05, {root: {turn: -9, move: [-8, -6]}, head: -26, jaw: 24, back: 18, tail: 40, ...legs(-20, -10, 8, 12)}, 'out'],
          [0.15, {head: 2, back: -6}, 'both'],
          [0.4, {body: {move: [0, 4], size: [1.02, 0.96]}, head: {turn: 18, move: [0, 8]}, jaw: 12, back: 4, tail: -30}, 'both'],
          [0.5, {body: {move: [0, 4], size: [1.02, 0.96]}, head: {turn: 17, move: [0, 8]}, jaw: 12, back: 3, tail: -30}]
        ]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.18, 'dizzy']
        ]
      }
    ),
    // all four feet give up at once
    die: strands(
      1,
      [
        [
          [0, {root: {turn: -6}, head: -18, jaw: 14, back: 12, tail: 26}, 'out'],
          [0.14, {root: {turn: -10, move: [-8, -20]}, head: -28, jaw: 30, back: 20, tail: 40, ...legs(-30, -20, 16, 22)}, 'in'],
          [0.32, plus(flop, {body: {move: [0, 4], size: [1.04, 0.86]}, back: {turn: -8, size: [1.05, 0.85]}}), 'out'],
          [
            0.42,
            plus(flop, {
              body: {move: [0, -7], size: [0.97, 1.08]},
              head: -10,
              jaw: 10,
              back: {turn: 10, size: [0.98, 1.1]},
              tail: 20
            }),
            'in'
          ],
          [0.52, flop, 'both'],
          [0.75, plus(flop, {head: 3, back: -6})],
          [1, plus(flop, {head: 3, back: -6})]
        ]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.32, 'shut']
        ],
        events: [[0.6, 'dissolve']]
      }
    ),
    // one bite
    attack_a: strands(
      0.45,
      [
        [
          [0, still, 'out'],
          [
            0.1,
            {
              root: {move: [-8, 0]},
              body: {turn: -3, move: [-2, 3]},
              ...legs(10, 10, 8, 8),
              head: {turn: -20, move: [-8, -2]},
              jaw: 42,
              back: -6,
              tail: 20
            },
            'in'
          ],
          [
            0.18,
            {
              root: {move: [20, 0]},
              body: 3,
              ...legs(-14, -10, 22, 22),
              head: {turn: 10, move: [10, 4]},
              jaw: -8,
              back: 12,
              tail: -26
            },
            'out'
          ],
          [
            0.27,
            {
              root: {move: [20, 0]},
              body: 3,
              ...legs(-14, -10, 22, 22),
              head: {turn: 3, move: [8, 2]},
              jaw: 2,
              back: -8,
              tail: 10
            },
            'both'
          ],
          [0.45, still]
        ]
      ],
      {eyes: [[0], [0.18, 'shut'], [0.3]]}
    ),
    // runs, rears up, and comes down with everything it carries
    attack_b: strands(
      1,
      [
        [
          [0, {body: {move: [-4, 6]}, head: 10, ...legs(12, 12, 12, 12)}, 'in'],
          [0.06, gallop(1), 'both'],
          [0.16, gallop(-1), 'both'],
          [0.26, gallop(1), 'both'],
          [0.36, gallop(-1), 'both'],
          [0.46, gallop(1), 'both'],
          [0.55, gallop(-1), 'out'],
          [0.65, rear, 'in'],
          [0.72, slam, 'out'],
          [
            0.8,
            plus(slam, {root: {move: [0, -6]}, body: {size: [0.95, 1.13]}, back: {turn: 22, size: [0.96, 1.2]}, jaw: 16}),
            'in'
          ],
          [0.87, {root: {move: [10, 0]}, body: {move: [0, 4]}, head: 8, back: -8, tail: 10}, 'both'],
          [1, still]
        ]
      ],
      {eyes: [[0], [0.72, 'shut'], [0.84]]}
    )
  };
}
