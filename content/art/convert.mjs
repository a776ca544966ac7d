// rsvg-convert turns drawings into pixels, and letters into shapes.
import path from 'path';
import {execFileSync} from 'child_process';

export function convert(svg, ...options) {
  try {
    return execFileSync('rsvg-convert', ['--unlimited', ...options], {input: svg, maxBuffer: 1 << 29});
  } catch (error) {
    if (error.code !== 'ENOENT') throw error;
    console.error('rsvg-convert is missing; Debian has it in librsvg2-bin');
    process.exit(1);
  }
}
export const preview = (name, page) => convert(page.toString(), '-o', path.join(import.meta.dirname, 'preview', name + '.png'));
