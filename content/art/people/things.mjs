// What stands and floats around people in their pictures, and how it moves.
import {F, G, L, S, circ, drop, line, mix, own, xform} from './kit.mjs';

export const B = (d, c, o = {}) => L(d, c, {ow: 0, line: 0, plain: 1, sh: [-4, -5], ri: [1.6, 2], ...o});
export const shadow = (w = 92, x = 0) => [F(circ(x, 2, w, w * .17), '#0A1228', {a: .34})];
export const flame = (x, y, s = 1) =>
    [G(x, y - 6 * s, 26 * s, '#FFC24A', .8), F(xform('M-7,4C-9,-5 -2,-10 0,-20C7,-11 10,-4 8,4C5,11 -5,11 -7,4Z', {s, x, y}), '#FF9A3B'),
     F(xform('M-3,5C-4,0 0,-4 1,-9C5,-4 6,1 4,5C2,8 -2,8 -3,5Z', {s, x, y}), '#FFF3C4')];
export const stick = (x, y, h = 18, w = 4) =>
    [B(`M${x - w},${y - h}L${x + w},${y - h}L${x + w},${y}L${x - w},${y}Z`, '#F2E3C4'),
     S(`M${x},${y - h}L${x + 1},${y - h - 4}`, '#4A3A48', 1.8)];
export const lamp = (x, y, k = 1) => own('lantern').map(
    s => s.k === 'G' ? {...s, x: (s.x + 26) * k + x, y: (s.y + 50) * k + y, r: s.r * k} :
                       {...s, d: (s.k === 'S' ? line : xform)(xform0(s), {s: k, x, y}), ...(s.w ? {w: s.w * k} : {})});
export const xform0 = s => (s.k === 'S' ? line : xform)(s.d, {x: 26, y: 50});
export const firefly = (x, y) => [G(x, y, 13, '#FFE28A', .9), F(drop(x, y, 2.6), '#FFF6CF')];
export const steam = (x, y, s = 1) => S(line('M0,0C-8,-8 8,-14 0,-24C-8,-34 6,-38 1,-48', {s, x, y}), '#FFF7E6', 4.4 * s, {a: .42});
export const tuft = (x, y, s = 1, c = '#4F9A78') =>
    F(xform(
          'M-12,0C-11,-6 -14,-11 -19,-14C-11,-14 -7,-10 -5,-5C-5,-12 -4,-18 1,-23C2,-16 3,-11 3,-5C6,-10 10,-13 17,-13C12,-9 11,-5 11,0Z',
          {s, x, y}),
      c);
export const jar = (x, y, c, s = 1) =>
    [G(x, y - 12 * s, 24 * s, c, .6), F(xform('M-9,-22C-13,-18 -13,-2 -10,0L10,0C13,-2 13,-18 9,-22Z', {s, x, y}), '#CFF4EC', {a: .5}),
     F(xform('M-9,-10C-4,-13 4,-7 10,-10C11,-4 10,-2 8,-1.6L-8,-1.6C-10,-2 -10,-5 -9,-10Z', {s, x, y}), c),
     B(xform('M-8,-27L8,-27L8,-21L-8,-21Z', {s, x, y}), '#B9783F', {sh: [-2, -2]}),
     F(xform('M-8,-17C-9,-12 -9,-8 -8,-4', {s, x, y}), '#FFFFFF', {a: .5})];
export const chair = (x, c, s = 1) =>
    [B(xform('M-22,-92L-16,-92L-14,-44L-22,-44ZM14,-92L20,-92L22,-44L14,-44Z', {s, x}), c),
     B(xform('M-20,-88L18,-88L18,-78L-20,-78ZM-19,-70L18,-70L19,-60L-19,-60Z', {s, x}), mix(c, '#FFF0C2', .12)),
     B(xform('M-28,-48L26,-48L32,-38L-30,-38Z', {s, x}), mix(c, '#FFF0C2', .2)),
     B(xform('M-26,-38L-20,-38L-22,0L-29,0ZM20,-38L27,-38L31,0L24,0ZM-12,-38L-7,-38L-8,-8L-13,-8ZM8,-38L13,-38L15,-8L10,-8Z', {s, x}),
       mix(c, '#34297A', .2))];
// scene: [id, x, y (pivot), shapes, in front?]; moves: keys of 4.8 s for things and hands
export const sway = (id, a, y = 0) => [[0, {}], [1.2, {[id]: a, [id + '.y']: -y}], [2.4, {}], [3.6, {[id]: -a, [id + '.y']: y}], [4.8, {}]],
             pulse = (id, k = 1.12) => [
                 [0, {}], [.5, {[id + '.sx']: k, [id + '.sy']: k}], [1.1, {[id + '.sx']: .97, [id + '.sy']: .97}],
                 [1.9, {[id + '.sx']: k, [id + '.sy']: k}], [3, {}], [3.7, {[id + '.sx']: k * .99, [id + '.sy']: k * .99}], [4.8, {}]],
             drift = (id, x, y) => [
                 [0, {}], [1.1, {[id + '.x']: x, [id + '.y']: -y}], [2.5, {[id + '.x']: -x * .6, [id + '.y']: -y * .4}],
                 [3.6, {[id + '.x']: x * .4, [id + '.y']: y * .5}], [4.8, {}]];
export const rises = (id, h = 16) => [
                 [0, {[id + '.y']: 6, [id + '.sx']: .8}], [4.79, {[id + '.y']: -h, [id + '.sx']: 1.2}, 'step'],
                 [4.8, {[id + '.y']: 6, [id + '.sx']: .8}]],
             fades = id => ({[id]: [[0, 'ffffff00'], [1.2, 'ffffffff'], [3, 'ffffffff'], [4.7, 'ffffff00'], [4.8, 'ffffff00']]});
export const strands = (dark, c1, light, c2, w = 1.7) => [S(dark, c1, w), ...(light ? [S(light, c2, w)] : [])];
