// The title picture, in layers.
import {C} from '../../../look/source/ui.mjs';
import {leaf, drop, circ, mix, n, xform} from '../../../look/source/core.mjs';
import {THEMES, rng, ridge, tree, lampPost, house, tower, tuft, rock} from '../../../look/source/scene.mjs';
import {clip} from '../../../look/source/parts.mjs';
import {whole} from './sizes.mjs';

const T = THEMES.meadow, LEFT = 200,
      TOP = 40;  // the title picture reaches 200 and 40 beyond a window of 1280 x 720
const placed = draw => (p, b) => clip(p, `M${b.x},${b.y}h${b.w}v${b.h}h${- b.w}Z`, p.group(draw(p), {x: b.x + LEFT, y: b.y + TOP}));
const lens = (x, y, a, b) => `M${n(x - a)},${n(y)}C${n(x - a * 0.5)},${n(y - b)} ${n(x + a * 0.55)},${n(y - b)} ${n(x + a)},${
    n(y - b * 0.2)}C${n(x + a * 0.5)},${n(y + b)} ${n(x - a * 0.6)},${n(y + b)} ${n(x - a)},${n(y)}Z`;

// The sun stands a hand above the hills; the dark comes from the right.
function sky(p) {
  const r = rng(4711), [sx, sy] = [236, 318];
  let o = `<rect x="-200" y="-40" width="1680" height="520" fill="${p.d.lin([
    [0, '#14295A'],
    [0.3, '#1F5685'],
    [0.56, '#5B9DA3'],
    [0.74, '#F3B98B'],
    [0.88, '#FFD9A0'],
    [1, '#FFE9BE'],
  ])}"/>`;
  o += p.glow(1330, 60, 860, '#0B1440', 0.85, 520) + p.glow(sx, sy, 520, '#FFD9A0', 0.75, 380);
  for (let i = 0; i < 11; i++) {
    const a = -Math.PI * (0.04 + i * 0.092), w = 0.02 + (i % 3) * 0.012, R = 900;
    o += p.path(
        `M${sx},${sy}L${n(sx + R * Math.cos(a - w))},${n(sy + R * Math.sin(a - w))}L${n(sx + R * Math.cos(a + w))},${
            n(sy + R * Math.sin(a + w))}Z`,
        '#FFE9BE',
        0.09,
    );
  }
  for (let i = 0; i < 90; i++) {
    const x = -180 + r() * 1640, y = -30 + r() * r() * 300, z = 0.7 + r() * r() * 2.2, k = Math.min(1, Math.hypot(x - sx, y - sy) / 520);
    o += p.path(drop(x, y, z, 'tr'), '#FFF7E6', n((0.25 + r() * 0.6) * k));
  }
  o += p.glow(sx, sy, 150, '#FFF7DC', 0.9) + p.path(circ(sx, sy, 60), '#FFF9E6');
  for (const [x, y, w, c, a] of [
           [90, 238, 250, '#FFE3B4', 0.5],
           [430, 262, 190, '#FFE3B4', 0.55],
           [560, 214, 330, '#FFC79A', 0.3],
           [-60, 150, 280, '#FFD0A4', 0.22],
           [820, 286, 260, '#E8A890', 0.26],
           [900, 160, 300, '#4E7FA6', 0.28],
           [1260, 236, 300, '#35608E', 0.4],
           [660, 110, 220, '#6FA8C0', 0.2],
  ])
    o += p.path(leaf(x - w / 2, y, w, 13, 7, 2) + leaf(x - w * 0.22, y - 10, w * 0.5, 12, 6, 2), c, a);
  return o;
}

// a lamp of the road that somebody has put out
const outLamp = (p, x, y, s) => lampPost(p, x, y, s, '#1B3A55') + p.path(xform('M8,-124L26,-124L24,-102L10,-102Z', {s, x, y}), '#35566E') +
    p.stroke(xform('M18,-134C10,-144 26,-150 18,-162C12,-170 20,-176 18,-184', {s, x, y}).replace(/Z$/i, ''), '#C9D6E4', 3 * s, 0.5);

// the tower whose light the wardens keep
function lampTower(p, x, y, s, c, lit) {
  const at = d => xform(d, {s, x, y}), dark = mix(c, '#101A30', 0.25);
  return (
      p.glow(x, y - 170 * s, 130 * s, C.lamp, 0.95) + p.path(at('M-22,0L-15,-146L15,-146L22,0Z'), c) +
      p.path(at('M22,0L15,-146L6,-146L10,0Z'), dark) +
      p.path(at('M-7,-112A7,7 0 0 1 7,-112L7,-96L-7,-96ZM-6,-66A6,6 0 0 1 6,-66L6,-52L-6,-52ZM-9,0L-9,-18A9,9 0 0 1 9,-18L9,0Z'), lit) +
      p.path(at('M-24,-146L24,-146L21,-154L-21,-154Z'), dark) + p.path(at('M-15,-154L15,-154L13,-186L-13,-186Z'), '#FFF3C4') +
      p.path(at('M0,-157C-13,-162 -6,-171 0,-183C8,-172 12,-163 0,-157Z'), '#FF9A3B') +
      p.path(at('M-22,-184L0,-212L22,-184ZM-2,-210L2,-210L2,-222L-2,-222Z'), dark));
}

// The lamp tower, the town it lights, and the road from its gate to the wardens.
function land(p) {
  const r = rng(90210);
  let o = '';
  const mist = (y, h, a) =>
      `<rect x="-200" y="${y}" width="1680" height="${h}" fill="${p.d.lin([[0, '#FFD9A0', 0], [1, '#FFD9A0', a]])}"/>`;
  const hill = (y, amp, seed, step, c) => `<g transform="translate(-200,0)">${p.path(ridge(1680, y, amp, seed, step, 480), c)}</g>`;
  o += hill(372, 30, 5, 210, '#8FB0A8') + hill(390, 20, 17, 150, '#5F9AA0') + mist(350, 70, 0.35);
  const town = '#2B6478', lit = '#FFD66B';
  for (const [x, s] of [[-30, 0.6], [14, 0.74], [62, 0.64], [206, 0.8], [258, 0.62], [306, 0.74], [356, 0.6]])
    o += house(p, x, 418, s * 1.25, mix(town, '#FFD9A0', 0.1), lit);
  for (const [x, s] of [[-8, 0.6], [92, 0.8], [232, 0.72], [332, 0.6]]) o += tower(p, x, 418, s * 0.95, town, lit);
  o += lampTower(p, 148, 424, 1.5, mix(town, '#173F5A', 0.35), lit);
  o += hill(420, 10, 31, 120, T.far);
  for (let x = -210; x < 1500; x += 30 + r() * 34)
    if (!(x > -60 && x < 380)) o += tree(p, x, 436, (x > 1030 && x < 1270 ? 0.4 : 0.5) + r() * 0.2, mix(T.mid, T.far, 0.5), {lit: 0});
  for (let x = -200; x < 1500; x += 66 + r() * 64)
    if (!(x > -30 && x < 370) && !(x > 1030 && x < 1270)) o += tree(p, x, 446 + r() * 10, 0.82 + r() * 0.5, r() > 0.5 ? T.mid : T.mid2);
  o += hill(440, 8, 44, 80, mix(T.mid2, T.ground[0], 0.4));
  o += `<rect x="-200" y="452" width="1680" height="308" fill="${
           p.d.lin([[0, '#6DB87A'], [0.1, '#6DB87A'], [0.36, '#3E9069'], [0.72, '#266358'], [1, '#153E48']])}"/>` +
      hill(448, 6, 23, 70, '#6DB87A');
  const road =
      'M150,448C190,452 200,462 180,474C150,494 200,512 330,528C500,550 600,580 520,640C480,672 400,720 380,760L900,760C880,700 900,650 850,610C780,556 500,528 360,504C270,490 250,474 250,464C250,454 220,448 196,447Z';
  o += p.path(road, '#2F6F5C', 0.7) + p.path(road.replace(/(\d+),(\d+)/g, (m, x, y) => `${x},${y - 4}`), mix('#D9B27A', '#3E9069', 0.35));
  for (let i = 0; i < 30; i++) {
    const t = r(), y = 520 + t * 230, x = 440 + t * 240 + (r() - 0.5) * (80 + t * 260);
    o += p.path(lens(x, y, 14 + t * 30, 3 + t * 5), r() > 0.5 ? '#E9CB94' : '#7F9A70', 0.4);
  }
  for (let i = 0; i < 60; i++) {
    const y = 470 + Math.pow(r(), 0.8) * 280, k = 0.5 + (y - 440) / 320, x = -200 + r() * 1680;
    o += p.path(lens(x, y, (40 + r() * 90) * k, (6 + r() * 8) * k), r() > 0.5 ? '#7CC880' : '#1F5450', n(0.14 + r() * 0.16));
  }
  for (let i = 0; i < 80; i++) {
    const y = 468 + r() * 286, k = 0.5 + ((y - 440) / 320) * 0.9, x = -200 + r() * 1680;
    if (x > 330 && x < 900 && y > 500) continue;
    o += r() > 0.16 ? tuft(p, x, y, k * 0.85, mix(T.tuft, '#2F7A5C', 0.2 + r() * 0.4)) : rock(p, x, y, k * 0.7, T.stone);
  }
  for (let i = 0; i < 60; i++) {
    const y = 470 + r() * 270, x = -200 + r() * 1680, z = 2 + r() * 2.4;
    o += p.path(drop(x, y, z, 'tr') + drop(x - z * 1.7, y + z * 0.6, z * 0.8, 'tl'), i % 3 ? '#FFF3D0' : T.glow, 0.85);
  }
  o += lampPost(p, 268, 470, 0.42) + lampPost(p, 150, 494, 0.6) + lampPost(p, 64, 560, 1.05) + outLamp(p, 1166, 520, 1);
  for (const [x, y, w] of [[275, 471, 60], [160, 496, 80], [80, 566, 140]]) o += p.glow(x, y, w, T.glow, 0.45, w * 0.22);
  o += p.glow(660, 590, 520, C.lamp, 0.42, 130);
  // the meadow's edge, close to the eye
  for (const [x, y, s, c] of [
           [-20, 742, 3.6, '#0E3440'], [70, 752, 3, '#123E48'], [168, 760, 2.6, '#0E3440'], [250, 764, 2, '#123E48'],
           [1050, 764, 2.2, '#123E48'], [1130, 756, 2.8, '#0E3440'], [1226, 750, 3.4, '#123E48'], [1310, 744, 3.8, '#0E3440'],
           [-130, 748, 4, '#123E48'], [1410, 748, 4, '#0E3440']])
    o += tuft(p, x, y, s, c);
  return (o + `<rect x="-200" y="600" width="1680" height="160" fill="${p.d.lin([[0, '#081222', 0], [1, '#081222', 0.8]])}"/>`);
}

export default {
  'title-sky': {...whole(1680, 800), draw: placed(sky)},
  'title-land': {...whole(1680, 800), draw: placed(land)},
  // eyes and core of the snuffer behind the hills
  'title-eyes': {
    ...whole(120, 170, 44),
    draw: (p, b) => p.group(
        p.glow(60, 26, 74, '#FF8A4C', 0.8, 40) + p.path('M28,14L58,27C50,42 32,36 28,14ZM94,12L64,27C72,42 90,36 94,12Z', '#FFE3B0') +
            p.glow(64, 128, 84, '#FF7A3B', 0.85) + p.path('M64,160C34,142 50,120 60,86C82,112 96,140 64,160Z', '#FFC08A') +
            p.path('M64,156C50,146 58,132 63,118C74,132 78,148 64,156Z', '#FFF3D0'),
        {x: b.x, y: b.y},
        ),
  },
  'title-night': {
    ...whole(320, 180),
    draw: (p, b) => `<rect x="${b.x}" y="${b.y}" width="${b.w}" height="${b.h}" fill="${
        p.d.rad(
            [
              [0, '#16304E'],
              [1, '#070E1C'],
            ],
            0.5,
            0.42,
            0.75,
            )}"/>`,
  },
};
