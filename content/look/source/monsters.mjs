// Monsters: cold dark body, one glowing core and eyes in the colour of the element, rim in the same colour.
import {L, F, S, G} from './figure.mjs';
import {circ, xform} from './core.mjs';

export const ELEMENT = {
  none: ['#D9E4F2', '#FFFFFF'],
  fire: ['#FF6B3D', '#FFD9A0'],
  water: ['#3FA9FF', '#CDEBFF'],
  air: ['#4FE0A4', '#DBFFE9'],
  earth: ['#E0A03C', '#FFEDB8']
};
export const B1 = '#56608F', B2 = '#454E7C', B3 = '#363E68';
const glowEye = (x, y, c, hot, w = 7, h = 8, tilt = 5) =>
    [F(`M${x - w},${y - h * .2}L${x + w},${y - h * .2 - tilt}C${x + w},${y + h * .7} ${x - w * .3},${y + h * 1.1} ${x - w},${y - h * .2}Z`,
       c),
     F(`M${x - w * .45},${y}L${x + w * .6},${y - tilt * .62}C${x + w * .5},${y + h * .4} ${x - w * .1},${y + h * .6} ${x - w * .45},${y}Z`,
       hot)];

export function blob(el = 'fire') {
  const [c, hot] = ELEMENT[el];
  const R = {rc: c, ri: [2.4, 2.6]};
  return {
    id: 'monster-snuffling',
    foot: 44,
    ow: 4,
    parts: [
      {
        id: 'arm-back',
        parent: 'body',
        pivot: [36, -42],
        rot: -20,
        shapes: [L('M30,-50C44,-52 54,-42 54,-30C50,-20 38,-22 32,-32Z', B2, R)]
      },
      {
        id: 'leg-back',
        parent: 'root',
        pivot: [-16, -12],
        shapes: [L('M-30,-16L-4,-16C-2,-8 2,-6 2,0L-30,0C-34,-4 -34,-12 -30,-16Z', B3, R)]
      },
      {id: 'leg-front', parent: 'root', pivot: [20, -12], shapes: [L('M8,-16L34,-16C36,-8 40,-6 40,0L8,0C4,-4 4,-12 8,-16Z', B3, R)]},
      {
        id: 'body',
        parent: 'root',
        pivot: [0, -12],
        shapes: [
          L('M-46,-36C-48,-74 -26,-98 4,-98C34,-98 52,-74 50,-36C50,-14 34,-8 2,-8C-32,-8 -46,-14 -46,-36Z', B1, {sh: [-7, -9], ...R}),
          G(12, -30, 34, c, .7),
          L(circ(12, -30, 15, 14), c, {sh: null, ri: null, ow: 2.6, g: [[0, hot], [1, c]]}),
          S('M12,-44L12,-16M-3,-30L27,-30', '#101A30', 3),
        ]
      },
      {
        id: 'eyes',
        parent: 'body',
        pivot: [21, -62],
        shapes: [...glowEye(8, -62, c, hot, 8, 11, -5), ...glowEye(35, -62, c, hot, 7.5, 11, 5)]
      },
      {
        id: 'hat',
        parent: 'body',
        pivot: [0, -88],
        rot: -12,
        move: [-5, -9],
        shapes: [
          L(circ(-2, -160, 9, 9), '#C98A4B', {sh: [-2, -3]}),
          F(circ(-2, -160, 4, 4), '#101A30'),
          L('M-44,-80C-34,-104 -20,-130 -10,-148C-6,-154 4,-154 8,-148C18,-132 34,-106 46,-82C22,-70 -20,-68 -44,-80Z', '#A86A3A',
            {sh: [-8, -6]}),
          F('M-44,-80C-20,-68 22,-70 46,-82L41,-91.5C20,-81 -18,-79 -39,-90Z', '#E0A860'),
        ]
      },
      {
        id: 'arm-front',
        parent: 'body',
        pivot: [-34, -44],
        rot: 14,
        shapes: [L('M-28,-52C-44,-54 -56,-42 -54,-28C-48,-20 -36,-22 -30,-34Z', B1, R)]
      },
    ].map(p => ({rot: 0, ...p}))
  };
}
export function moth(el = 'air') {
  const [c, hot] = ELEMENT[el];
  const R = {rc: c, ri: [2.2, 2.6]};
  const wing = (col) =>
      [L('M-6,-104C-26,-150 -74,-178 -112,-166C-120,-140 -112,-112 -92,-98C-104,-86 -100,-62 -80,-54C-52,-50 -22,-68 -6,-92Z', col,
         {sh: [8, -9], ...R}),
       G(-74, -132, 22, c, .7),
       F(circ(-74, -132, 10, 10), c),
       F(circ(-72, -134, 4.5, 4.5), hot),
       F(circ(-68, -76, 6, 6), c),
       S('M-16,-100C-34,-122 -54,-142 -84,-156M-16,-96C-40,-104 -62,-108 -84,-104', '#101A30', 2, {a: .5}),
  ];
  return {
    id: 'monster-moth',
    foot: 36,
    ow: 4,
    parts: [
      {id: 'wing-back', parent: 'body', pivot: [6, -98], rot: 62, shapes: wing(B3)},
      {
        id: 'legs',
        parent: 'body',
        pivot: [4, -66],
        shapes:
            [L('M-6,-66C-10,-56 -8,-50 -2,-46L2,-50C0,-56 2,-60 4,-64ZM12,-66C10,-56 14,-50 20,-46L23,-51C19,-56 19,-60 20,-66Z', B3,
               {sh: null, ri: null, ow: 3})]
      },
      {
        id: 'body',
        parent: 'root',
        pivot: [2, -90],
        shapes: [
          L('M-30,-66C-40,-82 -30,-104 -8,-110L26,-96C34,-82 28,-64 14,-58C2,-52 -20,-54 -30,-66Z', B2, {sh: [-5, -7], ...R}),
          G(-6, -74, 26, c, .6),
          F('M-22,-70C-12,-62 6,-60 18,-66L19,-72C8,-67 -10,-69 -23,-77ZM-24,-84C-12,-76 8,-74 22,-80L22,-86C10,-81 -10,-83 -22,-91Z', c),
        ]
      },
      {
        id: 'head',
        parent: 'body',
        pivot: [16, -104],
        shapes: [
          L('M8,-136C2,-152 2,-166 -8,-178L0,-180C10,-168 14,-152 16,-138ZM28,-138C32,-154 42,-164 54,-168L56,-161C46,-156 40,-148 36,-134Z',
            B1, {sh: null, ...R, ow: 3}),
          L('M-8,-112C-10,-130 4,-142 22,-142C42,-142 52,-128 50,-112C52,-104 44,-96 34,-96C28,-90 12,-90 6,-96C-4,-96 -10,-104 -8,-112Z',
            B1, {sh: [-5, -7], ...R}),
        ]
      },
      {
        id: 'eyes',
        parent: 'head',
        pivot: [26, -114],
        shapes: [...glowEye(14, -116, c, hot, 8, 11, -5), ...glowEye(38, -116, c, hot, 7, 11, 5)]
      },
      {id: 'wing-front', parent: 'body', pivot: [-6, -98], rot: -6, shapes: wing(B1)},
    ].map(p => ({rot: 0, ...p}))
  };
}
export function beast(el = 'earth') {
  const [c, hot] = ELEMENT[el];
  const R = {rc: c, ri: [2.4, 2.8]};
  const lg = (x, col) =>
      [L(`M${x - 14},-44L${x + 12},-44C${x + 12},-26 ${x + 12},-16 ${x + 18},-8C${x + 20},-4 ${x + 18},0 ${x + 14},0L${x - 12},0C${
             x - 16},-14 ${x - 16},-30 ${x - 14},-44Z`,
         col, R),
       F(`M${x - 3},0L${x},-7L${x + 3},0ZM${x + 6},0L${x + 9},-7L${x + 12},0Z`, '#F2E3BC')];
  const crystal = (x, y, h, w, a) => xform(`M${- w},0L${- w * .7},${- h * .62}L0,${- h}L${w * .8},${- h * .55}L${w},0Z`, {rot: a, x, y});
  const cr = (x, y, h, w, a) => [L(crystal(x, y, h, w, a), c, {sh: [-w * .7, -2], sc: c, ri: null, g: [[0, hot], [1, c]], ow: 3.4})];
  return {
    id: 'monster-rootback',
    foot: 74,
    ow: 4,
    parts: [
      {
        id: 'tail',
        parent: 'body',
        pivot: [-70, -64],
        rot: 0,
        shapes: [L('M-64,-74C-84,-84 -98,-78 -108,-92C-110,-74 -98,-58 -66,-56Z', B2, R)]
      },
      {id: 'leg-back-far', parent: 'root', pivot: [-40, -42], shapes: lg(-34, B3)},
      {id: 'leg-front-far', parent: 'root', pivot: [46, -42], shapes: lg(44, B3)},
      {
        id: 'crystals',
        parent: 'body',
        pivot: [-10, -100],
        shapes: [
          G(-14, -120, 62, c, .5, {under: 1}), ...cr(-52, -92, 44, 13, -34), ...cr(28, -104, 46, 13, 18), ...cr(-24, -104, 62, 16, -14),
          ...cr(4, -108, 54, 14, 4)
        ]
      },
      {
        id: 'body',
        parent: 'root',
        pivot: [-10, -60],
        shapes: [
          L('M-74,-58C-78,-94 -48,-118 -8,-120C34,-122 62,-104 66,-70C66,-42 46,-28 8,-28C-40,-26 -72,-32 -74,-58Z', B1,
            {sh: [-8, -12], ...R}),
          S('M-56,-84L-42,-76L-46,-62L-30,-52M-20,-104L-12,-92L-20,-80', c, 3.4),
        ]
      },
      {id: 'leg-back-near', parent: 'root', pivot: [-56, -42], shapes: lg(-56, B2)},
      {id: 'leg-front-near', parent: 'root', pivot: [22, -42], shapes: lg(22, B2)},
      {
        id: 'jaw',
        parent: 'head',
        pivot: [58, -52],
        rot: 4,
        shapes: [L('M46,-56L104,-50C104,-38 92,-30 74,-32C58,-34 48,-44 46,-56Z', B2, R)]
      },
      {
        id: 'head',
        parent: 'body',
        pivot: [52, -74],
        shapes: [
          L('M40,-106C38,-120 44,-130 56,-134C58,-122 62,-114 66,-110Z', B2, R),
          L('M34,-78C34,-102 54,-114 76,-108C94,-104 112,-86 114,-64C114,-52 102,-48 86,-48C64,-46 36,-50 34,-78Z', B1,
            {sh: [-6, -10], ...R}),
          F(circ(106, -68, 3, 2.4), '#101A30'),
          L('M86,-50C86,-60 92,-66 100,-72C104,-62 102,-52 96,-47Z', '#F2E3BC', {sh: [-2, -2], ow: 2.6}),
          L('M66,-49C64,-58 68,-64 74,-70C80,-60 80,-52 75,-47Z', '#F2E3BC', {sh: [-2, -2], ow: 2.6}),
        ]
      },
      {id: 'eyes', parent: 'head', pivot: [80, -82], shapes: glowEye(80, -84, c, hot, 8.5, 10, 5)},
    ].map(p => ({rot: 0, ...p}))
  };
}
export function boss(el = 'fire') {
  const [c, hot] = ELEMENT[el];
  const R = {rc: c, ri: [3, 3.4]};
  const cone = 'M-92,-250C-72,-292 -44,-352 -24,-392C-14,-408 14,-408 24,-392C46,-352 78,-292 100,-252C52,-224 -44,-222 -92,-250Z';
  const candle = (x, y, h) =>
      [L(`M${x - 8},${y - h}L${x + 8},${y - h}L${x + 9},${y}L${x - 9},${y}Z`, '#F2E3BC', {sh: [-4, -2], ow: 3}),
       S(`M${x},${y - h}L${x + 2},${y - h - 8}`, '#101A30', 3)];
  const hand = (x, y) => [L(
      `M${x - 18},${y - 14}C${x - 24},${y + 6} ${x - 18},${y + 20} ${x - 4},${y + 24}C${x + 14},${y + 24} ${x + 22},${y + 8} ${x + 18},${
          y - 14}Z`,
      '#8C97A8', {sh: [-5, -6], ...R})];
  const slv = (x, col) =>
      [L(`M${x - 22},-232C${x - 40},-200 ${x - 50},-160 ${x - 52},-128C${x - 30},-112 ${x + 20},-112 ${x + 36},-128C${x + 38},-160 ${
             x + 34},-204 ${x + 22},-232Z`,
         col, {sh: [-9, -8], ...R}),
       F(`M${x - 52},-128C${x - 30},-112 ${x + 20},-112 ${x + 36},-128L${x + 36},-137C${x + 20},-122 ${x - 30},-122 ${x - 51},-137Z`,
         '#E0A860')];
  return {
    id: 'boss-snuffer',
    foot: 140,
    ow: 5,
    iw: 2.2,
    parts: [
      {id: 'arm-back', parent: 'body', pivot: [72, -222], rot: -40, move: [20, 4], shapes: slv(78, B3)},
      {id: 'hand-back', parent: 'arm-back', pivot: [72, -124], rot: 0, shapes: hand(72, -112)},
      {
        id: 'robe-back',
        parent: 'body',
        pivot: [0, -200],
        shapes:
            [L('M-112,-20C-112,-90 -80,-190 -40,-220L60,-220C100,-190 128,-90 126,-20L96,-4L66,-20L34,-2L4,-20L-28,-2L-58,-20L-86,-4Z',
               '#2A3157', {sh: [-8, -6], ...R})]
      },
      {
        id: 'body',
        parent: 'root',
        pivot: [0, -60],
        shapes: [
          L('M-124,-8C-132,-84 -102,-196 -58,-238C-22,-262 40,-262 72,-238C114,-196 142,-84 134,-8L108,-22L82,-4L52,-22L22,-2L-8,-22L-38,-2L-66,-20L-96,-4Z',
            B2, {sh: [-12, -10], ...R}),
          L('M-34,-92C-40,-150 -14,-190 14,-192C44,-190 70,-150 62,-92C38,-78 -10,-78 -34,-92Z', '#101A30', {sh: null, ri: null, ow: 4}),
          G(14, -128, 76, c, .9),
          F('M-28,-96C-32,-146 -8,-182 14,-184C38,-182 62,-146 56,-96C36,-84 -8,-84 -28,-96Z', c, {g: [[0, '#7A2438'], [1, c]]}),
          F('M-4,-96C-16,-118 2,-132 6,-160C26,-142 42,-122 32,-96C24,-86 4,-86 -4,-96Z', hot),
          F('M6,-96C0,-110 10,-118 12,-132C22,-122 28,-108 22,-96C18,-90 10,-90 6,-96Z', '#FFFFFF'),
          S('M-32,-120L60,-120M-24,-152L52,-152M14,-190L14,-84M-10,-180L-12,-86M38,-180L40,-86', '#E0A860', 5),
          S('M-34,-92C-40,-150 -14,-190 14,-192C44,-190 70,-150 62,-92C38,-78 -10,-78 -34,-92Z', '#E0A860', 6),
        ]
      },
      {
        id: 'collar',
        parent: 'body',
        pivot: [4, -236],
        shapes: [
          ...candle(-88, -222, 52), ...candle(-110, -208, 30), ...candle(110, -222, 60), ...candle(132, -208, 36),
          L('M-124,-214C-108,-250 -46,-262 10,-262C66,-262 128,-250 144,-214C124,-190 60,-192 10,-178C-40,-192 -104,-190 -124,-214Z',
            '#6B4A3A', {sh: [-6, -9], rc: '#E0A860'})
        ]
      },
      {
        id: 'head',
        parent: 'body',
        pivot: [6, -246],
        shapes: [
          L('M-54,-276C-52,-226 -24,-206 10,-206C44,-206 70,-228 72,-276Z', '#1B2342', {sh: null, ri: null}),
        ]
      },
      {
        id: 'eyes',
        parent: 'head',
        pivot: [16, -240],
        shapes: [G(16, -238, 46, c, .35), ...glowEye(-8, -243, c, hot, 14, 17, -8), ...glowEye(40, -243, c, hot, 13, 17, 8)]
      },
      {
        id: 'helmet',
        parent: 'head',
        pivot: [4, -256],
        rot: -3,
        scale: .78,
        move: [2, -16],
        shapes: [
          L(circ(0, -414, 15, 15), '#C98A4B', {sh: [-4, -4]}),
          F(circ(0, -414, 7, 7), '#101A30'),
          L(cone, '#A86A3A', {sh: [-14, -12]}),
          F('M-92,-250C-44,-222 52,-224 100,-252L91,-268C50,-243 -40,-241 -84,-266ZM-55,-320C-30,-308 34,-308 58,-321L50,-335C28,-323 -24,-322 -48,-334Z',
            '#E0A860'),
          S('M-30,-262L-14,-300L-24,-318M66,-276L54,-300', '#5A3426', 4),
        ]
      },
      {
        id: 'weapon',
        parent: 'hand-front',
        pivot: [-82, -108],
        rot: 0,
        shapes: [
          L('M-87,-330L-77,-330L-77,16L-87,16Z', '#6B4330', {sh: [-4, 0]}),
          L('M-82,-344C-40,-366 -18,-340 -22,-312L-32,-312C-34,-332 -50,-342 -78,-328Z', '#C98A4B', {sh: [-3, -4]}),
          L('M-58,-256C-52,-276 -42,-300 -34,-312C-30,-318 -22,-318 -18,-312C-10,-300 2,-276 8,-258C-10,-246 -40,-246 -58,-256Z', '#A86A3A',
            {sh: [-6, -5]}),
          F('M-58,-256C-40,-246 -10,-246 8,-258L4,-267C-10,-256 -38,-256 -54,-266Z', '#E0A860'),
        ]
      },
      {id: 'arm-front', parent: 'body', pivot: [-62, -222], rot: 26, move: [-18, 4], shapes: slv(-62, B1)},
      {id: 'hand-front', parent: 'arm-front', pivot: [-72, -122], rot: -26, shapes: hand(-82, -112)},
    ].map(p => ({rot: 0, ...p}))
  };
}
export const m1 = blob('fire'), m2 = moth('air'), m3 = beast('earth'), b1 = boss('fire');
