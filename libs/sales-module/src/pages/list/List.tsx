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
import { useMemo } from 'react';
import { useParams } from 'react-router-dom';
import { ActionBottom } from '../../components/ActionBottom';
import { headerTags } from '../../components/header-tags';
import { PeriodCard } from '../../components/PeriodCard';
import { SalesModal, STORE_CHOICE } from '../../components/SalesModal';
import { storeLabel } from '../../contexts/item';
import { type ContextKey, isContextKey } from '../../contexts/screen-contexts';
import { loadPhase } from '../../data/load-phase';
import { hasFilters } from '../../state/has-filters';
import { useFreshSales } from '../../state/use-fresh-sales';
import { useSales, useSession } from '../../state/use-sales';
import { useStepBack } from '../../state/use-way';
import { Cards } from './Cards';
import { cardTitle, viewOf } from './list-view';
import { Siblings } from './Siblings';
import { shownRows } from './shown-rows';
import { useListActions } from './use-list-actions';
import { useListUpkeep } from './use-list-upkeep';

const PLACES = Array.from({ length: 10 }, (_, place) => place);

export function List() {
  const { ctx } = useParams();
  const { filters } = useSales();
  return isContextKey(ctx) && filters[ctx] ? <OpenList ctx={ctx} /> : null;
}

/** One level of the group's sales, a card for each of its rows. */
function OpenList({ ctx }: { ctx: ContextKey }) {
  const { by, id: query } = useParams();
  const sales = useSales();
  const { dates } = useSession().session.settings;
  const { filters, ids, histContext, sectorId, initStateRouter, currentSales, loading } = sales;
  const { all } = filters;
  const { perm } = initStateRouter;
  const view = useMemo(
    () => viewOf({ ctx, by, all, perm, ids, histContext, sectorId }),
    [ctx, by, all, perm, ids, histContext, sectorId],
  );
  const figures = useFreshSales(view.rows);
  useListUpkeep(view, query, by);
  const goBack = useStepBack();
  const { openCard, openTab, openFilter } = useListActions(view, { by, query }, figures.sales);

  const measure = filters[view.measure].seeBy;
  const rows = shownRows(figures.sales ?? [], view, all, { entry: initStateRouter, currentSales });
  const phase = loadPhase(figures);
  const isWaiting = loading || phase === 'waiting';
  const { closedTime } = dates.displaysDateAndTime(figures.sales?.[0]?.info._lastUpdate);

  const refresh = async () => {
    sales.simulateReload();
    if (!figures.isValidating) await figures.update();
  };

  return (
    <XPage>
      <XHeader
        title={view.title}
        subtitle={`${sales.getCurrentBreadCrumbs(ctx)} ${sales.seeByLabels[measure] ?? ''}`}
        tags={headerTags(all.commercialMode)}
        skeleton={loading}
        filterTop
        hasFilter={hasFilters(all)}
        onClickFilter={openFilter}
        onBack={goBack}
      >
        {view.hasTabs && <Siblings view={view} isLoading={isWaiting} onSelect={openTab} />}
      </XHeader>
      <XBody>
        <XPullToRefresh onRefresh={refresh}>
          <XBox gap="m">
            <PeriodCard isLoading={isWaiting} />
            {isWaiting ? (
              <XSkeleton type="text" size="s" width="m" />
            ) : (
              closedTime && <XText fontSize={12}>{closedTime}</XText>
            )}
            {isWaiting ? (
              PLACES.map((place) => <XSkeleton key={place} type="image" size="l" width="xl" />)
            ) : phase === 'failed' ? (
              <LoadFailed load={figures.update} />
            ) : figures.sales?.length || figures.isValidating ? (
              <Cards
                rows={rows}
                measure={measure}
                titleOf={(info) => cardTitle(view, all, info)}
                titleKey={`${view.rows}${all.visionType}`}
                onOpen={openCard}
              />
            ) : (
              <XEmptyState type="not-found" title="A lista está vazia" />
            )}
          </XBox>
        </XPullToRefresh>
      </XBody>
      <SalesModal labelOf={storeLabel} update={figures.update} />
      <ActionBottom
        handleStore={() => sales.setModal({ show: true, index: STORE_CHOICE })}
        update={figures.update}
      />
    </XPage>
  );
}
