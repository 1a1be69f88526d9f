/**
 * What the online sales and the online services have in common. `settings.ts` has in what they differ, and
 * `create-sales-flow.ts` makes a module from that.
 *
 * The words of the sales:
 * - Context (`ctx`): what a screen lists, such as `stores`. `screen-contexts.ts` has them all. React's are something else.
 * - Level: what a row is. Banners (`flag`), regions (`regional`) and stores are the `orgLevels`; they sell sectors,
 *   sections and products.
 * - Commercial mode: lists the sectors of a whole banner, region or store; `visionType` says which of the three.
 * - Common filters: those that hold for all contexts. They are stored as `filters.all`, beside those of each context. A
 *   screen finds its own in `filters[filtersContext]`.
 * - Measure: what is looked at, such as the margin. The filters keep its code as `seeBy`; `measures.ts` has them all.
 * - User access: whose sales the user may see. It stands in the state as `initStateRouter`. Its `perm` is the scope.
 * - Figures: rows of sales. `currentSales[dataKey]` has them for a screen; `data/controllers.ts` tells how they get there.
 */
export * from './components/ActionBottom';
export * from './components/BarCard';
export * from './components/ComparationDate';
export * from './components/GaugeCard';
export * from './components/header-tags';
export * from './components/MenuHorizontal';
export * from './components/PeriodCard';
export * from './components/ProgressBar';
export * from './components/SalesModal';
export * from './components/SearchHeader';
export * from './components/SiblingTabs';
export * from './components/XCardIndicator';
export * from './components/XCardPercent';
export * from './contexts/screen-contexts';
export * from './contexts/tables';
export * from './create-sales-flow';
export { queryOptions } from './data/controllers';
export * from './data/create-sales-call';
export * from './data/header-param';
export * from './data/load-status';
export * from './data/parse-rows';
export * from './data/sales-requests';
export * from './data/use-sales-query';
export * from './dates/comparable-day';
export * from './dates/last-update';
export * from './dates/periods';
export * from './dates/use-date-format';
export * from './figures/changes';
export * from './figures/compare';
export * from './figures/extract-store-id';
export * from './figures/format-names';
export * from './figures/format-sales';
export * from './figures/format-values';
export * from './figures/invoice-types';
export * from './figures/measures';
export * from './figures/percent-of';
export * from './figures/sort-sales';
export * from './figures/tags';
export { CentralList, titleModal } from './lists/CentralList';
export * from './lists/DeleteDialog';
export * from './lists/ManagerList';
export * from './lists/SelectList';
export * from './lists/use-opened-user-list';
export * from './lists/user-list-calls';
export * from './lists/user-list-items';
export * from './lists/user-lists';
export { Filter } from './pages/filter/Filter';
export { List } from './pages/list/List';
export { OnlineSalesSplash } from './pages/OnlineSalesSplash';
export { Detail } from './product/Detail';
export * from './product/material-client';
export * from './product/ProductRow';
export * from './product/product-address';
export * from './product/search-products';
export * from './product/XHeaderProduct';
export * from './records';
export * from './screen/address';
export * from './screen/first-list';
export * from './screen/row-labels';
export * from './screen/sales-screen';
export * from './screen/visible-rows';
export * from './settings';
export * from './state/filters';
export * from './state/has-filters';
export { createSalesProvider } from './state/SalesProvider';
export { itemsPerPage } from './state/sales-state';
export * from './state/use-complete-address';
export * from './state/use-fresh-sales';
export * from './state/use-load-status';
export * from './state/use-open-filter';
export { SalesContext, useSales } from './state/use-sales';
export * from './state/use-sales-navigation';
export * from './state/use-screen';
export * from './state/use-search-text';
export { stateToCheck } from './state/user-access';
export * from './storage/handle-scroll';
export * from './storage/sales-storage';
export * from './storage/step-counter';
export * from './texts/locales';
export * from './texts/look-up';
