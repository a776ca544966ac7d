import * as K from '../kit.mjs';
import {POSTS, along, lamps, life, posts, slabs, theme, water} from '../pieces.mjs';
import * as t from '../things.mjs';
const {mix, drop, WIDE, FRONT} = K;

export const colors = theme(
    ['#10303A', '#1F5A64', '#5A9890', '#DCE0B0'], ['#2E6C6E', '#245C60'], ['#1C484E', '#28585A'], ['#B4C4B4', '#8FA39A', '#5C7C7E'],
    ['#C8D6C2', '#DDD6B4', '#86BEA4', '#9CAEAA'], '#FFD98A');

export const place = {
  seed: 47,
  far: {build: [t.dome, t.dome], town: [330, 980, 1680]},
  middle: [t.shelves, {gap: [52, 92], size: [.66, 1], low: false}],
  sea: 1,
  ground(p, T) {
    slabs(p, T, {w: 128, h: 62, a: [.1, .42]});
    const c = K.way(368, 12, 66, 0);
    p.add(p.path(K.band(c, 8), mix('#B89A5C', T.ground[1], .35)), p.path(K.band(c), mix(T.path, T.ground[1], .2)));
    for (let x = 64; x < WIDE; x += 128)
      p.stamp(
          'tile', 60,
          () => p.path('M0,-40L52,0L0,40L-52,0Z', mix('#5A9A94', T.path, .25)) + p.path('M0,-26L34,0L0,26L-34,0Z', '#F2E8C4') +
              p.path(K.xform(drop(0, 0, 12), {rot: -45}), '#E0A848'),
          x, c(x));
    const pool = '#5FB0AC';
    for (let i = 0; i < 17; i++)
      p.stamp(
          'puddle', 130,
          () => p.path(K.lens(126, 30), pool, .5) +
              p.path(K.xform(K.lens(60, 4), {x: -20, y: -6}) + K.xform(K.lens(30, 3), {x: 50, y: 7}), '#E4FFF4', .7),
          p.r() * WIDE, p.between(60, FRONT - 30), p.between(.6, 1.3));
    K.shine(p, T, POSTS);
    K.groups(
        p,
        [
          ['book', 20, () => t.book(p, '#B86A5A'), .9], ['book2', 20, () => t.book(p, '#4E8A9A'), .9],
          [
            'sheet', 16,
            () => p.path('M-11,1L-7,-8L11,-6L8,4Z', '#F6EEDC') + p.path('M-5,-5L7,-4L7,-3L-5,-4ZM-6,-2L6,-1L6,0L-6,-1Z', '#A8A088')
          ],
          ['weed', 20, () => t.tuft(p, T.tuft), .8]
        ],
        40, {c, each: [1, 3]});
    lamps(p, T, [[500, 236], [1150, 505], [1770, 240]]);
    water(p, FRONT + 60, '#2C6C74', '#8CD8CC');
    p.add(
        p.path(`M0,${FRONT + 18}h${WIDE}v20h${- WIDE}Z`, mix(T.patch, '#FFFFFF', .2)),
        p.path(`M0,${FRONT + 38}h${WIDE}v32h${- WIDE}Z`, mix(T.ground[2], '#10303A', .4)));
    K.groups(
        p, [['shelf', 60, () => t.shelves(p, mix(T.mid2, T.ground[2], .4), 1), .6]], 13,
        {from: FRONT + 120, to: FRONT + 210, each: [1, 1], size: [.8, 1.2]});
  },
  edge(p, T) {
    along(p, [
      [110, 'books', () => t.books(p, ['#B86A5A', '#D8B66A', '#4E8A9A', '#8A7AB0'])],
      [480, 'books2', () => t.books(p, ['#4E8A9A', '#C8A45C', '#9A5A62'])], [560, 'jars', () => t.jars(p, '#A8805C')],
      [1010, 'books', () => t.books(p, ['#B86A5A']), 1.2], [1080, 'books2', () => t.books(p, ['#4E8A9A']), .9],
      [1540, 'sign', () => t.sign(p, mix('#8A6A44', T.mid, .2))], [1990, 'jars', () => t.jars(p, '#A8805C'), 1.1]
    ]);
    posts(p, T);
  },
  life: life(
      ['field_pages', -9, 2.4], ['field_pages', 1, 2.8], ['field_pages', 10, 2.4], ['field_bubbles', -5, -6.6], ['field_bubbles', 7, -6.6],
      ['field_glimmers', -3, -2], ['field_glimmers', 6, 1])
};
