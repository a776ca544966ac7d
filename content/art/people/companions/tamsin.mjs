// Tamsin: a kite for a cloak, goggles, no keys
import {F, GOLD, L, S, TEAL, arms, circ, face, legs, own, person, xform} from '../kit.mjs';
import {TORSO, buckle, sash} from '../clothes.mjs';
import {still} from '../gestures.mjs';
import {B, fades, rises, shadow, strands, sway} from '../things.mjs';

export const id = 1007;
export const onCards = [200, 10];
export const skills = ['kite', 'feathered-wing', 'open-gate', 'crow-dive'];

export const figure = () => person({
  id: 'tamsin',
  parts: {
    cape: {pivot: [-10, -88], shapes: kite(-10, -88)},
    ...arms({sleeve: '#F2EAD0', far: '#D8CCC0', glove: '#8A5236'}),
    ...legs({trousers: '#3F7A7A', boot: '#8A5236', cuff: '#F2EAD0'}),
    'hair-back':
        [L('M-16,-166C-40,-160 -50,-142 -46,-120C-50,-112 -56,-108 -64,-108C-54,-100 -40,-98 -30,-102C-20,-98 -10,-100 -2,-104L8,-130Z',
           '#D9A23F', {sh: [-4, -4]})],
    torso: [
      L(TORSO, '#3FA98A', {sh: [-6, -5]}), F('M2,-95L24,-95L17,-78L11,-78Z', '#F2EAD0'),
      L('M-28,-90L-18,-95L32,-52L20,-50Z', '#8A5236', {sh: [-2, -3], ow: 0}),
      L('M20,-94L28,-90L-12,-50L-24,-50Z', '#8A5236', {sh: [-2, -3], ow: 0}), L(circ(3, -71, 7.5), GOLD, {sh: [-2, -3], ow: 0})
    ],
    skirt: [
      L('M-37,-56C-40,-46 -42,-38 -44,-31C-34,-27 -26,-27 -16,-29L0,-38L14,-29C24,-27 34,-28 42,-32C40,-40 38,-48 37,-56Z', '#2E7A6E',
        {sh: [-5, -5]}),
      sash('#8A5236'), buckle(GOLD, 8)
    ],
    scarf: own('scarf', {[TEAL]: '#F2B03F'}),
    'scarf-tail': own('scarf-tail', {[TEAL]: '#F2B03F'}),
    ...face('light', '#3FC98F', '#B9802F', {brows: {tilt: 1}, mouth: {smile: 2}}),
    'hair-front': [
      L('M47,-140C52,-158 42,-176 26,-184C16,-194 -2,-198 -20,-194C-14,-190 -12,-186 -12,-183C-28,-186 -46,-180 -58,-166C-50,-168 -46,-166 -43,-163C-54,-154 -60,-142 -60,-128C-54,-136 -48,-138 -42,-138C-42,-126 -38,-114 -30,-108C-28,-124 -22,-138 -10,-146C-6,-142 0,-140 6,-140C4,-146 6,-152 10,-157C18,-148 32,-142 47,-140Z',
        '#FFD45C', {sh: [-5, -6], sc: '#E09A3A', rc: '#FFF3C4'})
    ],
    glasses: {
      pivot: [4, -166],
      shapes: [
        L('M-42,-166C-20,-182 26,-186 46,-170L47,-160C26,-174 -18,-170 -42,-154Z', '#6B4330', {sh: [-2, -3], ow: 3}),
        L(circ(8, -170, 13, 12), '#B9C4E0', {sh: [-3, -3], ow: 3}), L(circ(34, -169, 11.5, 11.5), '#B9C4E0', {sh: [-3, -3], ow: 3}),
        F(circ(8, -170, 8.6, 8), '#3FB8B8'), F(circ(34, -169, 7.6, 7.6), '#3FB8B8'),
        F('M2,-172C4,-177 9,-178 13,-176C9,-175 6,-173 5,-169ZM29,-171C31,-175 35,-176 38,-174.6C35,-173.6 32,-172 31.4,-168Z', '#E6FFF8')
      ]
    }
  },
  stance: {F: 12, f: -60, B: -10, b: -70}
});

// a diamond of two cloths with a tail; the pivot is where the straps meet
function kite(x, y) {
  const t = d => xform(d, {rot: 32, x: x - 34, y: y - 10}), tail = t('M0,70C-10,84 10,94 0,108C-10,122 8,128 0,140').replace(/z/gi, '');
  return [
    S(tail, '#101A30', 6.4), S(tail, '#F2EAD0', 2.6),
    L(t('M0,90L-13,82L-13,98ZM0,90L13,82L13,98ZM0,116L-13,108L-13,124ZM0,116L13,108L13,124Z'), '#F3586E', {sh: [-2, -2], ow: 3}),
    L(t('M0,-86L54,-10L0,74L-54,-10Z'), '#3FC9A0', {sh: null, ri: null}), F(t('M0,-86L54,-10L0,-10ZM0,74L-54,-10L0,-10Z'), '#FFD45C'),
    F(t('M0,74L54,-10L0,-10Z'), '#2F9F86'), F(t('M0,-86L-54,-10L-45,-10L0,-73ZM-54,-10L0,74L0,63L-46,-10Z'), '#FFF3D0', {a: .8}),
    S(t('M0,-86L0,74M-54,-10L54,-10').replace(/z/gi, ''), '#6B4330', 3.6)
  ];
}

// Tamsin never quite touches the ground; the kite does the cutting
export const habits = {
  own:
      {
        idle: ({M}) =>
            M(2.4,
              [
                [[0, still], [.6, {lean: 3, look: 2, y: -2, x: 2}], [1.2, still], [1.8, {lean: -2, look: -3, y: -3, x: -1}], [2.4, still]],
                [[0, still], [.6, {ba: 14}], [1.2, still], [1.8, {fa: 12, ba: 10}], [2.4, still]],
                [[0, still], [.7, {cape: 7, 'cape.y': -4}], [1.5, {cape: -4}], [2.4, still]],
                [[0, still], [.7, {F: [5], B: [-6]}], [1.4, still], [1.9, {F: [-6], B: [5]}], [2.4, still]]
              ],
              {loop: true, wind: 260, show: {eyes: [[0, 'eyes'], [1.5, 'eyes-shut'], [1.58, 'eyes']]}}),
        at_swing_a: ({M, H, K, lunge}) =>
            M(.45,
              [
                [
                  [0, still], [.09, {lean: -8, look: -3, x: -6, y: 4, ...H(-34, -96), ...K(10, -96)}],
                  [.17, {lean: 18, look: 5, x: 15, y: 5, ...H(48, -86), ...K(66, -82)}],
                  [.25, {lean: 20, look: 7, x: 16, y: 7, ...H(42, -58), ...K(62, -60)}], [.45, still]
                ],
                [
                  [0, still], [.09, {cape: -24, 'cape.x': -6}], [.17, {cape: 150, 'cape.x': 52, 'cape.y': -2}],
                  [.25, {cape: 196, 'cape.x': 54, 'cape.y': 8}], [.34, {cape: 300, 'cape.x': 10, 'cape.y': 6}], [.45, {cape: 360}]
                ],
                lunge(.07, .16, .29, .41, 22)
              ],
              {loose: {cape: [9, .4, 0, 0]}, order: [[0, null], [.12, ['cape', 'arm-front-upper', 'arm-front-lower']], [.31, null]]}),
        // up with the wind, down with the kite
        dash:
            ({M, H, K}) =>
                M(.6,
                  [
                    [
                      [0, {y: 12, lean: 6}], [.07, {lean: 8, look: -10, ...H(20, -128), ...K(48, -126)}],
                      [.24, {lean: 4, look: 10, ...H(18, -128), ...K(46, -126)}],
                      [.34, {lean: 24, look: 8, y: 15, x: 6, ...H(46, -60), ...K(64, -58)}],
                      [.44, {lean: 20, look: 7, y: 12, x: 6, ...H(44, -62), ...K(62, -60)}], [.6, still]
                    ],
                    [
                      [0, still], [.05, {ry: -8}], [.17, {ry: -92, rx: 4}, 'out'], [.26, {ry: -96, rx: 8}, 'in'], [.34, {rx: 8}],
                      [.6, still]
                    ],
                    [
                      [0, still], [.07, {cape: 60, 'cape.y': -40, 'cape.x': 24}], [.25, {cape: 66, 'cape.y': -46, 'cape.x': 26}],
                      [.34, {cape: 150, 'cape.x': 46, 'cape.y': 10}], [.44, {cape: 170, 'cape.x': 46, 'cape.y': 16}], [.6, {cape: 360}]
                    ],
                    [
                      [0, still], [.1, {fy: -4, fa: 24, by: -8, ba: 34}], [.26, {fy: -10, fa: -16, fx: 6, by: -12, ba: 10}],
                      [.34, {fx: 12, bx: -10}], [.48, {fx: 12, bx: -10}], [.6, still]
                    ]
                  ],
                  {loose: {cape: [9, .4, 0, 0]}})
      }
};

// Tamsin, no door
export const picture = {
  stance: {F: 24, f: -70, B: -120, b: -30},
  look: -5,
  parts: {},
  fine: {
    'hair-front': strands(
        'M-36,-172C-46,-164 -52,-152 -54,-140M-8,-188C-22,-180 -32,-168 -38,-152M14,-188C6,-178 -2,-168 -8,-156M30,-178C34,-170 40,-160 42,-150',
        '#D9902F', 'M0,-190C-14,-184 -24,-174 -30,-162M24,-182C28,-174 32,-166 34,-160', '#FFF0B8'),
    torso: strands('M-26,-76C-28,-68 -29,-60 -31,-53M30,-78C31,-70 32,-62 33,-54', '#2A7A66'),
    skirt: strands('M-28,-46C-30,-40 -32,-36 -32,-31M28,-46L32,-32', '#1E5E56')
  },
  scene: [
    [
      'roof', 0, 0,
      [
        B('M-146,30L-110,-6L120,-6L150,30Z', '#A0566A'),
        S('M-104,4L-110,12M-80,4L-86,12M-56,4L-60,12M-32,4L-35,12M-8,4L-9,12M16,4L17,12M40,4L43,12M64,4L69,12M88,4L94,12M112,4L119,12M-116,18L-122,28M-88,18L-94,28M-58,18L-62,28M-28,18L-30,28M2,18L2,28M32,18L35,28M62,18L67,28M92,18L98,28M122,18L129,28',
          '#7A3E56', 3),
        B('M74,-6L76,-78L120,-78L122,-6Z', '#B9786A'),
        S('M80,-60L96,-60M104,-60L116,-60M84,-44L100,-44M106,-44L118,-44M80,-28L96,-28M104,-28L118,-28', '#8E5658', 2.6),
        B('M70,-90L126,-90L126,-76L70,-76Z', '#C98A78'), ...shadow(50, -6)
      ]
    ],
    ['smoke', 98, -94, [F(circ(96, -104, 12) + circ(108, -114, 15) + circ(98, -126, 13), '#DCE6F0', {a: 0.45})]]
  ],
  moves: [rises('smoke', 12), sway('cape', 5, 3)],
  tint: fades('smoke'),
  wind: 240
};
