import { LoadFailed } from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XEmptyState,
  XHeader,
  XPage,
  XPullToRefresh,
  XSkeleton,
  XText,
} from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { ActionBottom } from '../../components/ActionBottom';
import { headerTags } from '../../components/header-tags';
import { PeriodCard } from '../../components/PeriodCard';
import { SalesModal } from '../../components/SalesModal';
import { SiblingTabs } from '../../components/SiblingTabs';
import { contexts, type Level } from '../../contexts/screen-contexts';
import { loadStatus } from '../../data/load-status';
import { truncateTitle } from '../../figures/format-names';
import type { SalesInfo } from '../../records';
import { pathTo, STORE_CHOICE_MARK, withRowIds } from '../../screen/address';
import { cardTitleOf, labelOf } from '../../screen/row-labels';
import type { SalesScreen } from '../../screen/sales-screen';
import { visibleRows } from '../../screen/visible-rows';
import { hasFilters } from '../../state/has-filters';
import { STORE_CHOICE } from '../../state/sales-state';
import { PLACEHOLDER_MS } from '../../state/session';
import { useCompleteAddress } from '../../state/use-complete-address';
import { useFreshSales } from '../../state/use-fresh-sales';
import { useLoadStatus } from '../../state/use-load-status';
import { useOpenFilter } from '../../state/use-open-filter';
import { useSales, useSession } from '../../state/use-sales';
import { useStepBack } from '../../state/use-sales-navigation';
import { useScreen } from '../../state/use-screen';
import { countStepForward } from '../../storage/step-counter';
import { SalesCards } from './SalesCards';

const SKELETON_KEYS = Array.from({ length: 10 }, (_, index) => index);

export function List() {
  const screen = useScreen();
  return screen ? <OpenList screen={screen} /> : null;
}

/** Banners, regions, stores, sectors or sections with what each has sold. */
function OpenList({ screen }: { screen: SalesScreen }) {
  const { ctx, applicableFilters, filtersContext, tabs } = screen;
  const { settings } = useSession().session;
  const sales = useSales();
  const { filters, currentSales, loading: showsPlaceholders, address } = sales;
  const figures = useFreshSales(screen.dataKey);
  const rowsForMissingId = useCompleteAddress(screen);
  /** What the user may see, where the service sends everybody's rows. */
  const permitted = screen.permittedDataKey && currentSales[screen.permittedDataKey];
  const parents = tabs && currentSales[tabs.dataKey].sales;
  usePlaceholdersEnd();
  const goBack = useStepBack();
  const openFilter = useOpenFilter(screen);

  // No list has products.
  const level = screen.level as Level;
  const { seeBy: measure, orderBy } = filters[filtersContext];
  const rows = visibleRows(figures.sales ?? [], screen, currentSales);
  // The list waits for what it can't be shown without: first a whole address, then the user's own stores.
  const awaited =
    [rowsForMissingId, permitted].find((rows) => rows && loadStatus(rows) !== 'loaded') ?? figures;
  const { status, refetch: refetchAwaited } = useLoadStatus(awaited);
  const isLoading = showsPlaceholders || status === 'loading';
  const { closedTime: comparedUntil } = settings.dates.lastUpdateTexts(
    figures.sales?.[0]?.info._lastUpdate,
  );

  const onPull = async () => {
    sales.simulateReload();
    if (!figures.isValidating) await figures.update();
  };

  function openCard(info: SalesInfo) {
    sales.analytics(contexts[ctx].analyticsName);
    void countStepForward();
    // With the mark, "Início" leads back to the store choice. It no longer holds for what a card opens.
    const ids = address.idsSegment?.replace(`&${STORE_CHOICE_MARK}`, '');
    sales.history.push(
      `${settings.path}/${pathTo('dashboard', ctx, withRowIds(ids, level, info))}`,
    );
  }

  return (
    <XPage>
      <XHeader
        title={screen.title}
        subtitle={`${sales.getCurrentBreadCrumbs()} ${sales.seeByLabels[measure] ?? ''}`}
        tags={headerTags(applicableFilters.commercialMode)}
        skeleton={showsPlaceholders}
        filterTop
        hasFilter={hasFilters(filters.all)}
        onClickFilter={() => openFilter(figures.sales)}
        onBack={goBack}
      >
        {tabs && parents?.length ? (
          <SiblingTabs
            {...tabs}
            rows={parents}
            skeletons={isLoading ? 6 : 0}
            onSelect={sales.simulateReload}
          />
        ) : null}
      </XHeader>
      <XBody>
        <XPullToRefresh onRefresh={onPull}>
          <XBox gap="m">
            <PeriodCard isLoading={isLoading} />
            {isLoading ? (
              <XSkeleton type="text" size="s" width="m" />
            ) : (
              comparedUntil && <XText fontSize={12}>{comparedUntil}</XText>
            )}
            {isLoading ? (
              SKELETON_KEYS.map((key) => <XSkeleton key={key} type="image" size="l" width="xl" />)
            ) : status === 'failed' ? (
              <LoadFailed onRetry={refetchAwaited} />
            ) : figures.sales?.length || figures.isValidating ? (
              <SalesCards
                rows={rows}
                measure={measure}
                order={orderBy}
                titleOf={(info) => truncateTitle(cardTitleOf(level, info))}
                // `titleOf` goes by it.
                rerenderKey={level}
                onOpen={openCard}
              />
            ) : (
              // Only once it has been fetched anew.
              <XEmptyState type="not-found" title="A lista está vazia" />
            )}
          </XBox>
        </XPullToRefresh>
      </XBody>
      <SalesModal storeLabelOf={(info) => labelOf('store', info)} update={figures.update} />
      <ActionBottom
        handleStore={() => sales.setModal({ show: true, index: STORE_CHOICE })}
        update={refetchAwaited}
      />
    </XPage>
  );
}

/** A list that was opened by its address has to end the placeholders that the module begins with. */
function usePlaceholdersEnd() {
  const { setLoading } = useSales();
  useEffect(() => {
    const timer = setTimeout(() => setLoading(false), PLACEHOLDER_MS);
    return () => clearTimeout(timer);
  }, [setLoading]);
}
