import { readFileSync, writeFileSync } from 'node:fs';
import { ICONS, isSection, SYMBOLS } from '../house/kelpa/src/icon/names';

/** `npm run icons`: makes the UI kit's files of icons from its table of names. Run it after a change of that table. */

const DRAWINGS_FOLDER = 'node_modules/@phosphor-icons/core/assets';
const ICON_FOLDER = 'house/kelpa/src/icon';

/** What a drawing has inside its own `<svg>`, which is 256 by 256. */
function readDrawing(drawing: string, defaultStyle: string): string {
  const [file, style = defaultStyle] = drawing.split('/');
  const suffix = style === 'regular' ? '' : `-${style}`;
  const svg = readFileSync(`${DRAWINGS_FOLDER}/${style}/${file}${suffix}.svg`, 'utf8');
  return svg.replace(/^<svg[^>]*>/, '').replace('</svg>', '');
}

function writeIcons(file: string) {
  const outlines = Object.entries(ICONS).map(([name, drawing]) => {
    const [, outline] = /^<path d="([^"]+)"\/>$/.exec(readDrawing(drawing, 'regular')) ?? [];
    if (!outline) throw new Error(`"${drawing}" is more than one outline`);
    return [name, outline];
  });
  writeFileSync(
    `${ICON_FOLDER}/${file}`,
    `${JSON.stringify(Object.fromEntries(outlines), null, 2)}\n`,
  );
}

function writeSprite(file: string, includes: (name: string) => boolean) {
  const symbols = Object.entries(SYMBOLS)
    .filter(([name]) => includes(name))
    .map(([name, drawing]) => {
      const id = name.replace(/ /g, '-');
      return `<symbol id="${id}" viewBox="0 0 256 256">${readDrawing(drawing, 'duotone')}</symbol>`;
    });
  writeFileSync(
    `${ICON_FOLDER}/${file}`,
    `<svg xmlns="http://www.w3.org/2000/svg">\n${symbols.join('\n')}\n</svg>\n`,
  );
}

writeIcons('icons.generated.json');
// The pictograms of the store's sections, such as the bakery, have their own file: no first screen shows them.
writeSprite('symbols.svg', (name) => !isSection(name));
writeSprite('sections.svg', isSection);
