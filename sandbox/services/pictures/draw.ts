import type { Product } from '../../group/products';
import { textHash } from '../../server/random';
import { type Colours, shapes } from './shapes';

const HUES = [4, 22, 38, 96, 142, 172, 204, 222, 262, 328, 348];

/** A brand keeps its colour; a variety shifts it a little, so that neighbours on a shelf differ. */
function getColours({ brand, subgroup }: Product): Colours {
  const hue = HUES[Math.abs(textHash(brand)) % HUES.length] ?? 0;
  const shifted = (hue + (Math.abs(textHash(subgroup)) % 5) * 14) % 360;
  return {
    main: `hsl(${hue} 62% 50%)`,
    dark: `hsl(${hue} 60% 36%)`,
    accent: `hsl(${shifted} 75% 64%)`,
    pale: `hsl(${hue} 55% 93%)`,
  };
}

export const drawProduct = (product: Product): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200"><ellipse cx="100" cy="178" rx="62" ry="7" fill="#111418" opacity=".08"/>${shapes[product.shape](getColours(product))}</svg>`;
