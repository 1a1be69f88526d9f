import { readFileSync, writeFileSync } from 'node:fs';

/**
 * Changes a file that Capacitor's command line has made. Each replacement is a text or a pattern, and what takes its
 * place, as in `String.replace`. When something isn't found any more, everything stops: the app would lack what belongs
 * there.
 */
export function patchFile(file, replacements) {
  let text = readFileSync(file, 'utf8');
  for (const [search, replacement] of replacements) {
    const isFound = typeof search === 'string' ? text.includes(search) : text.search(search) >= 0;
    if (!isFound) throw new Error(`${file} has no ${search} any more`);
    text = text.replace(search, replacement);
  }
  writeFileSync(file, text);
}
