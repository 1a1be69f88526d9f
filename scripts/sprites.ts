import { readFileSync, writeFileSync } from 'node:fs';
import { ICONS, isSection, SYMBOLS } from '../house/kelpa/src/icon/names';

/**
 * Makes the files of icons for the UI kit from the drawings that its table of names lists. Run it after a change of that
 * table: `npm run sprites`.
 */

const drawings = 'node_modules/@phosphor-icons/core/assets';
const folder = 'house/kelpa/src/icon';

/** What stands inside the drawing's own frame of 256 by 256. `usual` is the style of a drawing that names none. */
function content(drawing: string, usual: string): string {
  const [file, style = usual] = drawing.split('/');
  const suffix = style === 'regular' ? '' : `-${style}`;
  const svg = readFileSync(`${drawings}/${style}/${file}${suffix}.svg`, 'utf8');
  return svg.replace(/^<svg[^>]*>/, '').replace('</svg>', '');
}

function writeIcons(file: string) {
  const outlines = Object.entries(ICONS).map(([name, drawing]) => {
    const [, outline] = /^<path d="([^"]+)"\/>$/.exec(content(drawing, 'regular')) ?? [];
    if (!outline) throw new Error(`"${drawing}" is more than one outline`);
    return [name, outline];
  });
  writeFileSync(`${folder}/${file}`, `${JSON.stringify(Object.fromEntries(outlines), null, 2)}\n`);
}

function writeSprite(file: string, holds: (name: string) => boolean) {
  const symbols = Object.entries(SYMBOLS)
    .filter(([name]) => holds(name))
    .map(([name, drawing]) => {
      const id = name.replace(/ /g, '-');
      return `<symbol id="${id}" viewBox="0 0 256 256">${content(drawing, 'duotone')}</symbol>`;
    });
  writeFileSync(
    `${folder}/${file}`,
    `<svg xmlns="http://www.w3.org/2000/svg">\n${symbols.join('\n')}\n</svg>\n`,
  );
}

writeIcons('icons.json');
writeSprite('symbols.svg', (name) => !isSection(name));
writeSprite('sections.svg', isSection);
