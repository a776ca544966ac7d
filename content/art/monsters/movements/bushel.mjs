import {light, strands, plus, squash, sum, trail} from '../kit.mjs';

export const bones = {
  center: ['body', 10, -170],
  fire_point: ['body', 210, -140],
  stun_effect: ['head', 10, -500]
};

const sq = squash('basket', {lid: 360, head: 262, 'arm-front': 214, 'arm-back': 214}, .6);
export function movements() {
  const A = 'arm-back', B = 'arm-front', still = {}, open = (a, up = 0) => ({lid: {turn: -a, move: [0, -up]}}),
        peek = y => ({head: {move: [0, -y]}});
  const flicker = light('lights', 0.2, [[1.03, 0.9], [0.95, 1.08], [1, 0.95], [0.98, 1.05]]);
  // it tips over its rim, never through the ground
  const act = (length, raw, {own, and = [], ...more} = {}) => {
    const keys = raw.map(
        ([t, p, e]) =>
            [t, sum(p, 'body') ? plus(p, {body: {move: [0, -Math.round(Math.abs(Math.sin((sum(p, 'body') * Math.PI) / 180)) * 200)]}}) : p,
             e]);
    return strands(
        length,
        [keys, trail(keys, 'loot', p => -0.9 * sum(p, 'root', 'body', B, 'hand-front'), 0.07), ...(own ? [] : [flicker(length)]), ...and],
        more);
  };
  const back = plus(sq(1.03), {body: {turn: -5, move: [-14, 0]}, ...open(16, 14), [A]: -34, [B]: 30});
  const down = plus(sq(0.8), {
    body: {turn: -3, move: [0, 0]},
    lid: {turn: -38, move: [-26, 10]},
    head: {turn: 6, move: [8, 4]},
    [A]: {turn: 14, move: [6, 30]},
    [B]: {turn: -14, move: [-6, 26]},
    leak: {size: [1.08, 1.3]}
  });
  const burst = {
    'half-back': {turn: -86, move: [-20, 4]},
    'half-front': {turn: 86, move: [20, 4]},
    'hoop-low': {move: [0, 10], size: [1.14, 0.7]},
    'hoop-top': {move: [0, 268], size: [1.3, 0.6]},
    [A]: {turn: -58, move: [30, 190]},
    [B]: {turn: 62, move: [-30, 190]}
  };
  return {
    idle: act(
      3.2,
      [
        [0, still, 'both'],
        [0.8, plus(sq(0.98), {...open(-1), [A]: 4, [B]: -4}), 'both'],
        [1.6, plus(sq(1), {[A]: -2}), 'both'],
        [2.2, plus(sq(1.01), open(13, 4), peek(12), {[A]: -8, [B]: 6}), 'both'],
        [2.5, plus(sq(1.012), open(15, 5), peek(14), {[A]: -9, [B]: 7}), 'in'],
        [2.62, plus(sq(0.955), open(-1), peek(-6), {[A]: 8, [B]: -8}), 'out'],
        [2.8, plus(sq(1.01), open(3)), 'both'],
        [3.2, still]
      ],
      {
        eyes: [[0], [1.1, 'shut'], [1.2], [2.62, 'shut'], [2.8]],
        and: [
          [
            [0, {leak: {size: [1, 1]}}, 'both'],
            [1.6, {leak: {size: [1.05, 1.25]}}, 'both'],
            [3.2, {leak: {size: [1, 1]}}]
          ]
        ]
      }
    ),
    hit: act(
      0.4,
      [
        [0, plus(still, {body: -2}, open(8, 6)), 'out'],
        [0.05, back, 'out'],
        [0.16, plus(sq(0.97), open(-1)), 'both'],
        [0.24, plus(sq(1), open(5)), 'both'],
        [0.4, still]
      ],
      {eyes: [[0, 'hurt'], [0.16]]}
    ),
    // dust out of the lid, then a hand after it, then the lid again
    attack_a: act(
      0.8,
      [
        [0, still, 'out'],
        [
          0.2,
          plus(sq(0.93), open(-1), peek(-8), {
            body: {turn: -6, move: [-14, 0]},
            [A]: {turn: -96, move: [0, -10]},
            'hand-back': -20,
            [B]: 18
          }),
          'both'
        ],
        [
          0.28,
          plus(sq(0.95), open(4), {
            body: {turn: -8, move: [-14, 0]},
            [A]: {turn: -116, move: [0, -14]},
            'hand-back': -30,
            [B]: 22
          }),
          'in'
        ],
        [
          0.35,
          plus(sq(1.05), open(36, 10), peek(16), {
            body: {turn: 0, move: [6, 0]},
            [A]: {turn: -84, move: [8, -8], size: [1.05, 1.2]},
            'hand-back': -20,
            [B]: 30
          })
        ],
        [
          0.42,
          plus(sq(0.95), open(30, 4), peek(8), {
            body: {turn: 6, move: [24, 0]},
            [A]: {turn: -8, move: [10, 10], size: [1.1, 1.3]},
            'hand-back': 20,
            [B]: 40
          }),
          'out'
        ],
        [
          0.5,
          plus(sq(0.93), open(-1), peek(-8), {
            body: {turn: 5, move: [20, 0]},
            [A]: {turn: 14, move: [4, 6]},
            'hand-back': 26,
            [B]: 10
          }),
          'out'
        ],
        [0.58, plus(sq(1.01), open(8, 3), {body: {turn: 3, move: [12, 0]}, [A]: 4}), 'both'],
        [0.8, still]
      ],
      {eyes: [[0], [0.48, 'shut'], [0.6]]}
    ),
    // up on its toes and down on whatever is lit
    attack_b: act(
      0.8,
      [
        [0, still, 'out'],
        [0.17, plus(sq(0.87), open(-1), peek(-10), {[A]: 16, [B]: -16}), 'out'],
        [
          0.33,
          plus(sq(1.07), open(7, 4), peek(6), {
            root: {move: [14, -84]},
            body: {turn: -5, move: [0, -34]},
            [A]: -84,
            'hand-back': -20,
            [B]: 74,
            'leg-front': 24,
            'leg-back': 14,
            leak: {size: [0.8, 1.6]}
          }),
          'in'
        ],
        [
          0.42,
          plus(sq(0.83), open(-2), peek(-16), {
            root: {move: [20, 0]},
            body: 2,
            [A]: {turn: 6, move: [0, 6]},
            [B]: {turn: -6, move: [0, 6]},
            leak: {size: [1.3, 2.4]}
          }),
          'out'
        ],
        [0.5, plus(sq(1.03), open(24, 26), peek(14), {root: {move: [20, 0]}, [A]: -34, [B]: 30, leak: {size: [1.1, 1.5]}}), 'in'],
        [0.6, plus(sq(0.96), open(-1), {root: {move: [18, 0]}, [A]: 4, [B]: -4}), 'both'],
        [0.8, still]
      ],
      {eyes: [[0], [0.42, 'shut'], [0.52]]}
    ),
    cast_a: act(
      0.7,
      [
        [0, still, 'out'],
        [0.2, plus(sq(0.9), open(-2), peek(-14), {body: -3, [A]: 20, [B]: -20}), 'in'],
        [0.31, plus(sq(1.06), open(46, 16), peek(20), {body: 2, [A]: -70, 'hand-back': -24, [B]: 62}), 'out'],
        [0.42, plus(sq(1.03), open(54, 14), peek(16), {body: 4, [A]: -78, 'hand-back': -24, [B]: 66}), 'in'],
        [0.53, plus(sq(0.93), open(-2), peek(-10), {[A]: 4, [B]: -6}), 'out'],
        [0.6, plus(sq(1.01), open(7, 3)), 'both'],
        [0.7, still]
      ],
      {eyes: [[0], [0.52, 'shut'], [0.62]]}
    ),
    // a long breath through the lid; it claps while it lasts
    cast_b: act(
      1.4,
      [
        [0, still, 'out'],
        [0.3, plus(sq(1.08), open(20, 10), peek(10), {body: {turn: -7, move: [-16, 0]}, [A]: -30, [B]: 30}), 'in'],
        [
          0.4,
          plus(sq(0.96), open(50, 10), peek(12), {body: {turn: 7, move: [16, 0]}, [A]: -74, 'hand-back': -20, [B]: 46}),
          'both'
        ],
        ...[0.49, 0.58, 0.67, 0.76, 0.85].map((t, i) => [
          t,
          plus(sq(i % 2 ? 0.97 : 0.94), i % 2 ? open(52, 10) : open(22, 2), peek(i % 2 ? 14 : 4), {
            body: {turn: i % 2 ? 7 : 5, move: [16, 0]},
            [A]: i % 2 ? -78 : -66,
            'hand-back': i % 2 ? -10 : -28,
            [B]: i % 2 ? 50 : 40
          }),
          'both'
        ]),
        [
          0.95,
          plus(sq(1.08), open(34, 20), peek(20), {
            root: {move: [8, -30]},
            body: -4,
            [A]: -100,
            [B]: 84,
            'leg-front': 16,
            'leg-back': 10
          }),
          'in'
        ],
        [
          1.05,
          plus(sq(0.84), open(-2), peek(-16), {
            root: {move: [12, 0]},
            body: 2,
            [A]: {turn: 4, move: [0, 6]},
            [B]: {turn: -6, move: [0, 6]},
            leak: {size: [1.2, 2]}
          }),
          'out'
        ],
        [1.15, plus(sq(1.02), open(14, 12), {root: {move: [10, 0]}, [A]: -20, [B]: 18}), 'in'],
        [1.24, plus(sq(0.98), open(-1), {root: {move: [6, 0]}}), 'both'],
        [1.4, still]
      ],
      {eyes: [[0], [1.05, 'shut'], [1.16]]}
    ),
    // rocks, rocks back, sits down hard, and the lid stays open
    down_a: act(
      1.1,
      [
        [0, back, 'both'],
        [
          0.18,
          plus(sq(1), {
            body: {turn: -11, move: [-20, 0]},
            ...open(20, 8),
            [A]: -60,
            [B]: 40,
            'leg-front': {turn: -20, move: [0, -20]}
          }),
          'both'
        ],
        [
          0.4,
          plus(sq(1), {body: {turn: 10, move: [20, 0]}, ...open(4), [A]: -20, [B]: 60, 'leg-back': {turn: -10, move: [0, -20]}}),
          'in'
        ],
        [0.56, plus(down, {basket: {size: [1.04, 0.92]}, lid: {turn: 30, move: [0, 14]}}), 'out'],
        [0.68, plus(down, {basket: {size: [0.98, 1.07]}, lid: {turn: -16, move: [0, -30]}, head: {move: [0, -14]}}), 'in'],
        [0.8, down, 'both'],
        [1.1, plus(down, {head: {turn: -4, move: [0, 2]}, lid: 2})]
      ],
      {
        eyes: [
          [0, 'hurt'],
          [0.3, 'dizzy']
        ],
        events: [[0.56, 'groggy']]
      }
    ),
    down_b: act(
      0.9,
      [
        [0, plus(down, {head: {turn: -4, move: [0, 2]}, lid: 2}), 'both'],
        [0.16, plus(down, {head: {turn: 8}, lid: -6}), 'both'],
        [0.3, plus(down, {head: {turn: -10}, lid: 4}), 'in'],
        [0.48, plus(sq(1.06), open(30, 20), peek(10), {body: {move: [0, -20]}, [A]: -60, [B]: 50}), 'in'],
        [0.6, plus(sq(0.9), open(-2), peek(-12), {[A]: 6, [B]: -6}), 'out'],
        [0.7, plus(sq(1.02), open(8, 4)), 'both'],
        [0.9, still]
      ],
      {eyes: [[0, 'dizzy'], [0.3, 'shut'], [0.46]]}
    ),
    // the hoops burst, the lights go home, and the one inside gets the lid
    die: act(
      1.9,
      [
        [0, back, 'out'],
        [0.2, plus(sq(0.9), open(-2), {[A]: 20, [B]: -20}), 'both'],
        [0.34, plus(sq(1.03), open(6, 6), {body: 2}), 'both'],
        [0.46, plus(sq(0.92), open(-1), {body: -2}), 'both'],
        [0.6, plus(sq(1.06), {[A]: -40, [B]: 40, lid: {turn: -20, move: [0, -30]}}), 'in'],
        [0.86, {...burst, head: {move: [0, 250]}, lid: {turn: 14, move: [10, -170]}}, 'in'],
        [1.12, {...burst, head: {move: [0, 250]}, lid: {turn: -6, move: [0, 316]}}, 'out'],
        [1.2, {...burst, head: {move: [0, 254], size: [1.03, 0.94]}, lid: {turn: 3, move: [0, 290]}}, 'in'],
        [1.28, {...burst, head: {move: [0, 252]}, lid: {turn: 0, move: [0, 316]}}],
        [1.9, {...burst, head: {move: [0, 252]}, lid: {turn: 0, move: [0, 316]}}]
      ],
      {
        own: 1,
        eyes: [[0, 'hurt'], [0.62], [1.12, 'shut']],
        and: [
          [
            [0, {lights: {move: [0, 0]}}],
            [0.62, {lights: {move: [0, 0], size: [1.2, 1.2]}}, 'in'],
            [1.5, {lights: {move: [0, -420], size: [0.7, 1.3]}}],
            [1.9, {lights: {move: [0, -620], size: [0.3, 0.6]}}]
          ]
        ],
        show: {
          hole: [
            [0, 'hole'],
            [0.62, null]
          ],
          bars: [
            [0, 'bars'],
            [0.62, null]
          ],
          leak: [
            [0, 'leak'],
            [0.62, null]
          ],
          loot: [
            [0, 'loot'],
            [0.62, null]
          ]
        },
        tint: {
          lights: [
            [0, 'ffffffff'],
            [1.2, 'ffffffff'],
            [1.8, 'ffffff00']
          ]
        },
        events: [[1.3, 'dissolve']]
      }
    )
  };
}
