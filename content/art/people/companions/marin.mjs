// Marin: blue bob with a shell, drop staff
import {F, S, arms, cheeks, circ, eyes, legs, mouth, person, xform} from '../kit.mjs';
import {singer} from '../clothes.mjs';
import {still} from '../gestures.mjs';
import {B, drift, strands, sway} from '../things.mjs';

export const id = 1003;
export const onCards = [204, -10];
export const skills = ['droplet-splash', 'musical-notes', 'waves', 'music-spell'];

export const figure = () => person({
  id: 'marin',
  parts: {
    ...arms({far: '#E9D3AE'}),
    ...legs(),
    'hair-back': singer['hair-back'],
    torso: singer.torso,
    skirt: singer.skirt,
    scarf: singer.scarf,
    head: singer.head,
    face: [...cheeks('rosy'), ...singer.face.slice(3)],
    mouth: mouth('rosy'),
    eyes: eyes('#3FA9FF'),
    'hair-front': singer['hair-front'],
    'weapon-back': singer.weapon
  },
  stance: {F: 10, f: -30, B: -50, b: -26, aimB: -82}
});

// Marin hums, and the sea is nearly asleep
export const habits = {
  hand: 'back',
  own: {
    idle: ({M, H}) =>
        M(3.2,
          [
            [[0, still], [.8, {lean: 3, look: 7, x: 3, y: 1.5}], [1.6, still], [2.4, {lean: -3, look: -6, x: -3, y: 1.5}], [3.2, still]],
            [[0, still], [.8, {F: [-14], aimB: [2]}], [1.6, {F: [-4]}], [2.4, {F: [10], aimB: [-2]}], [3.2, still]]
          ],
          {
            loop: true,
            wind: 70,
            show: {
              eyes: [[0, 'eyes'], [.5, 'eyes-shut'], [2, 'eyes']],
              mouth: [[0, 'mouth'], [.5, 'mouth-o'], [1.2, 'mouth'], [1.35, 'mouth-o'], [2, 'mouth']]
            }
          }),
    shout: ({M, H, high}) =>
        M(.8, [[
            [0, still], [.14, {lean: 6, look: 6, y: 8, ...H(10, -70)}], [.29, {lean: -8, look: -11, y: -3, ...high(2), ...H(46, -74)}],
            [.44, {lean: -5, look: -7, x: 3, ...high(-2, -78), ...H(50, -80)}],
            [.58, {lean: -8, look: -10, x: -2, y: -2, ...high(1, -92), ...H(46, -72)}], [.8, still]
          ]],
          {
            wind: 300,
            show: {
              eyes: [[0, 'eyes'], [.2, 'eyes-happy'], [.68, 'eyes']],
              mouth: [[0, 'mouth'], [.22, 'mouth-wide'], [.42, 'mouth-o'], [.52, 'mouth-wide'], [.66, 'mouth']]
            }
          })
  }
};

// Marin hums to the sea
export const picture = {
  stance: {F: -18, f: -96, B: -50, b: -26, aimB: -84},
  eyes: 'eyes-shut',
  mouth: 'mouth-o',
  parts: {},
  fine: {
    'hair-front': strands(
        'M-34,-158C-44,-144 -48,-126 -46,-110M10,-180C-8,-178 -24,-168 -32,-152M32,-168C38,-158 44,-146 46,-134M-8,-152C-14,-142 -18,-130 -20,-116',
        '#2F78C0', 'M-4,-182C-18,-178 -30,-168 -38,-152M38,-172C46,-160 50,-146 50,-130', '#A8DCFF'),
    'hair-back': strands('M-46,-132C-52,-118 -50,-104 -42,-94M-36,-128C-40,-114 -38,-102 -32,-92', '#235A96'),
    skirt: strands('M-24,-48C-30,-40 -33,-32 -36,-24M-6,-48L-8,-20M14,-48L17,-20M28,-46C32,-38 35,-32 38,-26', '#B9CCEA'),
    torso: strands('M-22,-84C-26,-74 -28,-64 -30,-54M22,-84C24,-74 26,-64 27,-54', '#B9CCEA')
  },
  scene: [
    [
      'wave', 0, 0,
      [
        F('M-138,2C-136,-40 -112,-66 -80,-66C-58,-66 -44,-52 -46,-38C-52,-48 -66,-50 -74,-42C-84,-30 -74,-14 -54,-8C-10,2 70,-2 134,-14C132,2 118,10 90,12L-90,12C-118,12 -138,10 -138,2Z',
          '#3F94D8', {g: [[0, '#8FD8F6'], [.6, '#3F94D8'], [1, '#2A6CB0']]}),
        F('M-138,2C-136,-40 -112,-66 -80,-66C-58,-66 -44,-52 -46,-38C-50,-54 -66,-60 -80,-59C-106,-57 -126,-34 -130,2Z', '#E6F7FF',
          {a: .85}),
        S('M-110,-6C-104,-26 -96,-36 -84,-40M-60,0C-20,6 50,4 104,-4', '#BFEAFF', 3, {a: .8})
      ]
    ],
    [
      'gull', 96, -82,
      [
        B('M90,0L92,-66L104,-66L106,0Z', '#7A5A4E'), B('M86,-72L110,-72L110,-62L86,-62Z', '#A08468'),
        B('M78,-86C84,-104 104,-106 112,-92C118,-90 124,-90 130,-94C126,-80 116,-74 102,-73C90,-73 80,-76 78,-86Z', '#FFFDF4'),
        B(circ(84, -98, 10), '#FFFDF4', {sh: [-2, -3]}), F('M100,-92C108,-94 116,-92 124,-88C116,-82 106,-82 98,-84Z', '#A9B8CC'),
        F('M76,-98L65,-94L76,-93Z', '#FFB338'), F(circ(81, -100, 1.8), '#16203A')
      ]
    ],
    [
      'note-a', -98, -150, [F(xform(
                                  'M0,0C-6,-2 -8,5 -2,6C4,6 4,2 4,-2L4,-18L14,-21L14,-15L7,-13L7,0C7,9 -12,12 -10,2C-9,-4 -4,-5 0,-3Z',
                                  {sx: -1, sy: 1, x: -98, y: -150}),
                              '#BFEAFF')]
    ],
    [
      'note-b', 112, -176,
      [F(xform(
             'M0,0C-6,-2 -8,5 -2,6C4,6 4,2 4,-2L4,-18C8,-16 12,-14 11,-6C10,-10 7,-10 7,-9L7,0C7,9 -12,12 -10,2C-9,-4 -4,-5 0,-3Z',
             {sx: -1, sy: 1, x: 112, y: -176}),
         '#8FD8F6')]
    ]
  ],
  moves: [
    [[0, {}], [1.2, {'wave.x': 3, 'wave.sy': 1.05}], [2.4, {}], [3.6, {'wave.x': -3, 'wave.sy': .97}], [4.8, {}]], sway('gull', 1.4),
    drift('note-a', 6, 12), drift('note-b', -6, 10)
  ]
};
