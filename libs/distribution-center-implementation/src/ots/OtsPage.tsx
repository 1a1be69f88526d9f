import { Donut } from '@mobile/charts';
import { RestoreScroll, useGoBack, useNavigation } from '@mobile/feature-kit';
import { XBody, XBox, XCard, XPage } from '@team_tovi/kelpa';
import { useLayoutEffect, useMemo } from 'react';
import { FilterTab } from '../components/FilterTab';
import { IndicatorContent } from '../components/IndicatorContent';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { NoData } from '../components/NoData';
import { countByDate } from './count-by-date';
import { OPERATIONS, OT_TABS, TOTAL, useOts } from './use-ots';

const formatTaskCount = (count: number) => `${count} tarefas`;

/** Unfinished transport orders ("OTs"): a ring by their type, and a card for each date. */
export function OtsPage() {
  const { rows, visibleRows, tab, setTab, storeId, ...query } = useOts();
  const { push } = useNavigation();
  // The detail page shares the tab. This page always opens with all types.
  useLayoutEffect(() => setTab(TOTAL), [setTab]);
  const series = useMemo(
    () =>
      OPERATIONS.map(({ label, color, code }) => ({
        label,
        color,
        value:
          tab === TOTAL || tab === label
            ? rows.filter(({ type_operation }) => type_operation === code).length
            : 0,
      })),
    [rows, tab],
  );
  const dates = useMemo(() => countByDate(visibleRows), [visibleRows]);
  return (
    <XPage>
      <IndicatorHeader title="Pendência OT’s" storeId={storeId} onBack={useGoBack()} sticky>
        <FilterTab tabs={OT_TABS} current={tab} setTab={setTab} />
      </IndicatorHeader>
      <XBody isFull={query.hasFailed}>
        <IndicatorContent query={query}>
          <XCard>
            <Donut
              series={series}
              format={formatTaskCount}
              centreText="Total"
              width="80%"
              strokeWidth={4}
              legend="lines"
            />
          </XCard>
          {dates.length === 0 && <NoData subtitle={`Nenhum dado de ${tab}`} />}
          <XBox gap="m">
            {dates.map(([date, count]) => (
              <XCard
                key={date}
                size="l"
                title={date}
                count={count}
                onClick={() => push('/distribution-center/ots/detail', { created_at_ot: date })}
              />
            ))}
          </XBox>
          {/* Under another tab the dates had other figures. */}
          {tab === TOTAL && <RestoreScroll />}
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}
