import {
  contextByVisionType,
  isProductContext,
  isSectorContext,
  sectorByCtx,
} from '../contexts/screen-contexts';
import { formatTitle } from '../figures/names';
import type { PathFields } from '../path/read-path';
import type { CommonFilters } from './filters';

export type BreadCrumbs = Partial<Record<string, string>>;

interface Place {
  path: string;
  url: PathFields;
}

const LEVELS = ['flag', 'regional', 'store'];

/** The names chosen on the way down to a screen, each followed by " / ". */
export function trailOf(
  names: BreadCrumbs,
  ctx: string,
  { path, url }: Place,
  filters: CommonFilters,
  marksUnnamed = false,
): string {
  const { commercialMode, resultContextBySector, visionType } = filters;
  const isOn = (page: string) => path.includes(page);
  const isSectors = isSectorContext(ctx);
  if (commercialMode && resultContextBySector && isOn('list') && isSectors) return '';

  const isBelowLevel = !LEVELS.includes(url.by ?? '') || isOn('products');
  const vision = contextByVisionType[visionType] ?? 'stores';
  const visionSectors = sectorByCtx[visionType] ?? 'sectorsByStore';
  const isSectorOpen = resultContextBySector && isOn('dashboard');
  const steps: [string, boolean][] = [
    [vision, commercialMode && (isSectors || isProductContext(ctx)) && isBelowLevel],
    [
      visionSectors,
      (commercialMode && isSectors && isBelowLevel && !isOn('dashboard')) || isSectorOpen,
    ],
    ['flags', ['regionals', 'stores', 'sectors', 'products'].includes(ctx) && !commercialMode],
    ['regionals', ['stores', 'sectors', 'products'].includes(ctx)],
    ['stores', ['sectors', 'products'].includes(ctx)],
  ];
  return steps
    .filter(([key, isShown]) => {
      const isMarked = marksUnnamed && isSectorOpen && key === visionSectors;
      return isShown && (names[key] || isMarked);
    })
    .map(([key]) => `${formatTitle(names[key])} / `)
    .join('');
}
