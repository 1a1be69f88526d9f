import { InfiniteList, LoadFailed, useGoBack } from '@mobile/feature-kit';
import {
  ActionBottom,
  addStack,
  displaysDateAndTime,
  formatTitle,
  hasFilters,
  headerTags,
  type ISalesRecord,
  loadPhase,
  numberIn,
  productAddress,
  removeStack,
  SearchHeader,
  useSales,
} from '@mobile/sales-module';
import { XBody, XPage, XSkeleton, XText } from '@team_tovi/kelpa';
import { type CSSProperties, useMemo, useState } from 'react';
import { useParams } from 'react-router-dom';
import { path as root } from '../../path';
import { FloatButton, ListDialog, useListDialog } from './ListDialog';
import { PickBar } from './PickBar';
import { ProductRows } from './ProductRows';
import { productsView, tagsIn } from './products-view';
import { Siblings } from './Siblings';
import { useOpenedList } from './use-opened-list';
import { usePicking } from './use-picking';
import { useProductRows } from './use-product-rows';

const PLACES = Array.from({ length: 10 }, (_, place) => place);
/** One place for all product lists, as on every screen that scrolls them. */
const OFFSET_KEY = 'scroll_position_infinity_scroll';

/** The list scrolls, not the page: what belongs to it stays in sight. */
const BODY: CSSProperties = {
  display: 'flex',
  flex: '1 1 0',
  flexDirection: 'column',
  gap: 'var(--gap-m)',
  minHeight: 320,
};

/** The products of a section, or of one of the user's lists. */
export function Products() {
  const { by = '', id = '' } = useParams();
  const sales = useSales();
  const { filters, loading, seeByLabels, history, ids } = sales;
  const { all } = filters;
  const view = useMemo(() => productsView(by, id, ids, filters), [by, id, ids, filters]);
  const { isUserList, context } = view;
  const openedList = useOpenedList(view, id);
  const products = useProductRows(view);
  const { figures, drawn, listed, measure } = products;
  const ofList = isUserList ? products.loaded : undefined;
  const picking = usePicking({ drawn, ofList, update: figures.update });
  const dialog = useListDialog(view);
  const [isComparing, setComparing] = useState(false);
  const goBack = useGoBack();

  const awaited = openedList.menu ?? figures;
  const phase = products.hasRows ? 'there' : loadPhase(awaited);
  const isWaiting = loading || phase === 'waiting';
  const isPicking = sales.activeModeCreateList;
  const { lastUpdate } = displaysDateAndTime(listed[0]?.info._lastUpdate);
  const trail = isUserList
    ? ''
    : sales.getCurrentBreadCrumbs(all.commercialMode ? context : 'products');

  function openProduct({ info, current }: ISalesRecord) {
    if (isPicking) return;
    const stores = all.commercialMode ? [] : (sales.currentSales.stores.sales ?? []);
    const store = stores.find((row) => row.info._id === numberIn(ids.store))?.info._storeIdName;
    const indicators = current.indicators.d;
    history.push(`${root}/${productAddress(info, store)}`, { info, indicators });
    sales.analytics('viewDetail');
  }

  function openFilter() {
    void addStack();
    const screen = isUserList ? 'customList' : context;
    history.push(`${root}/filter/${screen}`, {
      ...filters[view.filtersKey],
      tags: tagsIn(listed),
      context,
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
        tags={headerTags(all.commercialMode)}
        skeleton={isWaiting}
        filterTop
        hasFilter={hasFilters(all)}
        onClickFilter={openFilter}
        onBack={back}
      >
        <Siblings view={view} isLoading={isWaiting} />
      </SearchHeader>
      <XBody style={BODY}>
        {lastUpdate && listed.length > 0 && (
          <XText fontSize={12} skeleton={isWaiting}>
            {lastUpdate}
          </XText>
        )}
        {all.commercialMode && !isComparing && (
          <PickBar
            view={view}
            drawn={drawn}
            picking={picking}
            isBusy={isWaiting || figures.isValidating}
            isSearching={products.isSearching}
            onRemove={dialog.askRemoval}
          />
        )}
        {isWaiting ? (
          PLACES.map((place) => <XSkeleton key={place} type="image" size="m" width="xl" />)
        ) : phase === 'failed' ? (
          <LoadFailed load={awaited.update} />
        ) : (
          <InfiniteList
            hasMore={products.hasMore}
            isLoading={figures.isValidating}
            loadMore={products.loadMore}
            restoreKey={OFFSET_KEY}
          >
            <ProductRows
              rows={drawn}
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
      <ActionBottom
        ctx={context}
        hideButtonStore
        hideButtonList={isUserList}
        update={figures.update}
      >
        {!isComparing && isUserList && !isPicking && drawn.length > 0 && (
          <FloatButton
            label="Comparar à lista"
            loading={figures.isValidating}
            onClick={() => setComparing(true)}
          />
        )}
        {all.commercialMode && !isUserList && picking.picked.length > 0 && (
          <FloatButton
            label="Adicionar à lista"
            loading={figures.isValidating}
            onClick={dialog.openLists}
          />
        )}
      </ActionBottom>
    </XPage>
  );
}
