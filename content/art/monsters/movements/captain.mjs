import {CAPTAINS} from '../captain.mjs';
import {strands, plus, squash, sum, trail} from '../kit.mjs';

export const bones = {
  head: ['body', 6, -112],
  center: ['body', 4, -76],
  fire_point: ['arm-tool', 124, -96],
  stun_effect: ['body', 0, -262]
};

const sq = squash('belly', {hat: 112, 'arm-front': 50, 'arm-tool': 50});
export function movements(n) {
  const {loose, shivers} = CAPTAINS[n], A = 'arm-tool', B = 'arm-front', low = n === 6 || n === 7 ? 22 : 0, still = {},
                legs = (x, y) => ({'leg-front': x, 'leg-back': y});
  // what hangs loose stays plumb and comes a moment late; scissors open on the way up and close on the way down
  const slack = p => loose.snaps ? sum(p, A) < -60 ? 34 :
          sum(p, A) > 10                           ? -6 :
                                                     0 :
      loose.on === 'tool'        ? -sum(p, 'root', 'body', A, 'tool') :
      loose.on === 'hat'         ? -0.9 * sum(p, 'hat', 'body') :
                                   -1.5 * sum(p, 'body');
  const act = (length, keys, {and = [], ...more} = {}) =>
      strands(length, [keys, ...and, ...(loose ? [trail(keys, 'loose', slack, loose.snaps ? 0 : 0.05)] : [])], more);
  const back = plus(sq(1.08), {body: -13, hat: {turn: -12, move: [-8, -20]}, [A]: -36, [B]: 46}),
        dazed = plus(sq(0.94), {body: 6, hat: {turn: 16, move: [10, -9]}, [A]: 22, [B]: -12});
  const march = k => plus(sq(0.97), {
    body: {turn: 3 + 5 * k, move: [2, -8]},
    hat: -5 * k,
    [A]: -8 - 6 * k,
    tool: -8,
    [B]: 40 * k,
    ...(k > 0 ? {'leg-front': {turn: -32, move: [16, -12]}, 'leg-back': {turn: 20, move: [-12, 0]}} :
                {'leg-front': {turn: 20, move: [-12, 0]}, 'leg-back': {turn: -32, move: [16, -12]}})
  }),
        pass = k => plus(sq(1.03), {
          body: {turn: 3, move: [2, -20]},
          hat: {turn: 2 * k, move: [0, -6]},
          [A]: -10,
          tool: -8,
          [B]: 0,
          'leg-front': {move: [0, k > 0 ? 0 : -14], turn: k > 0 ? 0 : 12},
          'leg-back': {move: [0, k > 0 ? -14 : 0], turn: k > 0 ? 12 : 0}
        });
  const lying =
      {root: {turn: -88, move: [-30, -68]}, ...legs(-16, 8), [A]: {turn: -104, move: [10, 0]}, tool: -72, [B]: {turn: 96, move: [16, 0]}};
  return {
    idle: act(
      2.8,
      [
        [0, still, 'both'],
        [0.6, sq(0.97), 'both'],
        [1.2, still, 'both'],
        [1.6, plus(sq(0.95), {body: 4, hat: {turn: 9, move: [4, 6]}, [A]: 6, [B]: -6}), 'both'],
        [1.95, plus(sq(0.95), {body: 4, hat: {turn: 10, move: [4, 7]}, [A]: 6, [B]: {turn: 96, move: [4, -14]}}), 'out'],
        [2.1, plus(sq(1.04), {body: -4, hat: {turn: -6, move: [-2, -8]}, [A]: -14, [B]: {turn: 116, move: [4, -22]}}), 'both'],
        [2.8, still]
      ],
      {
        eyes: [[0], [1.5, 'shut'], [2.04]],
        ...(shivers ? {and: [Array.from({length: 29}, (_, i) => [i / 10, {root: {move: [i % 2 ? 2.4 : 0, 0]}}])]} : {})
      }
    ),
    run: act(0.64, [
      [0, march(1), 'out'],
      [0.16, pass(1), 'in'],
      [0.32, march(-1), 'out'],
      [0.48, pass(-1), 'in'],
      [0.64, march(1)]
    ]),
    hit: act(
      0.5,
      [
        [0, plus(back, {body: 5}), 'out'],
        [0.05, back, 'out'],
        [0.15, plus(sq(0.98), {hat: {turn: -3, move: [0, -4]}}), 'both'],
        [0.4, dazed, 'both'],
        [0.5, dazed]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.18, 'dizzy']
        ]
      }
    ),
    // falls over like a plank; the hat lands where he needs it for a nap
    die: act(
      1.15,
      [
        [0, back, 'out'],
        [0.12, plus(back, {root: {turn: -6, move: [-8, -14]}}), 'in'],
        [0.38, plus(lying, {belly: {size: [1.06, 0.94]}}), 'out'],
        [0.47, plus(lying, {root: {turn: 7, move: [0, -6]}, [A]: -30, [B]: -20, belly: {size: [0.97, 1.03]}}), 'in'],
        [0.55, lying],
        [1.15, lying]
      ].map(([t, p, e]) => [t, (({hat, ...q}) => q)(p), e]),
      {
        and: [
          [
            [0, {hat: back.hat}, 'out'],
            [0.25, {hat: {turn: 20, move: [60, -60]}}, 'out'],
            [0.42, {hat: {turn: 60, move: [150, 0]}}, 'in'],
            [0.62, {hat: {turn: 92, move: [66, 18]}}, 'out'],
            [0.69, {hat: {turn: 84, move: [76, 18]}}, 'in'],
            [0.75, {hat: {turn: 92, move: [66, 18]}}],
            [1.15, {hat: {turn: 92, move: [66, 18]}}]
          ]
        ],
        eyes: [
          [0, 'hurt'],
          [0.38, 'shut']
        ],
        events: [[0.78, 'dissolve']]
      }
    ),
    // a short jab
    attack_a: act(0.45, [
      [0, still, 'out'],
      [
        0.09,
        plus(sq(0.92), {
          body: {turn: -10, move: [-8, 0]},
          hat: -6,
          [A]: {turn: 36, move: [-24, 0]},
          tool: 20,
          [B]: 24,
          ...legs(-4, 10)
        }),
        'in'
      ],
      [
        0.17,
        plus(sq(1.05), {
          root: {move: [22, 0]},
          body: 14,
          hat: {turn: 8, move: [4, 0]},
          [A]: {turn: -24, move: [14, 0]},
          tool: 88 - 2 * low,
          [B]: 60,
          ...legs(-30, 24)
        }),
        'out'
      ],
      [
        0.26,
        plus(sq(0.97), {
          root: {move: [22, 0]},
          body: 13,
          hat: {turn: -4, move: [0, -6]},
          [A]: {turn: -14, move: [10, 0]},
          tool: 84 - 2 * low,
          [B]: 50,
          ...legs(-26, 22)
        }),
        'both'
      ],
      [0.45, still]
    ]),
    // everything he has, over the head and down
    attack_b: act(
      0.8,
      [
        [0, still, 'out'],
        [0.2, plus(sq(0.86), {body: {turn: -12, move: [-10, 0]}, hat: -5, [A]: -96, tool: 30, [B]: -16, ...legs(-6, 6)}), 'both'],
        [
          0.33,
          plus(sq(1.1), {
            root: {move: [10, -38]},
            body: -20,
            hat: {turn: -7, move: [0, -8]},
            [A]: -124,
            tool: 42,
            [B]: 76,
            ...legs(-24, 20)
          }),
          'in'
        ],
        [
          0.42,
          plus(sq(0.8), {
            root: {move: [34, 0]},
            body: 20,
            hat: {turn: 10, move: [6, 2]},
            [A]: 8 - low,
            tool: 62 - low,
            [B]: 70,
            ...legs(-22, 20)
          }),
          'out'
        ],
        [
          0.5,
          plus(sq(1.02), {
            root: {move: [34, 0]},
            body: 16,
            hat: {turn: -6, move: [0, -22]},
            [A]: 6 - low,
            tool: 54 - low,
            [B]: 40,
            ...legs(-18, 16)
          }),
          'in'
        ],
        [
          0.58,
          plus(sq(0.95), {root: {move: [32, 0]}, body: 14, hat: 4, [A]: 8 - low, tool: 58 - low, [B]: 24, ...legs(-16, 14)}),
          'both'
        ],
        [0.8, still]
      ],
      {eyes: [[0], [0.42, 'shut'], [0.62]]}
    )
  };
}
