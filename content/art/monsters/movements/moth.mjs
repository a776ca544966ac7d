import {strands, round} from '../kit.mjs';

export const bones = {
  center: ['body', 6, -92],
  fire_point: ['body', 60, -96],
  stun_effect: ['head', 22, -198]
};

const wings = (front, back, wide = 1, high = 1) =>
    ({'wing-front': {turn: front, size: [wide, high]}, 'wing-back': {turn: back, size: [wide, high]}});
const UP = wings(38, 12, .94, 1), DOWN = wings(-40, -58, 1, .84), flaps = (length, n) => round(length, n, [UP, DOWN]);
export function movements() {
  const still = {}, body = (turn, x, y, more) => ({body: {turn, move: [x, y]}, ...more});
  return {
    idle: strands(
      1.6,
      [
        flaps(1.6, 4),
        round(1.6, 4, [body(0, 0, 5), body(2, 0, -6)]),
        [
          [0, {root: {move: [0, 0]}}, 'both'],
          [0.8, {root: {move: [0, -12]}}, 'both'],
          [1.6, {root: {move: [0, 0]}}]
        ],
        round(1.6, 2, [
          {head: 4, legs: -10},
          {head: -4, legs: 12}
        ])
      ],
      {eyes: [[0], [1.1, 'shut'], [1.2]]}
    ),
    run: strands(0.5, [
      flaps(0.5, 2),
      round(0.5, 2, [body(14, 4, 4), body(17, 4, -7)]),
      round(0.5, 1, [
        {head: -10, legs: 34},
        {head: -14, legs: 24}
      ])
    ]),
    hit: strands(
      0.5,
      [
        [
          [0, {...wings(50, 20), ...body(-18, -8, -4, {head: -16, legs: -40})}, 'out'],
          [0.05, {...wings(64, 26), ...body(-26, -14, -8, {head: -22, legs: -50})}, 'out'],
          [0.15, {...DOWN, ...body(2, -2, 0, {head: 4, legs: 0})}, 'both'],
          [0.4, {...wings(-52, -70, 1, 0.8), ...body(10, 0, 16, {head: 16, legs: 10})}, 'both'],
          [0.5, {...wings(-48, -66, 1, 0.8), ...body(10, 0, 14, {head: 14, legs: 10})}]
        ]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.18, 'dizzy']
        ]
      }
    ),
    // forgets to flap, comes down, sleeps at last
    die: strands(
      1,
      [
        [
          [0, {...wings(64, 26), ...body(-20, -8, -14, {head: -20})}, 'out'],
          [0.14, {...wings(80, 40), ...body(-50, -12, -26, {head: -10})}, 'in'],
          [0.36, {...wings(96, 60, 1, 0.7), ...body(-96, -16, 52, {head: 10, legs: 20})}, 'out'],
          [0.44, {...wings(110, 70, 1, 0.7), ...body(-88, -18, 40, {head: 0, legs: -14})}, 'in'],
          [0.52, {...wings(98, 62, 1, 0.6), ...body(-98, -18, 54, {head: 12, legs: 10})}, 'both'],
          [1, {...wings(102, 66, 1, 0.56), ...body(-98, -18, 54, {head: 14, legs: 0})}]
        ]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.36, 'shut']
        ],
        events: [[0.62, 'dissolve']]
      }
    ),
    // rears up, then claps the dust off both wings
    attack_a: strands(
      0.7,
      [
        [
          [0, UP, 'both'],
          [0.1, DOWN, 'out'],
          [0.26, wings(74, 44, 0.9, 1.08), 'in'],
          [0.35, wings(-112, -136, 1.1, 0.72), 'out'],
          [0.42, wings(-128, -150, 1.05, 0.62), 'both'],
          [0.56, wings(20, 0), 'both'],
          [0.7, UP]
        ],
        [
          [0, body(0, 0, 5, {head: 4, legs: -10}), 'out'],
          [0.24, body(-26, -16, -16, {head: -10, legs: 30}), 'in'],
          [0.35, body(20, 20, 4, {head: -6, legs: -40}), 'out'],
          [0.44, body(24, 16, 8, {head: -10, legs: -50}), 'both'],
          [0.7, body(0, 0, 5, {head: 4, legs: -10})]
        ]
      ],
      {eyes: [[0], [0.32, 'shut'], [0.46]]}
    ),
    // head first
    attack_b: strands(
      0.8,
      [
        [
          [0, UP, 'both'],
          [0.12, DOWN, 'both'],
          [0.3, wings(70, 40, 0.9, 1.05), 'in'],
          [0.42, wings(26, -4, 1.1, 0.5), 'out'],
          [0.5, wings(-50, -70), 'both'],
          [0.62, UP, 'both'],
          [0.71, DOWN, 'both'],
          [0.8, UP]
        ],
        [
          [0, body(0, 0, 5, {head: 4, legs: -10}), 'out'],
          [0.3, body(-34, -30, -34, {head: -14, legs: 30}), 'in'],
          [0.42, body(40, 56, 26, {head: -26, legs: 60}), 'out'],
          [0.52, body(-16, 28, -12, {head: 18, legs: -30}), 'both'],
          [0.8, body(0, 0, 5, {head: 4, legs: -10})]
        ]
      ],
      {eyes: [[0], [0.4, 'hurt'], [0.56]]}
    )
  };
}
