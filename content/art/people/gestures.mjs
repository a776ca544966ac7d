// Movements that several companions share. They get the tools of people.mjs.
export const still = {};
// a bow: drawn to the cheek, let go when the skill says so
export const bow = {
  cast_a: ({M, H, K, lunge}) => {
    const aim = {...K(66, -92), aimB: 0};
    return M(
        .7,
        [
          [
            [0, still], [.13, {lean: -2, x: -3, y: 1, ...aim, ...H(44, -90)}],
            [.3, {lean: -7, look: -1, x: -6, y: 2, ...aim, ...H(14, -92), 'held.x': -27}],
            [.345, {lean: -7, look: -1, x: -6, y: 2, ...aim, ...H(14, -92), 'held.x': -27}, 'line'],
            [.38, {lean: -9, look: -2, x: -8, ...K(66, -94), aimB: -8, ...H(-12, -88)}],
            [.48, {lean: -6, look: -1, x: -5, ...K(64, -92), aimB: -4, ...H(-10, -84)}], [.7, still]
          ],
          lunge(.06, .16, .5, .64, 12)
        ],
        {
          show: {
            'weapon-back': [[0, 'weapon-back'], [.15, 'bow-half'], [.22, 'bow-drawn'], [.35, 'weapon-back']],
            held: [[0, null], [.1, 'held'], [.35, null]]
          }
        });
  },
  // three volleys to the clouds
  cast_long: ({M, H, K}) => {
    const up = {...K(56, -112), aimB: -52},
          shot = t => [
              [t - .14, {lean: -9, look: -14, y: 2, ...up, ...H(34, -98)}],
              [t - .03, {lean: -13, look: -17, y: 3, ...up, ...H(22, -84), 'held.x': -27}],
              [t, {lean: -13, look: -17, y: 3, ...up, ...H(22, -84), 'held.x': -27}, 'line'],
              [t + .04, {lean: -15, look: -18, ...up, aimB: -60, ...H(2, -82)}]],
          on = [.4, .7, 1];
    return M(
        1.4,
        [
          [[0, still], ...on.flatMap(shot), [1.4, still]],
          [[0, still], [.24, {bx: -8, ba: 8}], [1.14, {bx: -8, ba: 8}], [1.24, {bx: -4, by: -4}], [1.4, still]]
        ],
        {
          show: {
            'weapon-back': [[0, 'weapon-back'], ...on.flatMap(t => [[t - .12, 'bow-half'], [t - .07, 'bow-drawn'], [t, 'weapon-back']])],
            held: [[0, null], ...on.flatMap(t => [[t - .16, 'held'], [t, null]])]
          }
        });
  },
  at_swing_a: ({A}) => A.at_swing_a()
};
