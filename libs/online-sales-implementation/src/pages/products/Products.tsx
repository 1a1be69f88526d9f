import { InfiniteList, LoadFailed, useGoBack, VirtualList } from '@mobile/feature-kit';
import {
  ActionBottom,
  addStack,
  compareYears,
  contextByVisionType,
  displaysDateAndTime,
  formatTitle,
  formatValue,
  hasFilters,
  headerTags,
  type ISalesRecord,
  isSectionContext,
  MenuHorizontal,
  MenuRow,
  numberIn,
  productAddress,
  queryOf,
  removeStack,
  type SalesInfo,
  toCtxIdMap,
  toggleProduct,
  useSales,
  withId,
  XCardPercent,
} from '@mobile/sales-module';
import { XBody, XHeader, XPage, XSkeleton, XText } from '@team_tovi/kelpa';
import { type CSSProperties, useCallback, useRef, useState } from 'react';
import { useParams } from 'react-router-dom';
import { path as root } from '../../path';
import { CardProduct } from './CardProduct';
import { FloatButton, ListDialog, useListDialog } from './ListDialog';
import { PickBar } from './PickBar';
import { type ProductsView, productsView, tagsIn } from './products-view';
import { useOpenedList } from './use-opened-list';
import { usePicking } from './use-picking';
import { useProductRows } from './use-product-rows';

const PLACES = Array.from({ length: 10 }, (_, place) => place);
const SIBLING_PULSE = 2000;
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
  const view = productsView(by, id, ids, filters);
  const { isUserList, context } = view;
  const openedList = useOpenedList(view, id);
  const products = useProductRows(view);
  const { figures, drawn, listed, measure } = products;
  const picking = usePicking(drawn, figures.update);
  const dialog = useListDialog(view);
  const [isComparing, setComparing] = useState(false);
  const goBack = useGoBack();

  const awaited = openedList.menu ?? figures;
  const isWaiting = loading || (awaited.isLoading && !products.hasRows);
  const isAtRest = !isWaiting && !awaited.isValidating;
  const hasFailed =
    isAtRest && !products.hasRows && (awaited.responseStatus === false || Boolean(awaited.error));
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
      <XHeader
        title={(isUserList && formatTitle(openedList.name)) || 'Produtos'}
        subtitle={`${trail}  ${seeByLabels[measure] ?? ''}`}
        tags={headerTags(all.commercialMode)}
        skeleton={isWaiting}
        filterTop
        hasFilter={hasFilters(all)}
        onClickFilter={openFilter}
        value={sales.searchInput}
        onChange={sales.setSearchInput}
        onBack={back}
      >
        <Siblings view={view} isLoading={isWaiting} />
      </XHeader>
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
            onRemove={dialog.askRemoval}
          />
        )}
        {isWaiting ? (
          PLACES.map((place) => <XSkeleton key={place} type="image" size="m" width="xl" />)
        ) : hasFailed ? (
          <LoadFailed load={awaited.update} />
        ) : (
          <InfiniteList
            hasMore={products.hasMore}
            isLoading={figures.isValidating}
            loadMore={products.loadMore}
            restoreKey={OFFSET_KEY}
          >
            <Rows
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

interface RowsProps {
  rows: ISalesRecord[];
  measure: number;
  isComparing: boolean;
  /** Given while products are picked. */
  isPicked?(row: ISalesRecord): boolean;
  onOpen(row: ISalesRecord): void;
}

const keyOfProduct = ({ info }: ISalesRecord) => `${info._sku} ${info._ean}`;

/** A row is drawn anew for its own figures, and when products are picked. */
function Rows({ rows, measure, isComparing, isPicked, onOpen }: RowsProps) {
  const { _translate, seeByLabels, customProductListArray, setCustomProductListArray } = useSales();
  const latest = useRef({ onOpen, isPicked });
  latest.current = { onOpen, isPicked };
  const editMode = isPicked !== undefined;
  const picked = editMode ? customProductListArray : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: who picks sees the ticks change
  const draw = useCallback(
    (sale: ISalesRecord) => {
      const open = () => latest.current.onOpen(sale);
      if (isComparing) {
        const title = formatTitle(sale.info._materialName);
        return <XCardPercent title={title} {...compareYears(sale, measure)} onClick={open} />;
      }
      return (
        <CardProduct
          sale={sale}
          translate={_translate}
          indicatorFilter={seeByLabels[measure] ?? ''}
          indicatorValue={formatValue(sale.current.indicators.currentValue, measure)}
          onClick={open}
          onChange={() => setCustomProductListArray((now) => toggleProduct(now, sale))}
          editMode={editMode}
          selected={latest.current.isPicked?.(sale) ?? false}
        />
      );
    },
    [isComparing, measure, editMode, picked, _translate, seeByLabels, setCustomProductListArray],
  );
  return (
    <VirtualList
      items={rows}
      keyOf={keyOfProduct}
      estimate={isComparing ? 118 : 123}
      gap={isComparing ? 12 : 0}
      startsAtTop
      row={draw}
    />
  );
}

/** Other sections of the same sector, or other places for the same list. */
function Siblings({ view, isLoading }: { view: ProductsView; isLoading: boolean }) {
  const sales = useSales();
  const { path, filters, history, saveAllCtx } = sales;
  const { by, tabId, chosenId, isUserList, isSections } = view;
  const { visionType } = filters.all;
  const rows = sales.currentSales[view.tabs].sales ?? [];
  const isChosen = (info: SalesInfo) => info[tabId] === chosenId;
  const chosen = isUserList ? undefined : rows.find(({ info }) => isChosen(info));
  const ordered = chosen ? [chosen, ...rows.filter((row) => row !== chosen)] : rows;

  function labelOf(info: SalesInfo) {
    if (isUserList) return formatTitle(visionType === 3 ? info._storeIdName : info._name);
    return formatTitle(isSections ? info._sectionName : info._sectorName);
  }

  function choose(info: SalesInfo) {
    const id = info[tabId] ?? 0;
    sales.setLoading(true);
    setTimeout(() => sales.setLoading(false), SIBLING_PULSE);
    if (isUserList) {
      const level = contextByVisionType[visionType];
      const name = (visionType === 3 ? info._storeIdName : info._name) ?? '';
      sales.setBreadCrumbs((now) => ({ ...now, [level]: name }));
      void saveAllCtx({ ctx: level, id });
      history.replace(`${root}/products/customList/${id}`);
      return;
    }
    void saveAllCtx({ ctx: isSections ? by : 'sectors', id });
    const next = isSectionContext(by) ? by : 'sector';
    const parameter = toCtxIdMap[next] ?? 'sectorId';
    history.replace(`${root}/products/${next}/${withId(queryOf(path), parameter, id)}`);
  }

  if (isLoading) return <MenuRow skeletons={10} />;
  if (!rows.length) return null;
  return (
    <MenuRow>
      {ordered.map(({ info }) => (
        <MenuHorizontal
          key={info[tabId]}
          label={labelOf(info)}
          selected={isChosen(info)}
          onSelect={() => choose(info)}
        />
      ))}
    </MenuRow>
  );
}
