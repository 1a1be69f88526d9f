import type { Level } from '../contexts/screen-contexts';
import { formatStore, formatTitle } from '../figures/format-names';
import type { SalesInfo } from '../records';

const KEYS = {
  flag: { id: '_id', name: '_name' },
  regional: { id: '_id', name: '_name' },
  store: { id: '_id', name: '_storeIdName' },
  sector: { id: '_sectorId', name: '_sectorName' },
  section: { id: '_sectionId', name: '_sectionName' },
} as const;

/** The id of a row itself, not of what it belongs to. */
export const idOf = (level: Level, info: SalesInfo) => info[KEYS[level].id];

/** The name of a row as the service writes it. A store's is its code, "B031". */
export const nameOf = (level: Level, info: SalesInfo) => info[KEYS[level].name];

/**
 * A row's name as menus and headings show it. A store is "B031 - Tambaú", or "B031 - " as long as its name is missing.
 */
export const labelOf = (level: Level, info: SalesInfo): string =>
  level === 'store'
    ? `${info._storeIdName ?? ''} - ${formatStore(info._name)}`
    : formatTitle(nameOf(level, info));

/** A row's label, but nothing as long as a store's code or name is missing. */
export const cardTitleOf = (level: Level, info: SalesInfo): string =>
  level === 'store' && !(info._storeIdName && info._name) ? '' : labelOf(level, info);
