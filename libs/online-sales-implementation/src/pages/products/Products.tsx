import { InfiniteList, LoadFailed } from '@mobile/feature-kit';
import {
  ActionBottom,
  countStepForward,
  formatTitle,
  hasFilters,
  headerTags,
  type ISalesRecord,
  LIST_BODY,
  lastUpdateTexts,
  productAddress,
  idxProductsByCtx as productsContextByVisionType,
  type SalesScreen,
  SearchHeader,
  SiblingTabs,
  useCompleteAddress,
  useLoadStatus,
  useOpenedUserList,
  useSales,
  useScreen,
  useStepBack,
} from '@mobile/sales-module';
import { XBody, XButton, XPage, XSkeleton, XText } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { path as root } from '../../path';
import { ListDialog, useListDialog } from './ListDialog';
import { PickBar } from './PickBar';
import { ProductRows } from './ProductRows';
import { tagLabelsOf } from './tags';
import { usePicking } from './use-picking';
import { useProductRows } from './use-product-rows';

const SKELETON_KEYS = Array.from({ length: 10 }, (_, index) => index);
/** All product lists share one scroll position. */
const SCROLL_KEY = 'scroll_position_infinity_scroll';

/** How long placeholders stay after a tap on another section: longer than `simulateReload` keeps them. */
const PLACEHOLDER_MS = 2000;

export function Products() {
  const screen = useScreen();
  return screen ? <OpenProducts screen={screen} /> : null;
}

/** The products of a section, or of one of the user's lists. */
function OpenProducts({ screen }: { screen: SalesScreen }) {
  const { ctx, applicableFilters, tabs, filtersContext } = screen;
  const sales = useSales();
  const { loading: showsPlaceholders, seeByLabels, history, ids, currentSales } = sales;
  const isUserList = ctx === 'customList';
  const openedList = useOpenedList(isUserList);
  // If the address doesn't say whose products to show, the page first waits for the data set that tells.
  const rowsForMissingId = useCompleteAddress(screen);
  const products = useProductRows(screen);
  const { figures, visibleProducts, foundProducts, measure } = products;
  // A user's list as a whole, with what a search hides.
  const listProducts = isUserList ? products.allProducts : undefined;
  const picking = usePicking({ visibleProducts, listProducts, update: figures.update });
  const dialog = useListDialog(isUserList);
  /** After "Comparar à lista": each product has this year's figure beside last year's. */
  const [isComparing, setComparing] = useState(false);
  const goBack = useStepBack();

  const { status, refetch } = useLoadStatus(rowsForMissingId ?? figures);
  const isLoading = showsPlaceholders || (!products.hasRows && status === 'loading');
  // Products are picked in the commercial mode alone. Once that ends, none stay picked.
  const isPicking = applicableFilters.commercialMode && sales.activeModeCreateList;
  const { lastUpdate } = lastUpdateTexts(foundProducts[0]?.info._lastUpdate);
  const trail = sales.getCurrentBreadCrumbs();

  function openProduct({ info, current }: ISalesRecord) {
    if (isPicking) return;
    // In the commercial mode the figures are those of many stores, without one store's price and stock. Outside of it,
    // a store's bread crumb is its code, and `ids.store` its number.
    const storeCode = applicableFilters.commercialMode
      ? undefined
      : sales.breadCrumbs[`storeId=${ids.store}`];
    const { d: allMeasures } = current.indicators;
    const routeState = { info, indicators: allMeasures, trail };
    history.push(`${root}/${productAddress(info, storeCode)}`, routeState);
    sales.analytics('viewDetail');
  }

  function openFilter() {
    void countStepForward();
    history.push(`${root}/filter/${filtersContext}`, {
      ...sales.filters[filtersContext],
      tags: tagLabelsOf(foundProducts),
      // The filter page treats the products of a user's list like all others of the commercial mode.
      context: isUserList
        ? productsContextByVisionType[applicableFilters.visionType]
        : filtersContext,
      // The address says whose products these are: another type would change nothing.
      hiddenVisionType: true,
    });
  }

  const back = () => (isComparing ? setComparing(false) : goBack());

  return (
    <XPage>
      <SearchHeader
        title={(isUserList && formatTitle(openedList.name)) || 'Produtos'}
        subtitle={`${trail}  ${seeByLabels[measure] ?? ''}`}
        tags={headerTags(applicableFilters.commercialMode)}
        skeleton={isLoading}
        filterTop
        hasFilter={hasFilters(sales.filters.all)}
        onClickFilter={openFilter}
        onBack={back}
      >
        {tabs && (
          <SiblingTabs
            {...tabs}
            rows={currentSales[tabs.dataKey].sales}
            skeletons={isLoading ? 10 : 0}
            onSelect={() => {
              sales.setLoading(true);
              setTimeout(() => sales.setLoading(false), PLACEHOLDER_MS);
            }}
          />
        )}
      </SearchHeader>
      <XBody style={LIST_BODY}>
        {lastUpdate && foundProducts.length > 0 && (
          <XText fontSize={12} skeleton={isLoading}>
            {lastUpdate}
          </XText>
        )}
        {applicableFilters.commercialMode && !isComparing && (
          <PickBar
            isUserList={isUserList}
            visibleProducts={visibleProducts}
            picking={picking}
            isBusy={isLoading || figures.isValidating}
            isSearching={products.search !== ''}
            onRemove={dialog.confirmRemoval}
          />
        )}
        {isLoading ? (
          SKELETON_KEYS.map((key) => <XSkeleton key={key} type="image" size="m" width="xl" />)
        ) : !products.hasRows && status === 'failed' ? (
          <LoadFailed onRetry={refetch} />
        ) : (
          <InfiniteList
            hasMore={products.hasMore}
            isLoading={figures.isValidating}
            loadMore={products.loadMore}
            restoreKey={SCROLL_KEY}
          >
            <ProductRows
              rows={visibleProducts}
              search={products.search}
              measure={measure}
              isComparing={isComparing}
              isPicked={isPicking ? picking.isPicked : undefined}
              onOpen={openProduct}
            />
          </InfiniteList>
        )}
      </XBody>
      <ListDialog
        dialog={dialog}
        hasPickedAll={picking.hasPickedAll}
        onRemove={() => void picking.removeFrom(openedList.hash)}
      />
      <ActionBottom
        ctx={filtersContext}
        hideButtonStore
        hideButtonList={isUserList}
        update={refetch}
      >
        {!isComparing && isUserList && !isPicking && visibleProducts.length > 0 && (
          <XButton
            size="xl"
            text="Comparar à lista"
            loading={figures.isValidating}
            onClick={() => setComparing(true)}
          />
        )}
        {applicableFilters.commercialMode && !isUserList && picking.picked.length > 0 && (
          <XButton
            size="xl"
            text="Adicionar à lista"
            loading={figures.isValidating}
            onClick={dialog.openLists}
          />
        )}
      </ActionBottom>
    </XPage>
  );
}

/** `hashList` has the list's products loaded. */
function useOpenedList(isUserList: boolean) {
  const list = useOpenedUserList(isUserList);
  const { hashList, setHashList } = useSales();
  useEffect(() => {
    if (list.hash && hashList !== list.hash) setHashList(list.hash);
  }, [list.hash, hashList, setHashList]);
  return list;
}
