import { allLevels, type Level } from '../contexts/screen-contexts';
import { formatTitle } from '../figures/format-names';
import type { SalesInfo } from '../records';
import type { PathIds } from '../screen/address';
import { idOf, nameOf } from '../screen/row-labels';

/**
 * The names of banners, regions, stores… by the part of an address that stands for each: `{ 'flagId=3': 'QUENBY' }`.
 */
export type BreadCrumbs = Partial<Record<string, string>>;

/**
 * The known names, with those of new rows. A row of "all banners that sell one sector" has the sector's name, but not
 * its id: that is among the `requestedIds`.
 */
export function addBreadCrumbs(
  known: BreadCrumbs,
  level: string,
  rows: { info: SalesInfo }[],
  requestedIds: { sectorId?: number } = {},
): BreadCrumbs {
  // Rows of any level may also name the sector and section that their figures are about.
  const namedLevels = allLevels.filter(
    (named) => named === level || named === 'sector' || named === 'section',
  );
  const loadedNames = rows.flatMap(({ info }) => {
    const infoWithSector = {
      ...info,
      _sectorId: info._sectorId ?? requestedIds.sectorId,
    };
    return namedLevels.flatMap((named) => {
      const [id, name] = [idOf(named, infoWithSector), nameOf(named, infoWithSector)];
      return id && name ? [[`${named}Id=${id}`, name] as const] : [];
    });
  });
  // Without news it is the same object, so that nothing is rendered again.
  return loadedNames.every(([part, name]) => known[part] === name)
    ? known
    : { ...known, ...Object.fromEntries(loadedNames) };
}

/** The names above a screen's figures: "Quenby / Paraíba / ". */
export const formatBreadCrumbs = (names: BreadCrumbs, levels: Level[], ids: PathIds): string =>
  levels
    .map((level) => names[`${level}Id=${ids[level]}`])
    .filter(Boolean)
    .map((name) => `${formatTitle(name)} / `)
    .join('');
