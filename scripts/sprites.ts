import { readFileSync, writeFileSync } from 'node:fs';
import { ICONS, SYMBOLS } from '../house/kelpa/src/icon/names';

const drawings = 'node_modules/@phosphor-icons/core/assets';
const folder = 'house/kelpa/src/icon';

function symbol(name: string, drawing: string, usual: string): string {
  const [file, style = usual] = drawing.split('/');
  const suffix = style === 'regular' ? '' : `-${style}`;
  const svg = readFileSync(`${drawings}/${style}/${file}${suffix}.svg`, 'utf8');
  const body = svg.replace(/^<svg[^>]*>/, '').replace('</svg>', '');
  return `<symbol id="${name.replace(/ /g, '-')}" viewBox="0 0 256 256">${body}</symbol>`;
}

function writeSprite(file: string, names: Record<string, string>, usual: string) {
  const symbols = Object.entries(names).map(([name, drawing]) => symbol(name, drawing, usual));
  writeFileSync(
    `${folder}/${file}`,
    `<svg xmlns="http://www.w3.org/2000/svg">\n${symbols.join('\n')}\n</svg>\n`,
  );
}

writeSprite('icons.svg', ICONS, 'regular');
writeSprite('symbols.svg', SYMBOLS, 'duotone');
