import { formatStore, formatTitle } from '../figures/names';
import type { SalesInfo } from '../records';
import { isSectionContext, isSectorContext, type Vision } from './screen-contexts';

export interface Modes {
  commercialMode?: boolean;
  /** The owners of one sector in place of its owner's sectors. */
  resultContextBySector?: boolean;
  visionType?: Vision;
}

/** Which of a row's ids is its own, in the lists, menus and paths of a context. */
export function itemIdKey(ctx: string, modes: Modes): '_id' | '_sectorId' | '_sectionId' {
  if (isSectionContext(ctx)) return '_sectionId';
  const listsSectors = ctx === 'sectors' || (isSectorContext(ctx) && !modes.resultContextBySector);
  return listsSectors ? '_sectorId' : '_id';
}

/** "B031 - Tambaú"; nothing as long as one half is missing. */
export const storeLabel = ({ _storeIdName, _name }: SalesInfo) =>
  _storeIdName && _name ? `${_storeIdName} - ${formatStore(_name)}` : '';

/** Whether the rows of a context are stores. */
export const listsStores = (ctx: string, modes: Modes) =>
  ctx === 'stores' ||
  Boolean(isSectorContext(ctx) && modes.resultContextBySector && modes.visionType === 3);

/** A row's own name in a context, as the service writes it. */
export const itemName = (ctx: string, modes: Modes, info: SalesInfo): string | undefined =>
  ({ _id: info._name, _sectorId: info._sectorName, _sectionId: info._sectionName })[
    itemIdKey(ctx, modes)
  ];

/** The same in the menus of a context. */
export const itemLabel = (ctx: string, modes: Modes, info: SalesInfo): string =>
  listsStores(ctx, modes) ? storeLabel(info) : formatTitle(itemName(ctx, modes, info));
