// Lumen: a cloud of hair, round spectacles, a lamp glass still soft at the end of the pipe
import {F, G, GOLD, L, S, SKINS, arms, circ, face, legs, person, poly} from '../kit.mjs';
import {TORSO, buckle, sash} from '../clothes.mjs';
import {still} from '../gestures.mjs';
import {B, jar, pulse, shadow, strands} from '../things.mjs';

export const id = 1009;
export const onCards = [218, -8];
export const skills = ['magnifying-glass', 'sun-radiations', 'spectacle-lenses', 'explosion-rays'];

export const figure =
    () =>
        person(
            {
              id: 'lumen',
              parts: {
                ...arms({sleeve: '#FFB84A', far: '#DF9248', cuff: '#F2E3BC', farCuff: '#D4C0B0', glove: SKINS.brown[0], band: '#8A4A5A'}),
                ...legs({trousers: '#6B3A54', boot: '#7A4A3A', cuff: '#FFB84A'}),
                'hair-back':
                    [L(
                        [
                          [-34, -166, 22], [-46, -142, 21], [-40, -116, 19], [-22, -104, 16], [0, -188, 26],
                          [30, -184, 22], [-18, -182, 22], [50, -160, 16], [0, -140, 34]
                        ].map(q => circ(...q))
                            .join(''),
                        '#8A3A5E', {sh: [-7, -8], rc: '#FF9A9A'})],
                torso: [
                  L(TORSO, '#FFB84A', {sh: [-6, -5]}),
                  L('M-8,-92L24,-92C31,-78 34,-62 35,-50L-12,-50C-14,-64 -12,-80 -8,-92Z', '#8A4A5A', {sh: [-4, -5], ow: 0}),
                  S('M-8,-92L-14,-97M24,-92L26,-97', '#8A4A5A', 4.6), L('M4,-76L20,-76L20,-60L4,-60Z', '#A85F6A', {sh: [-2, -2], ow: 0}),
                  S('M8,-76L8,-83M15,-76L16,-85', '#BFF0E4', 3.4)
                ],
                skirt: [
                  L('M-38,-56C-42,-44 -48,-32 -52,-20C-34,-12 34,-12 51,-21C46,-34 41,-46 37,-56Z', '#FFB84A', {sh: [-6, -6]}),
                  L('M-14,-56L34,-56C39,-42 42,-30 43,-19C26,-13 -2,-13 -18,-15C-18,-30 -17,-44 -14,-56Z', '#8A4A5A',
                    {sh: [-5, -5], ow: 0}),
                  F('M-52,-20C-46,-17 -36,-15 -18,-15L-17.6,-21C-34,-21 -44,-23 -49.6,-26Z', '#FFF0D2'), sash('#5E2E48', 9), buckle(GOLD, 8)
                ],
                scarf:
                    [L('M-26,-100C-12,-92 16,-91 32,-100C37,-94 36,-86 30,-81C12,-74 -12,-74 -26,-82C-32,-87 -31,-95 -26,-100Z', '#FFF0D2',
                       {sh: [-4, -5]})],
                ...face('brown', '#FF9A3B', '#6B2E4A', {mouth: {smile: 1.4}}),
                'hair-front':
                    [
                      L(
                          [
                            [-28, -152, 15], [-20, -168, 16], [-2, -177, 17], [18, -178, 16], [36, -168, 14], [46, -154, 10], [6, -166, 12],
                            [-34, -136, 11], [24, -165, 11]
                          ].map(q => circ(...q))
                              .join(''),
                          '#A84A6A', {sh: [-4, -5], rc: '#FFA89A'}),
                      S('M-26,-160C-20,-168 -12,-170 -6,-166M2,-180C10,-184 18,-182 22,-176', '#8A3A5E', 2.6)
                    ],
                glasses: [
                  F(circ(13, -126, 13.5, 14), '#BFF0E4', {a: .28}), F(circ(38, -126, 10.5, 14), '#BFF0E4', {a: .28}),
                  S(`${circ(13, -126, 14, 14.6)}${circ(38, -126, 11, 14.6)}M27,-128C27.5,-130 27,-129 27.2,-128M-1,-128L-22,-134`,
                    '#FFC24A', 3.4),
                  F('M4,-132C7,-137 12,-138 16,-137C11,-134 8,-130 7,-126ZM31,-132C33,-136 37,-137 40,-136C37,-133 35,-130 34,-126Z',
                    '#FFFFFF', {a: .75})
                ],
                'weapon-back': pipe(18.5, -38)
              },
              stance: {F: 8, f: -62, B: -50, b: -26, aimB: -80}
            });

function pipe(x, y) {
  return [
    G(x + 106, y, 62, '#FF9A3B', .8, {under: 1}),
    L(`M${x - 62},${y - 3.4}L${x + 84},${y - 3.4}L${x + 84},${y + 3.4}L${x - 62},${y + 3.4}Z`, '#9AA4BE', {sh: [0, -2.4], ri: [0, 2]}),
    L(`M${x - 20},${y - 6}L${x + 14},${y - 6}L${x + 14},${y + 6}L${x - 20},${y + 6}Z`, '#8A4A5A', {sh: [0, -3]}),
    L(`M${x + 78},${y - 6}C${x + 90},${y - 10} ${x + 90},${y - 26} ${x + 110},${y - 26}C${x + 132},${y - 26} ${x + 140},${y - 10} ${
          x + 140},${y}C${x + 140},${y + 10} ${x + 132},${y + 26} ${x + 110},${y + 26}C${x + 90},${y + 26} ${x + 90},${y + 10} ${x + 78},${
          y + 6}Z`,
      '#FFB84A', {sh: [-4, -6], sc: '#FF7A4A', rc: '#FFFFFF', g: [[0, '#FFF6D6'], [.5, '#FFC86A'], [1, '#FF8A4A']]}),
    F(`M${x + 96},${y}C${x + 100},${y - 10} ${x + 112},${y - 11} ${x + 128},${y}C${x + 112},${y + 11} ${x + 100},${y + 10} ${x + 96},${y}Z`,
      '#FFFFFF', {a: .85}),
    F(`M${x + 104},${y - 20}C${x + 114},${y - 23} ${x + 126},${y - 18} ${x + 131},${y - 9}C${x + 124},${y - 15} ${x + 114},${y - 17} ${
          x + 104},${y - 16}Z`,
      '#FFFFFF', {a: .9})
  ];
}

// Lumen puts the spectacles straight, then looks twice
export const habits = {
  hand: 'back',
  own: {
    idle: ({M, H}) =>
        M(3.2,
          [
            [
              [0, still], [.6, {y: 2, look: 1}], [1.1, {look: 3}], [1.5, {look: 5, 'glasses.y': 1.5}], [1.75, {look: -3, 'glasses.y': -1}],
              [2.3, {look: -4}], [3.2, still]
            ],
            [[0, still], [1, H(12, -74)], [1.5, H(36, -104)], [1.8, H(38, -107)], [2.3, H(14, -74)], [2.8, still], [3.2, still]],
            [[0, still], [.8, {B: [-3], 'weapon-back.sy': 1.03}], [1.6, still], [2.4, {B: [-3], 'weapon-back.sy': 1.03}], [3.2, still]]
          ],
          {loop: true, wind: 60, show: {eyes: [[0, 'eyes'], [1.46, 'eyes-shut'], [1.74, 'eyes'], [2, 'eyes-shut'], [2.08, 'eyes']]}})
  }
};

// Lumen at the lens
export const picture = {
  stance: {F: -60, f: -56, B: -58, b: -40, aimB: -80},
  drop: ['weapon-back'],
  parts: {},
  fine: {
    'hair-front': strands(
        'M-36,-148C-32,-154 -26,-156 -20,-154M-14,-166C-10,-172 -4,-174 2,-172M12,-170C16,-176 24,-176 28,-172M30,-160C34,-166 40,-166 44,-162',
        '#7A2E50', 'M-24,-172C-18,-178 -12,-180 -6,-178M4,-182C10,-188 20,-188 26,-182M34,-174C38,-178 42,-176 44,-172', '#E88F92'),
    'hair-back': strands(
        'M-50,-158C-46,-166 -38,-168 -32,-164M-58,-138C-54,-146 -46,-148 -40,-144M-52,-116C-48,-124 -40,-126 -34,-122M-4,-204C2,-210 12,-210 18,-204M28,-200C34,-204 42,-202 46,-196',
        '#C96A7E'),
    skirt: strands('M-30,-46C-34,-36 -37,-28 -40,-20M-8,-46L-11,-18M14,-48L15,-16M30,-46C34,-36 36,-28 38,-20', '#6B3248')
  },
  scene: [
    [
      'lens', 98, -110,
      [
        ...shadow(106, 14), F('M70,-136L124,-134L164,-252L132,-262Z', '#FFF3C4', {a: .16}), B('M92,-66L104,-66L108,0L88,0Z', '#7A5A4E'),
        B('M76,-6L120,-6L126,4L70,4Z', '#8E6C58'), F(circ(98, -108, 36, 40), '#BFF0E4', {a: .42}),
        F(circ(98, -108, 28, 32), '#FFF6D0', {a: .35}), S(circ(98, -108, 37, 41), '#5E4238', 8), S(circ(98, -108, 37, 41), '#FFC24A', 4.4),
        F('M74,-120C78,-136 92,-142 104,-140C92,-134 84,-126 81,-112Z', '#FFFFFF', {a: .8})
      ]
    ],
    [
      'spark', 98, -108,
      [
        G(98, -108, 44, '#FFE28A', .7),
        F(poly(Array.from(
              {length: 8},
              (_, i) => {
                const a = i * Math.PI / 4, q = i % 2 ? 3 : 13;
                return [98 + q * Math.cos(a), -108 + q * Math.sin(a)];
              })),
          '#FFFFFF')
      ]
    ],
    [
      'shelf', -100, -60,
      [
        B('M-146,-52L-62,-52L-62,-43L-146,-43Z', '#8E6C58'), ...jar(-126, -52, '#FFC24A', 1.1), ...jar(-100, -52, '#FF8FA3', .9),
        ...jar(-77, -52, '#FFE28A', 1.05)
      ]
    ]
  ],
  moves: [pulse('spark', 1.2)]
};
