// The rows of a table of content/balance, as objects.
import fs from 'fs';
export function table(name) {
  const file = new URL(`../balance/${name}.csv`, import.meta.url);
  const [head, , ...rows] = fs.readFileSync(file, 'utf8').trim().split('\n').map(line => line.trim().split(','));
  return rows.map(row => Object.fromEntries(head.map((column, i) => [column, row[i]])));
}
