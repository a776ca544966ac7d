// Bram: horned helm, lantern hammer
import {still} from '../gestures.mjs';
import {F, S, circ, eyes, legs, person, shift} from '../kit.mjs';
import {WIDE, warrior} from '../clothes.mjs';
import {B, lamp, shadow, strands} from '../things.mjs';

export const id = 1001;
export const onCards = [202, 20];
export const skills = ['flat-hammer', 'horned-helm', 'sliced-bread', 'thor-hammer'];

// something heavy, thrown over the shoulder onto the ground; s: how far it bounces
const slam = (t, {M, hold, free, lunge}, s = 1) => M(.45, [
  [
    [0, still], [.09, {lean: -12, look: -4, x: -8, y: 3, ...hold(-34, -110, -188), ...free(34, -70)}],
    [t - .01, {lean: 24, look: 8, x: 16, y: 11, ...hold(34, -62, 12), ...free(0, -58)}],
    [t + .03, {lean: 22, look: 7, x: 16, y: 9, ...hold(34, -68, 4 - 8 * s), ...free(-2, -60)}],
    [t + .08, {lean: 24, look: 8, x: 16, y: 11, ...hold(33, -62, 12), ...free(0, -58)}], [.45, still]
  ],
  lunge(.07, .16, .3, .42, 20)
]);
export const figure = () => person({
  id: 'bram',
  foot: 60,
  parts: {
    'arm-back-upper': {...WIDE['arm-back-upper'], shapes: warrior['arm-back-upper']},
    'arm-back-lower': {...WIDE['arm-back-lower'], shapes: warrior['arm-back-lower']},
    ...Object.fromEntries(Object.entries(legs()).map(([k, v]) => [k, {...WIDE[k], shapes: shift(v, k.endsWith('back') ? -6 : 4)}])),
    body: WIDE.body,
    torso: warrior.torso,
    skirt: warrior.skirt,
    head: warrior.head,
    face: warrior.face,
    eyes: eyes('#FFC24A', {y: -6, h: 8}),
    beard: {
      shapes: warrior.beard,
      more: {
        'beard-open': [
          ...warrior.beard.slice(0, 1), F('M14,-111C18,-113 30,-113 34,-111C34,-100 14,-100 14,-111Z', '#252E4A'), ...warrior.beard.slice(2)
        ]
      }
    },
    hat: {pivot: [8, -150], shapes: warrior.helm},
    'arm-front-upper': {...WIDE['arm-front-upper'], shapes: warrior['arm-front-upper']},
    weapon: {...WIDE.weapon, shapes: warrior.weapon},
    'arm-front-lower': {...WIDE['arm-front-lower'], shapes: warrior['arm-front-lower']}
  },
  stance: {F: 10, f: -76, aim: -158, B: -18, b: -40}
});

// Bram: was that a moth? The hammer is set down, raised, and comes down a good half second later
export const habits = {
  own: {
    at_swing_a: t => slam(.18, t),
    idle: ({M}) =>
        M(3.2,
          [
            [
              [0, still], [.6, {y: 2.4, look: 1}], [1.2, still], [1.5, {look: -13, lean: -3}], [1.95, {look: -12, lean: -3}],
              [2.08, {look: 6, lean: 4, y: 6, 'head.y': 3}], [2.5, {look: 5, lean: 3, y: 5, 'head.y': 2}], [3.2, still]
            ],
            [
              [0, still], [.7, {F: [5], aim: [-3]}], [1.3, still], [2.1, {F: [-12], aim: [10], B: [-20]}],
              [2.6, {F: [-8], aim: [7], B: [-14]}], [3.2, still]
            ]
          ],
          {loop: true, show: {eyes: [[0, 'eyes'], [.9, 'eyes-shut'], [.98, 'eyes'], [2.06, 'eyes-shut'], [2.46, 'eyes']]}}),
    cast_long: ({M, hold, free}) =>
        M(1.4,
          [
            [
              [0, still], [.18, {lean: 6, look: 6, y: 10, ...hold(-30, -62, -120), ...free(24, -60)}],
              [.39, {lean: -9, look: -12, y: -3, ...hold(34, -112, -88), ...free(52, -104)}],
              [.62, {lean: -11, look: -13, y: -1, ...hold(32, -110, -94), ...free(50, -102)}],
              [.86, {lean: -15, look: -12, x: -6, y: -4, ...hold(4, -124, -128), ...free(44, -108)}],
              [.99, {lean: 27, look: 10, x: 16, y: 14, ...hold(38, -60, 13), ...free(30, -60)}],
              [1.04, {lean: 25, look: 9, x: 16, y: 11, ...hold(38, -66, 4), ...free(30, -62)}],
              [1.1, {lean: 27, look: 10, x: 16, y: 14, ...hold(38, -60, 13), ...free(30, -60)}], [1.4, still]
            ],
            [
              [0, still], [.84, still], [.92, {fx: 12, fy: -14, fa: -10}], [.99, {fx: 22, bx: -10, ba: 12}],
              [1.16, {fx: 22, bx: -10, ba: 12}], [1.27, {fx: 9, fy: -6, bx: -4}], [1.4, still]
            ]
          ],
          {show: {beard: [[0, 'beard'], [.84, 'beard-open'], [1.16, 'beard']]}})
  }
};

// Bram and the moth
export const picture = {
  stance: {B: -24, b: -60},
  look: -3,
  parts: {},
  fine: {
    beard: strands(
        'M-16,-116C-14,-100 -6,-88 4,-78M0,-114C2,-100 6,-86 10,-74M34,-114C32,-100 26,-88 20,-76M42,-112C42,-102 36,-92 30,-84', '#323C5C',
        'M-8,-118C-6,-104 0,-92 8,-82M26,-104C24,-94 20,-84 16,-78', '#6B76A0'),
    hat: strands(
        'M-30,-160C-26,-174 -14,-184 2,-188M30,-188C40,-182 48,-172 50,-158', '#5F6A80',
        'M-62,-184C-58,-176 -50,-170 -40,-168M-56,-172C-50,-166 -44,-163 -38,-162M62,-188C62,-178 58,-172 52,-168', '#C9AE84'),
    torso: strands('M-42,-84C-44,-74 -44,-62 -42,-52M42,-84C44,-74 44,-64 42,-54', '#8A3F24'),
    skirt: strands('M-40,-40C-42,-34 -43,-28 -44,-24M-22,-40L-22,-22M24,-40L26,-22M40,-40L43,-28', '#5A2A1E')
  },
  scene: [
    [
      'prop', 96, 0,
      [
        ...shadow(104, -4), B('M92,0L96,-206L110,-206L118,0Z', '#6B5648'), B('M28,-214L140,-206L140,-190L26,-198Z', '#7E6552'),
        B('M94,-164L62,-194L72,-200L98,-176Z', '#5E4A40'),
        S('M104,-150C108,-130 104,-110 108,-92M102,-70C98,-50 104,-30 100,-14', '#4A3A36', 2), ...lamp(124, -186, 1.2)
      ]
    ],
    [
      'moth', 64, -196,
      [
        S('M62,-208C60,-216 64,-220 68,-222M66,-208C70,-214 76,-216 80,-214', '#3A3468', 2.2),
        B('M62,-200C50,-216 38,-212 38,-202C38,-192 52,-190 62,-196Z', '#B9A8E0', {sh: [2, -3]}),
        B('M66,-200C76,-218 92,-216 92,-204C92,-194 78,-190 66,-196Z', '#CDBEF0'), B(circ(64, -199, 5, 8), '#6B5FA8', {sh: [-2, -2]}),
        F(circ(47, -203, 3) + circ(82, -205, 3.4), '#FFC24A'), F(circ(62, -203, 1) + circ(66, -203, 1), '#FFFFFF')
      ],
      1
    ]
  ],
  moves: [[[0, {}], [1, {'moth.sx': .8}], [1.3, {}], [2.6, {'moth.sx': .7}], [2.8, {}], [3, {'moth.sx': .7}], [3.3, {}], [4.8, {}]]]
};
