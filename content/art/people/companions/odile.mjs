// Odile: off duty, hat still on; wings the color of old lampshades
import {F, G, L, S, SKINS, arms, circ, drop, face, legs, line, person, xform} from '../kit.mjs';
import {TORSO, fluff, sash} from '../clothes.mjs';
import {still} from '../gestures.mjs';
import {B, fades, pulse, rises, shadow, strands} from '../things.mjs';

export const id = 1011;
export const onCards = [243, 0];
export const skills = ['fairy', 'shamrock', 'dunce-cap', 'night-sky'];
export const inTalks = [0, 60, 800, 800];  // her high hat

export const figure = () => person({
  id: 'odile',
  parts: {
    'wing-back': {pivot: [4, -80], shapes: wing(4, -80, '#8A7FC0', 1)},
    cape: {pivot: [-10, -82], shapes: wing(-10, -82, '#B9A8E0')},
    ...arms({sleeve: '#4A4584', far: '#3A3670', cuff: SKINS.dusk[0], farCuff: '#8F86C4', glove: SKINS.dusk[0], band: '#E0A860'}),
    ...legs({trousers: '#363E68', boot: '#454E7C', cuff: '#E0A860'}),
    'hair-back':
        [L('M-18,-166C-46,-158 -56,-130 -50,-100C-48,-84 -40,-74 -28,-70C-32,-80 -28,-88 -20,-92L10,-120Z', '#3A3670', {sh: [-5, -5]})],
    torso: [
      L(TORSO, '#4A4584', {sh: [-6, -5]}), F('M0,-95L24,-95C20,-86 12,-82 6,-84Z', SKINS.dusk[0]),
      S('M8,-80C14,-72 16,-62 16,-52', '#E0A860', 3)
    ],
    skirt: [
      L('M-38,-56C-42,-42 -47,-28 -52,-14L-38,-20L-26,-9L-12,-18L2,-8L16,-18L30,-9L40,-20L52,-16C47,-30 42,-44 37,-56Z', '#4A4584',
        {sh: [-6, -6]}),
      F('M-52,-14L-38,-20L-26,-9L-12,-18L2,-8L16,-18L30,-9L40,-20L52,-16L50,-22.6L40,-26L30,-15L16,-24L2,-14L-12,-24L-26,-15L-38,-26L-49.6,-20.4Z',
        '#E0A860'),
      sash('#E0A860', 7)
    ],
    scarf: [fluff([[-24, -88], [-13, -83, 1.1], [1, -81, 1.15], [15, -83, 1.1], [27, -88]], 9.6, '#E9DCF6')],
    ...face('dusk', '#FFC24A', '#363E68', {brows: {tilt: -1}, mouth: {smile: 0.6}, eyes: {sleepy: 1, line: '#2A2450'}}),
    'hair-front': [
      L('M48,-134C54,-156 40,-174 12,-176C-18,-178 -44,-160 -48,-128C-50,-112 -46,-98 -40,-90C-34,-100 -30,-112 -26,-124C-18,-134 -4,-140 12,-150C12,-140 18,-134 26,-132C26,-140 30,-146 34,-150C36,-142 42,-136 48,-134Z',
        '#56509A', {sh: [-5, -6], rc: '#B9A8F0'})
    ],
    hat: {
      pivot: [0, -168],
      shapes: [
        S('M-6,-214C-20,-226 -40,-230 -54,-222M10,-216C18,-232 34,-240 50,-234', '#101A30', 8),
        S('M-6,-214C-20,-226 -40,-230 -54,-222M10,-216C18,-232 34,-240 50,-234', '#E0A860', 3.4),
        L(circ(-55, -221, 6) + circ(51, -234, 6), '#FFE28A', {sh: [-2, -2], ow: 3}),
        L('M-52,-156C-40,-176 -26,-196 -16,-216C-10,-226 10,-226 16,-216C28,-196 44,-178 60,-160C30,-144 -24,-142 -52,-156Z', '#A86A3A',
          {sh: [-8, -7]}),
        F('M-52,-156C-24,-142 30,-144 60,-160L52,-169C26,-156 -20,-154 -44.6,-167Z', '#E0A860'),
        S('M30,-196L22,-188L28,-180', '#6B3F26', 2.8)
      ]
    },
    weapon: snuffer(-17.5, -38),
    'weapon-back': snuffer(18.5, -38, 0.9)
  },
  stance: {F: 6, f: -36, aim: 10, B: -40, b: -20, aimB: -40}
});

function wing(x, y, c, far) {
  const p = d => xform(d, {x: x + 6, y: y + 98, rot: 0});
  return [
    L(p('M-6,-104C-26,-150 -70,-172 -104,-160C-110,-138 -104,-114 -88,-100C-100,-86 -94,-62 -74,-56C-50,-50 -22,-68 -6,-92Z'), c,
      {sh: [8, -9], rc: '#F4E9FF'}),
    ...(far ? [] :
              [
                F(p('M-104,-160C-110,-138 -104,-114 -88,-100L-84,-104C-96,-118 -100,-136 -97,-155Z'), '#F2DDB0'),
                F(p(circ(-72, -130, 12, 13)), '#4A4584'), F(p(circ(-72, -130, 7.5, 8)), '#FFC24A'), F(p(circ(-73, -133, 2.8)), '#FFFFFF'),
                F(p(circ(-66, -78, 6)), '#E0A03C'),
                S(p('M-16,-100C-32,-118 -50,-136 -80,-150M-16,-96C-40,-102 -60,-106 -80,-102').replace(/z/gi, ''), '#5A508F', 2.2)
              ])
  ];
}

function snuffer(x, y, k = 1) {
  return [
    L(xform('M-16,-3.6L46,-3.6L46,3.6L-16,3.6Z', {s: k, x, y}), '#E0A860', {sh: [0, -2.4], ri: [0, 2]}),
    L(xform('M40,-18L46,-18C56,-10 70,-5 88,-3L88,3C70,5 56,10 46,18L40,18Z', {s: k, x, y}), '#A86A3A', {sh: [-2, -5], rc: '#FFD9A0'}),
    F(xform('M40,-18L46,-18L46,18L40,18Z', {s: k, x, y}), '#E0A860'), S(line('M-16,0C-26,0 -26,-10 -18,-10', {s: k, x, y}), '#101A30', 8),
    S(line('M-16,0C-26,0 -26,-10 -18,-10', {s: k, x, y}), '#E0A860', 3.4)
  ];
}

// Odile nods off, and wakes up as if she had never slept
export const habits = {
  own: {
    idle: ({M}) =>
        M(3.6,
          [
            [
              [0, still], [.9, {look: 6, y: 3, lean: 2}], [1.7, {look: 15, y: 6, lean: 5, 'head.y': 2}],
              [2, {look: 16, y: 6, lean: 5, 'head.y': 2}], [2.12, {look: -9, y: -3, lean: -3}], [2.5, {look: -2}], [3.6, still]
            ],
            [
              [0, still], [1.7, {F: [12], aim: [22], B: [10], aimB: [16]}], [2, {F: [12], aim: [22], B: [10], aimB: [16]}],
              [2.14, {F: [-10], aim: [-10], B: [-12], aimB: [-8]}], [2.6, still], [3.6, still]
            ],
            [
              [0, still], [.9, {'cape.sx': .86, 'wing-back.sx': .88}], [1.9, {'cape.sx': .72, 'wing-back.sx': .76, cape: -6}],
              [2.12, {'cape.sx': 1.12, 'wing-back.sx': 1.1, cape: 10}], [2.26, {'cape.sx': .8, 'wing-back.sx': .84}],
              [2.4, {'cape.sx': 1.08, 'wing-back.sx': 1.06, cape: 5}], [2.56, {'cape.sx': .9, 'wing-back.sx': .9}], [3.6, still]
            ]
          ],
          {
            loop: true,
            show: {
              eyes: [[0, 'eyes'], [1.1, 'eyes-shut'], [2.08, 'eyes'], [2.9, 'eyes-shut'], [3, 'eyes']],
              mouth: [[0, 'mouth'], [1.5, 'mouth-o'], [2.08, 'mouth-flat'], [2.8, 'mouth']]
            }
          }),
    // wings first, dust everywhere, the snuffers right behind
    at_swing_a: ({M, H, K, lunge}) =>
        M(.45,
          [
            [
              [0, still], [.09, {lean: -9, look: -4, x: -6, ...H(-34, -94), aim: -150, ...K(8, -98), aimB: -120}],
              [.17, {lean: 16, look: 4, x: 14, y: 4, ...H(50, -84), aim: 6, ...K(66, -96), aimB: -24}],
              [.25, {lean: 18, look: 5, x: 15, y: 6, ...H(38, -58), aim: 54, ...K(64, -74), aimB: 20}], [.45, still]
            ],
            [
              [0, still], [.09, {cape: 24, 'cape.sx': 1.2, 'wing-back': 20, 'wing-back.sx': 1.15}],
              [.17, {cape: -34, 'cape.sx': .6, 'wing-back': -40, 'wing-back.sx': .6}], [.27, {cape: 14, 'cape.sx': 1.1, 'wing-back': 10}],
              [.45, still]
            ],
            lunge(.07, .16, .29, .41, 20)
          ],
          {loose: {cape: [9, .4, 0, 0], 'wing-back': [9, .4, 0, 0]}})
  }
};

// Odile off duty
export const picture = {
  stance: {F: -10, f: -60, B: -46, b: -76},
  drop: ['weapon', 'weapon-back'],
  eyes: 'eyes-shut',
  look: 7,
  parts: {
    front: {
      parent: 'arm-front-lower',
      pivot: [-17.5, -38],
      shapes: [
        L('M-40,-58C-20,-52 10,-52 30,-60C26,-44 26,-26 32,-12C10,-18 -20,-18 -42,-10C-36,-26 -36,-44 -40,-58Z', '#F2E3BC', {
          sh: [-6, -6],
          ow: 3.6
        }),
        S('M-26,-46C-14,-42 2,-42 16,-47M-28,-34C-14,-30 4,-30 18,-34M-28,-22C-14,-27 4,-27 20,-22', '#B9A0D0', 2.4)
      ]
    }
  },
  fine: {
    'hair-front': strands(
      'M-32,-156C-42,-142 -46,-122 -42,-100M0,-172C-18,-168 -32,-156 -38,-138M20,-166C16,-156 14,-148 14,-142',
      '#3F3A7C',
      'M10,-174C-8,-172 -24,-162 -32,-148',
      '#8F88D0'
    ),
    cape: strands(
      'M-40,-132C-56,-144 -72,-152 -92,-156M-36,-118C-52,-124 -70,-128 -88,-126',
      '#7A6EB4',
      'M-40,-96C-52,-100 -62,-102 -72,-100',
      '#E4D8F8'
    ),
    hat: strands('M-30,-164C-22,-182 -12,-198 -6,-212M0,-166L2,-212M34,-168C26,-184 18,-198 12,-210', '#8A5430'),
    skirt: strands('M-28,-46C-33,-34 -36,-26 -38,-20M-8,-46L-11,-18M12,-46L15,-18M28,-44L38,-22', '#363272')
  },
  scene: [
    [
      'lampshade',
      98,
      0,
      [
        ...shadow(104, 10),
        B('M94,-86L102,-86L103,-8L93,-8Z', '#8A6E58'),
        B('M76,-10L120,-10C126,-2 118,4 98,4C78,4 70,-2 76,-10Z', '#A08468'),
        F('M70,-80L126,-80L112,-128L84,-128Z', '#FFB86A', {
          g: [
            [0, '#C97A6A'],
            [1, '#FFD98A']
          ]
        }),
        F(
          'M66,-130C84,-140 112,-140 130,-128C128,-112 132,-96 138,-84C118,-92 104,-86 98,-78C88,-88 76,-88 60,-82C66,-98 68,-114 66,-130Z',
          '#6B5FA8',
          {a: 0.88}
        ),
        S('M82,-130C80,-116 78,-102 76,-90M98,-134L98,-84M114,-130C117,-116 120,-102 122,-92', '#4A4088', 2.2),
        F(drop(90, -112, 3) + drop(108, -104, 3) + drop(116, -120, 2.6), '#FFE9A8')
      ]
    ],
    ['glow', 98, -70, [G(98, -66, 54, '#FFC88A', 0.5)]],
    ['z-a', -64, -214, [S('M-58,-212L-70,-212L-58,-200L-70,-200', '#E9DCF6', 3.4)]],
    ['z-b', -86, -236, [S('M-78,-232L-94,-232L-78,-216L-94,-216', '#CDBEF0', 3.8)]]
  ],
  moves: [
    pulse('glow', 1.08),
    rises('z-a', 12),
    rises('z-b', 14),
    [
      [0, {}],
      [1.2, {'cape.sx': 0.93, 'wing-back.sx': 0.93}],
      [2.4, {}],
      [3.6, {'cape.sx': 0.93, 'wing-back.sx': 0.93}],
      [4.8, {}]
    ]
  ],
  tint: {...fades('z-a'), ...fades('z-b')}
};
