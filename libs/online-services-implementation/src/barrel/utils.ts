/** `Utils` in `barrel.ts`: rules and tables under names that other apps know. */

import { readStepCount } from '@mobile/sales-module';
import { sameDates, sameWeekdays } from '../dates/periods';

export {
  basicContexts,
  calculatePercentage,
  calculatePercentagePoints,
  colorTags,
  contextByVisionType,
  countStepBack as removeStack,
  countStepForward as addStack,
  ctxBySectorMap,
  extractStoreId,
  flowTopic,
  formatController,
  formatDecimal,
  formatMoney as isCurrency,
  formatNumber as isThousands,
  formatStore,
  formatString,
  formatTitle,
  formatValue as useFormatValue,
  handleScroll,
  headerParam,
  ISalesTypeMap,
  i18,
  idxCtxBySector,
  idxProductsByCtx,
  invoiceTypeConversion,
  invoiceTypeLabels,
  logByContext,
  orderSortedSales,
  prevCtx,
  productContexts,
  productTags,
  resetStepCount as resetStack,
  restorePositionScroll,
  sectionByCtx,
  sectionContexts,
  sectorByCtx,
  sectorContexts,
  stateToCheck,
  titleModal,
} from '@mobile/sales-module';
export { optionsDate } from '../dates/format-period';
export { lastSaleTexts as displaysDateAndTime } from '../dates/last-sale';
export { aggregateInvoiceServices, formatterServices } from '../figures/service-rows';
export { path as pathnameRouter } from '../path';

/** Nothing stored yet is no step. */
export const amountStack = async (): Promise<number> => Number(await readStepCount()) || 0;

/** Rows stay as the service orders them. */
export const formatterSales = <Row>({ sales }: { sales?: Row[] }): Row[] => sales ?? [];

/** In spite of their names, none of these is a hook. */
export const Hooks = {
  useDateFormat: () => ({
    useDayOfMonth: sameWeekdays,
    useDateOfMonth: sameDates,
    /** Months are compared with nothing. */
    useMonth: () => '',
  }),
};
