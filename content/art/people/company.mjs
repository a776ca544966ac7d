// People who are looked at or listened to: a calm moment, talking, laughing.
import {movement, tidy} from './motion.mjs';

// What one does in his picture stands in pictures.mjs; k: how much larger the drawings are
export function company(f, {look: turned = 0, eyes, mouth, moves = [], tint, wind = 60} = {}, k = 1) {
  const M = (...a) => {
    const m = tidy(movement(f, ...a), f);
    if (k !== 1)
      for (const keys of Object.values(m.move ?? {}))
        for (const q of keys) {
          q[1] = Math.round(q[1] * k * 10) / 10;
          q[2] = Math.round(q[2] * k * 10) / 10;
        }
    return m;
  };
  const near = (a, at) => a ?
      [[0, a], [at, 'eyes'], [at + 1, a]] :
      [[0, 'eyes'], [1.5, 'eyes-shut'], [1.59, 'eyes'], [3.9, 'eyes-shut'], [3.99, 'eyes'], [4.12, 'eyes-shut'], [4.2, 'eyes']],
        words = (...t) => t.map(
            (v, i) =>
                [v,
                 i % 2     ? 'mouth' :
                     i % 4 ? 'mouth-open' :
                             'mouth-o']),
        L = turned;
  const calm = [
    [
      [0, {look: L}], [1.2, {y: 1.7, look: L + 1.4, lean: .5}], [2.4, {look: L}], [3.6, {y: 1.7, look: L - 1.2, lean: -.4}],
      [4.8, {look: L}]
    ],
    [
      [0, {}], [1.3, {'torso.sx': 1.012, 'torso.sy': .992, F: [1.6], B: [-1.4]}], [2.5, {}],
      [3.7, {'torso.sx': 1.012, 'torso.sy': .992, F: [1.2], B: [-1.2]}], [4.8, {}]
    ]
  ];
  const gesture = [
    [0, {look: L}], [.3, {look: L + 4, lean: 1.4, y: 1, B: [-9], b: [-8]}], [.7, {look: L - 2, lean: .4, B: [-3], b: [-3]}],
    [1.1, {look: L + 3, lean: 1.6, y: 1, F: [-5], B: [-7], b: [-7]}], [1.6, {look: L - 3, F: [-2]}],
    [2, {look: L + 2, y: 1, lean: .8, B: [-4]}], [2.4, {look: L}]
  ];
  return {
    main:
        M(4.8, [...calm, ...moves],
          {loop: true, wind, tint, show: {eyes: near(eyes, 3), mouth: mouth ? [[0, mouth], [3, 'mouth'], [4, mouth]] : undefined}}),
    talk: M(2.4, gesture, {
      loop: true,
      wind,
      show: {
        eyes: [[0, 'eyes'], [.9, 'eyes-shut'], [.98, 'eyes']],
        mouth: [[0, 'mouth'], ...words(.1, .2, .28, .4, .5, .58, .68, .86, 1, 1.1, 1.18, 1.3, 1.4, 1.52, 1.7, 1.8, 1.88, 2)]
      }
    }),
    laugh:
        M(1.2,
          [
            [0, {look: L - 6, lean: -3}],
            ...[0, .3, .6, .9].flatMap(
                t => [
                    [t + .08, {look: L - 9, lean: -4, y: -2, F: [4], B: [-4]}], [t + .2, {look: L - 5, lean: -2, y: 3, F: [-2], B: [2]}]]),
            [1.2, {look: L - 6, lean: -3}]
          ],
          {loop: true, wind, show: {eyes: [[0, 'eyes-happy']], mouth: [[0, 'mouth-wide'], [.5, 'mouth-open'], [.66, 'mouth-wide']]}}),
  };
}
