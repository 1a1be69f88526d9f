import { InfiniteList, LoadFailed, ScrollArea, VirtualList } from '@mobile/feature-kit';
import {
  ActionBottom,
  formatDecimal,
  formatMoney,
  formatTitle,
  LIST_BODY,
  MenuHorizontal,
  MenuRow,
  ProductRow,
  idxProductsByCtx as productsContextByVisionType,
  SearchHeader,
  useOpenedUserList,
  useStepBack,
} from '@mobile/sales-module';
import { XBody, XEmptyState, XPage, XSkeleton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useParams } from 'react-router-dom';
import { type ServiceRow, servicesOf } from '../../figures/service-rows';
import { useSales } from '../../use-sales';
import { parseServiceType, replaceServiceType, serviceTabsOf } from './service-type';
import { useProductRows } from './use-product-rows';

const SKELETON_KEYS = Array.from({ length: 10 }, (_, index) => index);
/** The lists of all services share one scroll position. */
const SCROLL_KEY = '@onlineSalesStorage/scrollPosition';

/** The products that one service was sold with. */
export function Products() {
  const { path, filters, currentSales, history, initStateRouter } = useSales();
  const { by } = useParams();
  // No button leads to a user's list here. At its address, the page has the list's name and no products.
  const isUserList = by === 'customList';
  const list = useOpenedUserList(isUserList);
  const { commercialMode, visionType } = filters.all;
  const type = parseServiceType(path);
  const products = useProductRows(type, isUserList);
  const { figures, visibleProducts, view, hasMore, loadMore } = products;
  const isLoading = view === 'placeholders';
  const goBack = useStepBack();

  /** The list opens where the last one was left, unless it has to be waited for. */
  const [opensAtTop] = useState(isLoading);
  // In this module, `stores` has the services of one store.
  const serviceTabs = serviceTabsOf(servicesOf(currentSales.stores) ?? [], type);
  const chosenStoreId = String(initStateRouter.store ?? '');
  const store = { type: 'text', text: chosenStoreId } as const;

  const rows = (
    <VirtualList
      items={visibleProducts}
      keyOf={keyOfProduct}
      estimatedHeight={105}
      // The scroll area around it keeps the place.
      forgetsScrollPosition
      // Another service is read from the top.
      scrollResetKey={`${type} ${products.search}`}
      renderRow={renderProduct}
    />
  );
  return (
    <XPage>
      <SearchHeader
        title={formatTitle(list.name) || 'Produtos'}
        tags={commercialMode ? [{ type: 'text', text: 'Modo Comercial' }, store] : [store]}
        skeleton={isLoading}
        searchTop
        onBack={goBack}
      >
        {(isLoading || serviceTabs.length > 0) && (
          <MenuRow skeletons={isLoading ? 10 : 0}>
            {serviceTabs.map(({ id, label }) => (
              <MenuHorizontal
                key={id}
                label={formatTitle(label)}
                selected={id.toLowerCase() === type}
                onSelect={() => history.replace(replaceServiceType(path, id))}
              />
            ))}
          </MenuRow>
        )}
      </SearchHeader>
      <XBody style={LIST_BODY}>
        {isLoading ? (
          SKELETON_KEYS.map((key) => <XSkeleton key={key} type="image" size="m" width="xl" />)
        ) : view === 'failure' ? (
          <LoadFailed onRetry={products.refetch} />
        ) : view === 'incomplete' ? (
          <>
            {visibleProducts.length > 0 && <ScrollArea>{rows}</ScrollArea>}
            <LoadFailed onRetry={() => void loadMore()} />
          </>
        ) : (
          <ScrollArea restoreKey={SCROLL_KEY} forgetsScrollPosition={opensAtTop}>
            <InfiniteList hasMore={hasMore} isLoading={figures.isValidating} loadMore={loadMore}>
              {view === 'empty' && <XEmptyState type="not-found" title="A lista está vazia" />}
              {rows}
            </InfiniteList>
          </ScrollArea>
        )}
      </XBody>
      <ActionBottom
        ctx={commercialMode ? productsContextByVisionType[visionType] : 'products'}
        // For a user's list there is nothing to fetch.
        update={isUserList ? undefined : figures.update}
      />
    </XPage>
  );
}

const keyOfProduct = ({ info }: ServiceRow) => `${info._sku} ${info._ean}`;

const renderProduct = ({ info, gross, qtdy }: ServiceRow) => (
  <ProductRow
    info={info}
    details={[
      ['SKU', info._sku],
      ['Serviço (R$)', formatMoney(gross)],
      ['Quantidade', formatDecimal(qtdy ?? 0)],
    ]}
  />
);
