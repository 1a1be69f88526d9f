import { LoadFailed, useGoBack } from '@mobile/feature-kit';
import {
  ActionBottom,
  aggregateInvoiceSales,
  BarCard,
  type ContextKey,
  chosenFirst,
  displaysDateAndTime,
  FilterParam,
  formatOfMeasure,
  formatStore,
  formatTitle,
  hasFilters,
  headerTags,
  type ISalesRecord,
  isContextKey,
  itemLabel,
  itemName,
  listsStores,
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
  XCardIndicator,
} from '@mobile/sales-module';
import {
  XBody,
  XBox,
  XGaugeGraph,
  XHeader,
  XPage,
  XPullToRefresh,
  XSkeleton,
  XText,
} from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { useParams } from 'react-router-dom';
import styles from './Dashboard.module.css';
import { dashboardView, maySee } from './dashboard-view';
import { indicatorsOf } from './indicators';
import { slicesOf } from './sale-types';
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
  const isWaiting = loading || figures.isLoading;
  const hasFailed = !isWaiting && !figures.isValidating && figures.responseStatus === false;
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
            {hasFailed ? (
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

interface FiguresProps {
  record?: ISalesRecord;
  measure: number;
  /** Some measures have none. */
  mayHaveGoal: boolean;
  isLoading: boolean;
  onShares(groups: object[]): void;
  onOpen(measure: number): void;
}

function Figures({ record, measure, mayHaveGoal, isLoading, onShares, onOpen }: FiguresProps) {
  const { filters, loading, seeByLabels } = useSales();
  const { lastUpdate, closedTime, hour } = displaysDateAndTime(record?.info._lastUpdate);
  const invoices = record?.current.invoiceTypes;
  const groups = useMemo(
    () => aggregateInvoiceSales({ data: invoices, filter: measure }),
    [invoices, measure],
  );
  const slices = useMemo(() => slicesOf(groups), [groups]);
  const { d, pastByDate } = record?.current.indicators ?? {};
  const goal = record?.current.dashboard;
  const hasGoal = Boolean(
    mayHaveGoal && goal?.budget && goal.accumulated_budget_hour && goal.daily_projection,
  );
  const line = (text: string) =>
    text && (isLoading ? <XSkeleton type="text" size="s" /> : <XText fontSize={12}>{text}</XText>);
  const masses: number[] = [FilterParam.Margem, FilterParam.MassaDeMargem];
  return (
    <>
      {line(lastUpdate)}
      {hasGoal && (
        <BarCard
          seeBy={seeByLabels[measure] ?? ''}
          goal={goal?.budget}
          accumulatedLastHour={goal?.accumulated_last_hour}
          accumulatedTargetHour={goal?.accumulated_budget_hour}
          projectionDay={goal?.daily_projection}
          salesUntil={hour}
          filters={filters}
          loading={isLoading}
        />
      )}
      {groups.length > 0 && (
        <XGaugeGraph
          title="Participação por tipo de venda"
          skeleton={loading}
          titleRows={{
            col2:
              measure === FilterParam.Clientes
                ? 'Qtd. Clientes'
                : masses.includes(measure)
                  ? 'Valor Massa'
                  : undefined,
          }}
          format={formatOfMeasure(measure)}
          series={slices}
          onClick={() => onShares(groups)}
        />
      )}
      {line(closedTime)}
      <div className={styles.indicators}>
        {indicatorsOf(seeByLabels, d, pastByDate).map((column, side) => (
          <XBox key={column[side]?.measure} gap="m">
            {column.map(({ measure: shown, ...card }) => (
              <XCardIndicator
                key={shown}
                {...card}
                loading={isLoading}
                onClick={() => onOpen(shown)}
              />
            ))}
          </XBox>
        ))}
      </div>
    </>
  );
}
