import { readFileSync, writeFileSync } from 'node:fs';

/**
 * Changes a file that Capacitor's command line has made: each place, a text or a pattern, gives way to a text, in which
 * `$&` is the place itself. One that the file no longer has stops everything: what belongs there would be missing in the app.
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
