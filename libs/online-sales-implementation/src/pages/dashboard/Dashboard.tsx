import { LoadFailed, useGoBack } from '@mobile/feature-kit';
import {
  ActionBottom,
  type ContextKey,
  chosenFirst,
  FilterParam,
  formatStore,
  formatTitle,
  hasFilters,
  headerTags,
  isContextKey,
  itemLabel,
  itemName,
  listsStores,
  loadPhase,
  MenuHorizontal,
  MenuRow,
  PeriodCard,
  removeStack,
  type SalesInfo,
  SalesModal,
  STORE_CHOICE,
  storeLabel,
  useFreshSales,
  useSales,
} from '@mobile/sales-module';
import { XBody, XBox, XHeader, XPage, XPullToRefresh } from '@team_tovi/kelpa';
import { useParams } from 'react-router-dom';
import { dashboardView, maySee } from './dashboard-view';
import { Figures } from './Figures';
import { useDashboardActions } from './use-dashboard-actions';

export function Dashboard() {
  const { ctx } = useParams();
  return isContextKey(ctx) ? <OpenDashboard ctx={ctx} /> : null;
}

const NO_GOAL: number[] = [FilterParam.Clientes, FilterParam.TicketMedio];

/** One banner, region, store, sector or section: its six measures, its goal and its sale types. */
function OpenDashboard({ ctx }: { ctx: ContextKey }) {
  const sales = useSales();
  const { filters, loading, seeByLabels } = sales;
  const { all } = filters;
  const view = dashboardView(ctx, sales);
  const { idKey, currentId, measure } = view;
  const figures = useFreshSales(view.data);
  const { openNext, openSibling, openFilter, openShares } = useDashboardActions(ctx, view);
  const goBack = useGoBack();

  const isChosen = (info: SalesInfo) => info[idKey] === currentId;
  const record = figures.sales?.find(({ info }) => isChosen(info));
  const phase = loadPhase(figures);
  const isWaiting = loading || phase === 'waiting';
  const mayBeChosen = maySee(view, sales);
  const siblings = chosenFirst(figures.sales ?? [], isChosen).filter(({ info }) =>
    mayBeChosen(info),
  );
  const update = figures.update;

  return (
    <XPage>
      <XHeader
        title={record && titleOf(ctx, filters.all, record.info)}
        subtitle={`${
          view.isBySector
            ? `${formatTitle(record?.info._sectorName)} /`
            : sales.getCurrentBreadCrumbs(ctx)
        } ${seeByLabels[measure] ?? ''}`}
        tags={headerTags(all.commercialMode)}
        skeleton={isWaiting}
        filterTop
        hasFilter={hasFilters(all)}
        onClickFilter={() => openFilter(figures.sales)}
        onBack={() => {
          goBack();
          void removeStack();
        }}
      >
        {siblings.length > 0 && (
          <MenuRow skeletons={isWaiting ? 6 : 0}>
            {siblings.map(({ info }) => (
              <MenuHorizontal
                key={info[idKey]}
                label={itemLabel(ctx, all, info)}
                selected={isChosen(info)}
                onSelect={() => openSibling(info)}
              />
            ))}
          </MenuRow>
        )}
      </XHeader>
      <XBody>
        <XPullToRefresh
          onRefresh={() => {
            sales.simulateReload();
            return update();
          }}
        >
          <XBox gap="m">
            <PeriodCard isLoading={isWaiting} />
            {phase === 'failed' && !loading ? (
              <LoadFailed load={update} />
            ) : (
              <Figures
                record={record}
                measure={measure}
                mayHaveGoal={view.data === 'storesByModal' || !NO_GOAL.includes(measure)}
                onShares={(groups) => openShares(siblings, groups)}
                isLoading={isWaiting}
                onOpen={(chosen) => record && openNext(chosen, record.info)}
              />
            )}
          </XBox>
        </XPullToRefresh>
      </XBody>
      <SalesModal labelOf={({ _storeIdName = '' }) => String(_storeIdName)} update={update} />
      <ActionBottom
        handleStore={() => sales.setModal({ show: true, index: STORE_CHOICE })}
        update={update}
      />
    </XPage>
  );
}

const GROUP = 'Murvanel Br';

function titleOf(ctx: ContextKey, all: Parameters<typeof itemLabel>[1], info: SalesInfo): string {
  if (listsStores(ctx, all)) return storeLabel(info);
  const name = formatStore(itemName(ctx, all, info));
  return name === GROUP ? formatTitle(name) : name;
}
