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

/** "B031 - Tambaú"; nothing as long as one half is missing. */
export const storeLabel = ({ _storeIdName, _name }: SalesInfo) =>
  _storeIdName && _name ? `${_storeIdName} - ${formatStore(_name)}` : '';

/** A row's name as menus and headings show it. A store without a name still has its code there: "B031 - ". */
export const labelOf = (level: Level, info: SalesInfo): string =>
  level === 'store'
    ? `${info._storeIdName ?? ''} - ${formatStore(info._name)}`
    : formatTitle(nameOf(level, info));
