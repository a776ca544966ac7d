// What several companions wear and carry.
import * as Look from '../../look/source/chars.mjs';
import {L, circ, shift} from './kit.mjs';

export const look = f => Object.fromEntries(f.parts.map(p => [p.id, p.shapes])), ranger = look(Look.ranger), warrior = look(Look.warrior),
             singer = look(Look.singer);
export const TORSO = 'M-20,-95C-29,-91 -33,-82 -34,-70C-35,-62 -36,-56 -38,-50L38,-50C36,-58 34,-64 33,-72C32,-83 28,-91 18,-95Z';
export const sash = (c, w = 10, d = 0) =>
                 L(`M-40,${- 60 + d}L39,${- 60 + d}L40,${- 60 + d + w}L-41,${- 60 + d + w}Z`, c, {sh: [-3, -3], ow: 3}),
             buckle = (c, x = 6) => L(`M${x},-63L${x + 18},-63L${x + 18},-47L${x},-47Z`, c, {sh: [-3, -3], ow: 2.5});
export const fluff = (pts, r, c) => L(pts.map(([x, y, k = 1]) => circ(x, y, r * k)).join(''), c, {sh: [-3, -4]});
// broad people: shoulders further out, as the mock-up of the warrior has them
export const WIDE = {
  body: {pivot: [0, -50], shapes: []},
  'arm-back-upper': {pivot: [30, -84], scale: 1.1},
  'arm-back-lower': {pivot: [28.5, -60]},
  'weapon-back': {pivot: [28, -38]},
  'arm-front-upper': {pivot: [-32, -84], scale: 1.18},
  'arm-front-lower': {pivot: [-33.5, -60]},
  weapon: {pivot: [-33.5, -38]},
  front: {pivot: [-33.5, -38]},
  'leg-back': {pivot: [-20, -48]},
  'foot-back': {pivot: [-20, -10]},
  'leg-front': {pivot: [18, -48]},
  'foot-front': {pivot: [18, -10]}
};
export const wide = parts => Object.fromEntries(Object.entries({...parts, body: WIDE.body}).map(([k, v]) => {
  const p = Array.isArray(v) ? {shapes: v} : v,
        dx = {
          'arm-back-upper': 10,
          'arm-back-lower': 10,
          'weapon-back': 9.5,
          'arm-front-upper': -16,
          'arm-front-lower': -16,
          weapon: -16,
          front: -16,
          'leg-back': -6,
          'foot-back': -6,
          'leg-front': 4,
          'foot-front': 4
        }[k] ??
      0;
  return [k, {...p, shapes: shift(p.shapes.flat(Infinity).filter(Boolean), dx), ...(WIDE[k] ?? {}), ...(k === 'body' ? WIDE.body : {})}];
}));
// the string of a bow follows the hand
export function drawn(bow, x, y, c) {
  const to = dx => bow.map(s => s.k === 'S' ? {...s, c, d: `M${x - 8},${y - 66}L${x - 16 - dx},${y}L${x - 8},${y + 66}`} : s);
  return {shapes: to(0), more: {'bow-half': to(14), 'bow-drawn': to(28)}};
}
export function arrow(x, y, c, tip = '#DCE6F0') {
  return [
    L(`M${x - 18},${y - 2}L${x + 34},${y - 2}L${x + 34},${y + 2}L${x - 18},${y + 2}Z`, '#C98A4B', {sh: null, ri: null, ow: 3}),
    L(`M${x + 32},${y - 7}L${x + 50},${y}L${x + 32},${y + 7}L${x + 36},${y}Z`, tip, {sh: [-1, -3], ow: 3}),
    L(`M${x - 20},${y - 7}L${x - 8},${y - 7}L${x - 4},${y}L${x - 8},${y + 7}L${x - 20},${y + 7}L${x - 15},${y}Z`, c, {sh: [-1, -3], ow: 3})
  ];
}
