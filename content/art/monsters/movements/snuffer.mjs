import {light, strands, plus, squash, sum, trail} from '../kit.mjs';

export const bones = {
  center: ['body', 6, -150],
  fire_point: ['body', 150, -150],
  stun_effect: ['head', 8, -410]
};

const sq = squash('robe', {collar: 228, head: 238, 'arm-front': 216, 'arm-back': 216, weapon: -216}, .6);
export function movements() {
  const A = 'arm-back', B = 'arm-front', H = 'hand-front', W = 'weapon', K = 'skirt', still = {},
        staff = (arm, lean = 0) => ({[B]: arm, [H]: lean - arm});  // the staff stays upright when the arm moves
  // leaning bodies leave their hem on the ground
  const act = (length, raw, more) => {
    const keys =
        raw.map(([t, p, e]) => [t, sum(p, 'body') ? plus(p, {[K]: -0.7 * sum(p, 'body'), 'robe-back': -0.7 * sum(p, 'body')}) : p, e]);
    return strands(length, [keys, trail(keys, 'bell', p => -0.9 * sum(p, 'root', 'body', B, H, W), 0.06), flicker(length)], more);
  };
  const flicker = light('flame', 0.18, [[1.04, 0.9], [0.94, 1.08], [1, 0.95], [0.97, 1.05]]);
  const glide = (k, up) => plus(sq(up ? 1.02 : 0.98), {
    root: {move: [0, up ? -8 : 0]},
    body: {turn: 6 + 2 * k, move: [4, 0]},
    head: -3 * k,
    helmet: 2 * k,
    ...staff(6 + 10 * k, -6 - 4 * k),
    [A]: -10 - 12 * k,
    'hand-back': 8,
    [K]: {turn: 5 + (up ? 4 : -2), size: [1.03, up ? 1.03 : 0.98]},
    'robe-back': 6 + 3 * k
  });
  const heap = {...sq(0.56), robe: {size: [1.2, 0.56]}, body: {turn: 0, move: [0, 0]}};
  const down = plus(heap, {
    head: {turn: 12, move: [10, 2]},
    helmet: {turn: -24, move: [-16, -2]},
    [B]: {turn: 30, move: [-14, 0]},
    [H]: {turn: -20},
    [W]: {turn: -82, move: [0, 95]},
    [A]: {turn: -34, move: [14, 4]},
    'hand-back': 40,
    [K]: {size: [1.04, 1]}
  });
  const gone = {
    robe: {size: [1.12, 0.13]},
    collar: {move: [0, 196]},
    head: {move: [0, 196]},
    [B]: {turn: 58, move: [-12, 196]},
    [H]: -30,
    [W]: -116,
    [A]: {turn: -44, move: [12, 196]},
    'hand-back': 30
  };
  const back =
      plus(sq(1.03), {body: {turn: -7, move: [-10, 0]}, head: -6, helmet: {turn: -8, move: [-4, -16]}, ...staff(18, 6), [A]: -30, [K]: -8});
  return {
    idle: act(
      3.2,
      [
        [0, still, 'both'],
        [0.8, plus(sq(0.975), {head: 1, helmet: 2, ...staff(3, 1), [A]: 4, [K]: 2}), 'both'],
        [1.6, plus(sq(1.005), {[K]: -1}), 'both'],
        [2.4, plus(sq(0.97), {body: 2, head: 5, helmet: {turn: 3, move: [2, 4]}, ...staff(4, 1), [A]: 6, [K]: 3}), 'both'],
        [2.62, plus(sq(1.01), {body: -1, head: -3, helmet: {turn: -2, move: [0, -8]}, [A]: -8}), 'both'],
        [3.2, still]
      ],
      {eyes: [[0], [1.3, 'shut'], [1.4], [2.1, 'shut'], [2.55]]}
    ),
    run: act(0.9, [
      [0, glide(1, 0), 'both'],
      [0.225, glide(0, 1), 'both'],
      [0.45, glide(-1, 0), 'both'],
      [0.675, glide(0, 1), 'both'],
      [0.9, glide(1, 0)]
    ]),
    hit: act(
      0.4,
      [
        [0, plus(still, {body: -3, helmet: {move: [0, -8]}}), 'out'],
        [0.05, back, 'out'],
        [0.18, plus(sq(0.98), {head: 2, helmet: {turn: 3, move: [0, 2]}, [K]: 4}), 'both'],
        [0.4, still]
      ],
      {eyes: [[0, 'hurt'], [0.16]]}
    ),
    // nobody in there: the robe sinks in, the hat closes over it
    die: act(
      1.6,
      [
        [0, back, 'out'],
        [0.15, plus(back, sq(1.06), {[A]: -50, helmet: {move: [0, -20]}}), 'both'],
        [0.4, plus(sq(0.9), {body: 6, head: 10, helmet: {turn: -6}, ...staff(-4, 4), [A]: 10, [K]: 8}), 'both'],
        [0.6, plus(sq(1), {body: -4, head: -8, helmet: {turn: 8, move: [0, -10]}, ...staff(10, -6), [A]: -20, [K]: -6}), 'in'],
        [0.92, {...gone, helmet: {turn: -10, move: [0, -46]}}, 'in'],
        [1.02, {...gone, helmet: {turn: 5, move: [2, 26]}}, 'out'],
        [1.09, {...gone, helmet: {turn: 1, move: [2, 12]}}, 'in'],
        [1.16, {...gone, helmet: {turn: 5, move: [2, 26]}}],
        [1.6, {...gone, helmet: {turn: 5, move: [2, 26]}}]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.4, 'dizzy'],
          [0.6, 'shut'],
          [0.9, 'none']
        ],
        show: {
          flame: [
            [0, 'flame'],
            [0.66, null]
          ]
        },
        events: [[1.15, 'dissolve']]
      }
    ),
    // a sleeve as wide as a sail
    attack_a: act(
      0.8,
      [
        [0, still, 'out'],
        [
          0.22,
          plus(sq(0.95), {
            body: {turn: -12, move: [-18, 0]},
            head: -4,
            ...staff(20, 4),
            [A]: {turn: -112, move: [-10, -8], size: [1.05, 1.12]},
            'hand-back': -16,
            [K]: -8
          }),
          'both'
        ],
        [
          0.32,
          plus(sq(1.03), {
            root: {move: [6, -8]},
            body: {turn: -14, move: [-18, 0]},
            head: -6,
            helmet: -3,
            ...staff(24, 4),
            [A]: {turn: -138, move: [-14, -10], size: [1.05, 1.15]},
            'hand-back': -26,
            [K]: -10
          }),
          'in'
        ],
        [
          0.42,
          plus(sq(0.93), {
            root: {move: [50, 0]},
            body: {turn: 13, move: [6, 0]},
            head: 4,
            helmet: {turn: 6, move: [4, 2]},
            ...staff(-16, -10),
            [A]: {turn: -38, move: [6, 6], size: [1.2, 1.42]},
            'hand-back': 10,
            [K]: 10,
            'robe-back': 8
          }),
          'out'
        ],
        [
          0.54,
          plus(sq(0.97), {
            root: {move: [54, 0]},
            body: {turn: 12, move: [6, 0]},
            helmet: {turn: -4, move: [0, -10]},
            ...staff(-12, -6),
            [A]: {turn: 22, move: [0, 4], size: [1.1, 1.16]},
            'hand-back': 34,
            [K]: -8,
            'robe-back': -4
          }),
          'both'
        ],
        [0.8, still]
      ],
      {
        order: [
          [0, null],
          [0.1, [A, 'hand-back']],
          [0.7, null]
        ]
      }
    ),
    // up, and then all of it down at once
    attack_b: act(
      0.8,
      [
        [0, still, 'out'],
        [
          0.18,
          plus(sq(0.85), {body: -4, helmet: {turn: -2, move: [0, 4]}, ...staff(-10, 0), [A]: 20, [K]: {size: [1.04, 1]}}),
          'out'
        ],
        [
          0.34,
          plus(sq(1.09), {
            root: {move: [10, -78]},
            body: -6,
            head: -6,
            helmet: {turn: -4, move: [0, -6]},
            ...staff(74, 12),
            [A]: -92,
            'hand-back': -20,
            [K]: {turn: 0, size: [0.92, 1.08]},
            'robe-back': {size: [0.94, 1.06]}
          }),
          'in'
        ],
        [
          0.42,
          plus(sq(0.8), {
            root: {move: [16, 0]},
            body: 5,
            head: 6,
            helmet: {turn: 4, move: [4, 12]},
            ...staff(4, 6),
            [A]: -14,
            'hand-back': 20,
            [K]: {size: [1.1, 1]}
          }),
          'out'
        ],
        [
          0.5,
          plus(sq(1.02), {
            root: {move: [16, 0]},
            body: 3,
            helmet: {turn: -3, move: [0, -36]},
            ...staff(6, 5),
            [A]: -40,
            [K]: {size: [1, 1]}
          }),
          'in'
        ],
        [
          0.58,
          plus(sq(0.95), {root: {move: [14, 0]}, body: 3, helmet: {turn: 3, move: [0, 4]}, ...staff(2, 3), [A]: -6}),
          'both'
        ],
        [0.8, still]
      ],
      {eyes: [[0], [0.42, 'shut'], [0.56]]}
    ),
    // gathers it behind the robe, then throws it
    cast_a: act(0.7, [
      [0, still, 'out'],
      [
        0.18,
        plus(sq(0.95), {body: {turn: -8, move: [-12, 0]}, head: 4, ...staff(-8, -4), [A]: 56, 'hand-back': 30, [K]: -6}),
        'both'
      ],
      [
        0.27,
        plus(sq(0.97), {body: {turn: -10, move: [-12, 0]}, head: 2, ...staff(-6, -4), [A]: 50, 'hand-back': 30, [K]: -8}),
        'in'
      ],
      [
        0.35,
        plus(sq(1.03), {
          root: {move: [22, 0]},
          body: {turn: 9, move: [6, 0]},
          head: -6,
          helmet: {turn: -4, move: [0, -6]},
          ...staff(30, 10),
          [A]: {turn: -58, move: [14, -4]},
          'hand-back': -30,
          [K]: 8,
          'robe-back': 6
        }),
        'out'
      ],
      [
        0.48,
        plus(sq(1), {
          root: {move: [22, 0]},
          body: {turn: 8, move: [6, 0]},
          head: -4,
          ...staff(26, 8),
          [A]: {turn: -50, move: [12, -4]},
          'hand-back': -20,
          [K]: -4
        }),
        'both'
      ],
      [0.7, still]
    ]),
    // breathes in, holds everything still, and lets go
    cast_b: act(1.4, [
      [0, still, 'out'],
      [
        0.3,
        plus(sq(1.08), {
          body: {turn: -10, move: [-14, 0]},
          head: -10,
          helmet: {turn: -6, move: [0, -4]},
          ...staff(46, 4),
          [A]: -34,
          'hand-back': -20,
          [K]: {turn: -8, size: [0.94, 1]}
        }),
        'in'
      ],
      [
        0.4,
        plus(sq(0.93), {
          root: {move: [18, 0]},
          body: {turn: 12, move: [8, 0]},
          head: 4,
          helmet: {turn: 4, move: [2, 0]},
          ...staff(34, -4),
          [A]: {turn: -56, move: [12, -4]},
          'hand-back': -24,
          [K]: {turn: 8, size: [1.05, 1]},
          'robe-back': 8
        }),
        'both'
      ],
      ...[0.5, 0.6, 0.7, 0.8].map((t, i) => [
        t,
        plus(sq(i % 2 ? 0.94 : 0.97), {
          root: {move: [18, 0]},
          body: {turn: i % 2 ? 11 : 13, move: [8, 0]},
          head: i % 2 ? 2 : 5,
          helmet: i % 2 ? 2 : 5,
          ...staff(36, -4),
          [A]: {turn: -56 - (i % 2 ? 6 : 0), move: [12, -4]},
          'hand-back': i % 2 ? -10 : -30,
          [K]: {turn: i % 2 ? 2 : 9, size: [1.04, 1]},
          'robe-back': i % 2 ? 3 : 8
        }),
        'both'
      ]),
      [
        0.94,
        plus(sq(1.07), {
          root: {move: [10, -16]},
          body: -6,
          head: -8,
          helmet: {turn: -4, move: [0, -8]},
          ...staff(66, 8),
          [A]: -96,
          'hand-back': -20,
          [K]: -6
        }),
        'in'
      ],
      [
        1.05,
        plus(sq(0.84), {
          root: {move: [14, 0]},
          body: 7,
          head: 6,
          helmet: {turn: 5, move: [4, 10]},
          ...staff(2, 4),
          [A]: -6,
          'hand-back': 20,
          [K]: {turn: 6, size: [1.08, 1]}
        }),
        'out'
      ],
      [
        1.15,
        plus(sq(1.01), {root: {move: [12, 0]}, body: 3, helmet: {turn: -2, move: [0, -20]}, ...staff(4, 3), [A]: -20}),
        'both'
      ],
      [1.4, still]
    ]),
    down_a: act(
      1,
      [
        [0, back, 'out'],
        [0.14, plus(back, sq(1.04), {body: {turn: -5, move: [-8, 0]}, [A]: -50}), 'both'],
        [0.34, plus(sq(0.96), {body: 10, head: 12, helmet: {turn: -8, move: [0, -4]}, ...staff(-10, 8), [A]: 20, [K]: 10}), 'in'],
        [0.55, plus(down, {robe: {size: [1.04, 0.86]}, head: {move: [0, 14]}}), 'out'],
        [0.66, plus(down, {robe: {size: [0.97, 1.1]}, head: {move: [0, -10]}, helmet: {turn: 8, move: [0, -24]}, [W]: 6}), 'in'],
        [0.76, down, 'both'],
        [1, plus(down, {head: {turn: 3, move: [2, 3]}})]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.34, 'dizzy']
        ],
        events: [[0.55, 'groggy']]
      }
    ),
    down_b: act(
      0.9,
      [
        [0, plus(down, {head: {turn: 3, move: [2, 3]}}), 'both'],
        [0.14, plus(down, {head: -14, helmet: 8}), 'both'],
        [0.26, plus(down, {head: 8, helmet: -6}), 'in'],
        [
          0.5,
          plus(sq(1.07), {
            root: {move: [0, -14]},
            body: -4,
            head: -6,
            helmet: {turn: 4, move: [0, -18]},
            ...staff(30, 4),
            [A]: -60,
            [K]: {size: [0.95, 1.04]}
          }),
          'in'
        ],
        [0.62, plus(sq(0.92), {helmet: {turn: 2, move: [0, 6]}, ...staff(2, 2), [K]: {size: [1.05, 1]}}), 'both'],
        [0.9, still]
      ],
      {eyes: [[0, 'dizzy'], [0.2, 'shut'], [0.44]]}
    )
  };
}
