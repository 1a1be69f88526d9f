import { LoadFailed, RestoreScroll } from '@mobile/feature-kit';
import {
  ActionBottom,
  countStepBack,
  countStepForward,
  formatMoney,
  hasFilters,
} from '@mobile/sales-module';
import {
  XBody,
  XBox,
  XCard,
  XEmptyState,
  XHeader,
  XPage,
  XPullToRefresh,
  XText,
  XVSpace,
} from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { useParams } from 'react-router-dom';
import { GaugeCard } from '../../components/GaugeCard';
import { LastSale } from '../../components/LastSale';
import { PeriodChoice } from '../../components/PeriodChoice';
import { useStoreServices } from '../../components/use-store-services';
import { getTotal } from '../../figures/service-rows';
import { penetrationRate, slicesOf } from '../../figures/shares';
import { path as root } from '../../path';
import { useSales } from '../../use-sales';

/** What one store sells in services: by type, how many, and how much for every R$ 100 of products. */
export function Dashboard() {
  const { ctx, id } = useParams();
  const { filters, initStateRouter, history, simulateReload, envs } = useSales();
  const { rows, isLoading, hasFailed, update } = useStoreServices({ refetchOnMount: true });
  const slices = useMemo(() => slicesOf(rows), [rows]);
  const count = getTotal({ list: rows, prop: 'qtdy' })?.toLocaleString(envs.localeDate);

  function openShares() {
    void countStepForward();
    history.push(`${root}/participation/${ctx}/${id}`);
  }

  return (
    <XPage>
      <XHeader
        title="Venda de serviços"
        tags={[{ type: 'text', text: String(initStateRouter.store ?? '') }]}
        hasFilter={hasFilters(filters.all)}
        skeleton={isLoading}
        // This is the module's first screen: the way back leads home.
        onBack={() => {
          history.replace('/');
          void countStepBack();
        }}
        sticky
      />
      {/* Too high to stay with the title. */}
      <XHeader>
        <LastSale rows={rows} isLoading={isLoading} />
        <PeriodChoice isLoading={isLoading} update={update} />
      </XHeader>
      <XBody>
        <XPullToRefresh
          onRefresh={() => {
            simulateReload();
            return update();
          }}
        >
          {hasFailed ? (
            <LoadFailed onRetry={update} />
          ) : !isLoading && !rows.length ? (
            <>
              <XVSpace size="xl" />
              <XEmptyState type="not-found" title="Não há nada" />
            </>
          ) : (
            <XBox gap="m">
              <GaugeCard
                loading={isLoading}
                format={formatMoney}
                series={slices}
                onClick={openShares}
              />
              <Total label="Total serviços" value={count} isLoading={isLoading} />
              <Total
                label="Total taxa de penetração"
                value={penetrationRate(rows)}
                isLoading={isLoading}
              />
              {!isLoading && <RestoreScroll />}
            </XBox>
          )}
        </XPullToRefresh>
      </XBody>
      <ActionBottom update={update} />
    </XPage>
  );
}

interface TotalProps {
  label: string;
  value?: string;
  isLoading: boolean;
}

const Total = ({ label, value, isLoading }: TotalProps) => (
  <XCard>
    <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
      <XText weight="bold" skeleton={isLoading}>
        {label}
      </XText>
      {!isLoading && <XText>{value}</XText>}
    </XBox>
  </XCard>
);
