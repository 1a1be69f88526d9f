import { readFileSync, writeFileSync } from 'node:fs';

/**
 * Changes a file that Capacitor's command line has made. Each change is a place, which is a text or a pattern, and the
 * text that is put there, in which `$&` stands for the place itself. When the file doesn't have a place any more,
 * everything stops: the app would lack what belongs there.
 */
export function edit(file, changes) {
  let text = readFileSync(file, 'utf8');
  for (const [place, ours] of changes) {
    const isThere = typeof place === 'string' ? text.includes(place) : text.search(place) >= 0;
    if (!isThere) throw new Error(`${file} has no place ${place} any more`);
    text = text.replace(place, ours);
  }
  writeFileSync(file, text);
}
