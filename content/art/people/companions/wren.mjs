// Wren: green hood, bow, sixty arrows and a list
import {F, GOLD, L, S, arms, cheeks, eyes, legs, mouth, person, shift} from '../kit.mjs';
import {arrow, drawn, ranger} from '../clothes.mjs';
import {bow, still} from '../gestures.mjs';
import {B, drift, firefly, shadow, strands, tuft} from '../things.mjs';

export const id = 1002;
export const onCards = [214, 0];
export const skills = ['high-shot', 'abacus', 'windy-stripes', 'striking-arrows'];

export const figure = () => person({
  id: 'wren',
  parts: {
    cape: [
      L('M-66,-116C-74,-122 -80,-134 -78,-144L-64,-128C-68,-136 -66,-146 -60,-152L-54,-128C-54,-138 -48,-144 -42,-148L-44,-118Z', '#F2E3BC',
        {sh: [-2, -3], ow: 3}),
      L('M-68,-114L-46,-122L-16,-62L-34,-52Z', '#8A5236', {sh: [-4, -4]}), F('M-66,-109L-44,-117L-41,-111L-63,-103Z', GOLD)
    ],
    braid: ranger.braid,
    ...arms({sleeve: '#F2E3BC', far: '#D9C79A', glove: '#6B4330'}),
    ...legs({trousers: '#4A5A3E', boot: '#7A4A34'}),
    torso: ranger.torso,
    skirt: [
      ...ranger.skirt, L('M-30,-55L-15,-57L-12,-36L-28,-33Z', '#FFFBEF', {sh: [-2, -3], ow: 2.4}),
      S('M-26,-49L-18,-50M-25,-44L-17,-45M-24.6,-39L-18,-40', '#8E97B5', 1.8)
    ],
    head: ranger.head,
    face: [...cheeks('tan'), ...ranger.face.slice(3)],
    mouth: mouth('tan', {smile: .4}),
    eyes: eyes('#4FD6A0'),
    'hair-front': ranger['hair-front'],
    hat: {pivot: [4, -150], shapes: ranger.hood},
    'weapon-back': drawn(shift(ranger.weapon, 14.5), 18.5, -38, '#EAFBFF'),
    held: arrow(18.5, -38, '#C9F07A')
  },
  stance: {F: 6, f: -74, B: -56, b: -22, aimB: -4, braid: 10}
});

// Wren counts: four nods, then she starts again
export const habits = {
  hand: 'back',
  own: {
    ...bow,
    idle: ({M, H}) =>
        M(3.2,
          [
            [
              [0, still], [.4, {look: 5, y: 1}], [.6, {look: -2}], [.8, {look: 5, y: 1}], [1, {look: -2}], [1.2, {look: 5, y: 1}],
              [1.4, {look: -2}], [1.6, {look: 6, y: 1.5}], [2.1, {look: -7, lean: -1}], [2.7, {look: -5, lean: -1}], [3.2, still]
            ],
            [
              [0, still], [.4, H(18, -76)], [.6, H(16, -70)], [.8, H(20, -76)], [1, H(17, -70)], [1.2, H(22, -76)], [1.4, H(18, -70)],
              [1.6, H(24, -77)], [2.1, still], [3.2, still]
            ],
            [[0, still], [.8, {B: [-3]}], [1.6, still], [2.4, {B: [-3]}], [3.2, still]]
          ],
          {
            loop: true,
            wind: 80,
            show: {
              mouth: [
                [0, 'mouth'], [.36, 'mouth-o'], [.5, 'mouth'], [.76, 'mouth-o'], [.9, 'mouth'], [1.16, 'mouth-o'], [1.3, 'mouth'],
                [1.56, 'mouth-o'], [1.74, 'mouth-flat'], [2.9, 'mouth']
              ],
              eyes: [[0, 'eyes'], [1.9, 'eyes-shut'], [2, 'eyes'], [2.5, 'eyes-shut'], [2.58, 'eyes']]
            }
          })
  }
};

// Wren counts again
export const picture = {
  stance: {F: 8, f: -74, B: -60, b: -72, aimB: -4, level: -8},
  look: 4,
  drop: ['held', 'weapon-back'],
  parts: {
    front: {
      parent: 'arm-front-lower',
      pivot: [-17.5, -38],
      shapes: [
        L('M-20,-70L16,-74L20,-30L-14,-26Z', '#FFFBEF', {sh: [-3, -4], ow: 3}),
        S('M-13,-62L7,-64.4M-12,-55L10,-57.6M-11,-48L6,-50M-10.4,-41L11,-43.6M-9.6,-34L3,-35.4', '#8E97B5', 2),
        S('M11,-65L13,-62L17,-68M12,-51L14,-48L18,-54', '#45C26E', 2.2)
      ]
    },
    'weapon-back': {
      parent: 'arm-back-lower',
      pivot: [18.5, -38],
      shapes: [
        L('M14,-62L21,-62L21,-26L14,-26Z', '#FFC24A', {sh: [-2, -2], ow: 3}),
        L('M14,-62L17.5,-74L21,-62Z', '#F2E3BC', {sh: [-1, -1], ow: 3}),
        F('M16.4,-70L17.5,-74L18.6,-70Z', '#3A3F66'),
        F('M14,-30L21,-30L21,-26L14,-26Z', '#F3586E')
      ]
    }
  },
  fine: {
    hat: strands(
      'M-36,-176C-46,-160 -50,-140 -46,-118M-10,-186C-28,-176 -38,-160 -42,-140M-40,-204C-28,-200 -20,-194 -14,-186',
      '#2E7A52',
      'M10,-188C-8,-184 -22,-174 -32,-158',
      '#6FC98F'
    ),
    'hair-front': strands(
      'M10,-166C-4,-164 -16,-156 -22,-144M34,-160C32,-154 30,-150 28,-148M-24,-140C-26,-130 -26,-122 -24,-114',
      '#5A3426',
      'M2,-162C-8,-158 -14,-152 -18,-144',
      '#A8705A'
    ),
    skirt: strands('M-26,-48C-27,-40 -28,-34 -28,-28M-10,-48L-12,-34M10,-46L12,-34M26,-46L28,-30', '#2E7A52'),
    torso: strands('M-24,-86C-27,-76 -28,-66 -29,-54', '#2E7A52')
  },
  scene: [
    [
      'fence',
      -90,
      0,
      [
        ...shadow(100),
        B('M-128,0L-126,-74L-118,-84L-110,-74L-110,0ZM-74,0L-72,-78L-64,-88L-56,-78L-56,0Z', '#8A6E58'),
        B('M-146,-60L-40,-64L-40,-52L-146,-48ZM-146,-30L-40,-32L-40,-20L-146,-18Z', '#A08468'),
        S('M-122,-64L-122,-46M-117,-65L-117,-47M-112,-65L-112,-47M-107,-66L-107,-48M-125,-50L-104,-62', '#FFF3D8', 2.4),
        tuft(-92, 3, 0.9),
        tuft(-136, 3, 0.7),
        tuft(76, 3, 0.9)
      ]
    ],
    ['fly-a', -60, -196, firefly(-60, -196)],
    ['fly-b', 88, -190, firefly(88, -190)],
    ['fly-c', 104, -120, firefly(104, -120), 1],
    ['fly-d', -106, -120, firefly(-106, -120)],
    ['fly-e', 92, -44, firefly(92, -44), 1]
  ],
  moves: [
    drift('fly-a', 8, 7),
    drift('fly-b', -9, 6),
    drift('fly-c', 7, 10),
    drift('fly-d', -7, 8),
    drift('fly-e', 9, 6),
    [
      [0, {}],
      [0.9, {F: [3]}],
      [1.2, {'weapon-back': -14}],
      [1.4, {'weapon-back': 4}],
      [1.6, {'weapon-back': -14}],
      [1.9, {}],
      [4.8, {}]
    ]
  ]
};
