import { InfiniteList, LoadFailed, useGoBack } from '@mobile/feature-kit';
import {
  ActionBottom,
  addStack,
  displaysDateAndTime,
  formatTitle,
  hasFilters,
  headerTags,
  type ISalesRecord,
  idxProductsByCtx,
  productAddress,
  removeStack,
  type SalesScreen,
  SearchHeader,
  Siblings,
  useCompleteAddress,
  useLoadStatus,
  useOpenedUserList,
  useSales,
  useScreen,
} from '@mobile/sales-module';
import { XBody, XButton, XPage, XSkeleton, XText } from '@team_tovi/kelpa';
import { type CSSProperties, useEffect, useState } from 'react';
import { path as root } from '../../path';
import { ListDialog, useListDialog } from './ListDialog';
import { PickBar } from './PickBar';
import { ProductRows } from './ProductRows';
import { tagsIn } from './tags';
import { usePicking } from './use-picking';
import { useProductRows } from './use-product-rows';

const PLACES = Array.from({ length: 10 }, (_, place) => place);
/** Where the list keeps how far it was scrolled. All product lists share the key. */
const OFFSET_KEY = 'scroll_position_infinity_scroll';

/** Only the list scrolls, not the page: the buttons above it stay in sight. */
const BODY: CSSProperties = {
  display: 'flex',
  flex: '1 1 0',
  flexDirection: 'column',
  gap: 'var(--gap-m)',
  minHeight: 320,
};

/** For how long placeholders stand there when the user goes on to another section, in milliseconds. */
const PLACEHOLDER_MS = 2000;

export function Products() {
  const screen = useScreen();
  return screen ? <OpenProducts screen={screen} /> : null;
}

/** The products of a section, or of one of the user's lists. */
function OpenProducts({ screen }: { screen: SalesScreen }) {
  const { ctx, commonFilters, tabs, filtersKey } = screen;
  const sales = useSales();
  const { loading, seeByLabels, history, ids, currentSales } = sales;
  const isUserList = ctx === 'customList';
  const openedList = useOpenedList(isUserList);
  // If the address doesn't say whose products to show, the page first waits for the data set that tells.
  const lacking = useCompleteAddress(screen);
  const products = useProductRows(screen);
  const { figures, drawn, listed, measure } = products;
  const ofList = isUserList ? products.loaded : undefined;
  const picking = usePicking({ drawn, ofList, update: figures.update });
  const dialog = useListDialog(isUserList);
  const [isComparing, setComparing] = useState(false);
  const goBack = useGoBack();

  const { status: awaited, refetch } = useLoadStatus(lacking ?? figures);
  const phase = products.hasRows ? 'loaded' : awaited;
  const isWaiting = loading || phase === 'loading';
  // Products are picked in the commercial view alone.
  const isPicking = commonFilters.commercialMode && sales.activeModeCreateList;
  const { lastUpdate } = displaysDateAndTime(listed[0]?.info._lastUpdate);
  const trail = sales.getCurrentBreadCrumbs();

  function openProduct({ info, current }: ISalesRecord) {
    if (isPicking) return;
    // In the commercial view the figures are those of many stores, so no store's price and stock belong to them.
    const store = commonFilters.commercialMode
      ? undefined
      : sales.breadCrumbs[`storeId=${ids.store}`];
    const indicators = current.indicators.d;
    history.push(`${root}/${productAddress(info, store)}`, { info, indicators, trail });
    sales.analytics('viewDetail');
  }

  function openFilter() {
    // Counts one screen forward (see `step-counter.ts`).
    void addStack();
    history.push(`${root}/filter/${filtersKey}`, {
      ...sales.filters[filtersKey],
      tags: tagsIn(listed),
      // The filter page treats the products of a user's list like all others of the commercial view.
      context: isUserList ? idxProductsByCtx[commonFilters.visionType] : filtersKey,
      hiddenVisionType: true,
    });
  }

  function back() {
    if (isComparing) return setComparing(false);
    goBack();
    void removeStack();
  }

  return (
    <XPage>
      <SearchHeader
        title={(isUserList && formatTitle(openedList.name)) || 'Produtos'}
        subtitle={`${trail}  ${seeByLabels[measure] ?? ''}`}
        tags={headerTags(commonFilters.commercialMode)}
        skeleton={isWaiting}
        filterTop
        hasFilter={hasFilters(sales.filters.all)}
        onClickFilter={openFilter}
        onBack={back}
      >
        {tabs && (
          <Siblings
            {...tabs}
            rows={currentSales[tabs.dataKey].sales}
            places={isWaiting ? 10 : 0}
            onChoose={() => {
              sales.setLoading(true);
              setTimeout(() => sales.setLoading(false), PLACEHOLDER_MS);
            }}
          />
        )}
      </SearchHeader>
      <XBody style={BODY}>
        {lastUpdate && listed.length > 0 && (
          <XText fontSize={12} skeleton={isWaiting}>
            {lastUpdate}
          </XText>
        )}
        {commonFilters.commercialMode && !isComparing && (
          <PickBar
            isUserList={isUserList}
            drawn={drawn}
            picking={picking}
            isBusy={isWaiting || figures.isValidating}
            isSearching={products.search !== ''}
            onRemove={dialog.askRemoval}
          />
        )}
        {isWaiting ? (
          PLACES.map((place) => <XSkeleton key={place} type="image" size="m" width="xl" />)
        ) : phase === 'failed' ? (
          <LoadFailed onRetry={refetch} />
        ) : (
          <InfiniteList
            hasMore={products.hasMore}
            isLoading={figures.isValidating}
            loadMore={products.loadMore}
            restoreKey={OFFSET_KEY}
          >
            <ProductRows
              rows={drawn}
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
        hasAll={picking.hasAll}
        onRemove={() => void picking.removeFrom(openedList.hash)}
      />
      <ActionBottom ctx={filtersKey} hideButtonStore hideButtonList={isUserList} update={refetch}>
        {!isComparing && isUserList && !isPicking && drawn.length > 0 && (
          <XButton
            size="xl"
            text="Comparar à lista"
            loading={figures.isValidating}
            onClick={() => setComparing(true)}
          />
        )}
        {commonFilters.commercialMode && !isUserList && picking.picked.length > 0 && (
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

/** Name and hash of the user's list that is open. */
function useOpenedList(isUserList: boolean) {
  const list = useOpenedUserList(isUserList);
  const { hashList, setHashList } = useSales();
  useEffect(() => {
    if (list.hash && hashList !== list.hash) setHashList(list.hash);
  }, [list.hash, hashList, setHashList]);
  return list;
}
