import {
  type ContextKey,
  contextByVisionType,
  type DataKey,
  type ISalesFilters,
  type ISalesRecord,
  idxProductsByCtx,
  isSectionContext,
  numberIn,
  type PathIds,
  productTags,
  sectionToProduct,
  sectorByCtx,
} from '@mobile/sales-module';

/** Which products a page shows, and which siblings it offers. */
export function productsView(by: string, id: string, ids: PathIds, { all }: ISalesFilters) {
  const { commercialMode, visionType } = all;
  const isUserList = by === 'customList';
  const isSections = isSectionContext(by);
  const context: ContextKey = commercialMode ? idxProductsByCtx[visionType] : 'products';
  const menu = commercialMode ? sectorByCtx[visionType] : 'sectors';
  const ofPath = isSections ? ids.section : ids[by as keyof PathIds];
  return {
    by,
    context,
    isUserList,
    isSections,
    chosenId: numberIn(ofPath ?? id),
    filtersKey: isUserList ? ('customList' as const) : context,
    data: ((isSections && sectionToProduct[by]) || (isUserList ? by : context)) as DataKey,
    tabs: (isSections ? by : isUserList ? contextByVisionType[visionType] : menu) as DataKey,
    tabId: (isSections ? '_sectionId' : isUserList ? '_id' : '_sectorId') as
      | '_id'
      | '_sectionId'
      | '_sectorId',
  };
}

export type ProductsView = ReturnType<typeof productsView>;

export const withTags = (sales: ISalesRecord[], tags: number[]): ISalesRecord[] =>
  tags.length ? sales.filter(({ info }) => info._tags?.some((tag) => tags.includes(tag))) : sales;

/** The tags that occur, for the filter page to offer. */
export function tagsIn(sales: ISalesRecord[]): Partial<Record<number, string>> {
  const codes = new Set(sales.flatMap(({ info }) => info._tags ?? []));
  return Object.fromEntries(
    [...codes].filter((code) => code && productTags[code]).map((code) => [code, productTags[code]]),
  );
}
