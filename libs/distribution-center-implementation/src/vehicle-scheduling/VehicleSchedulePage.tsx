import { RestoreScroll, useNavigation, useRouteState } from '@mobile/feature-kit';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XCard, XPage, XText } from '@team_tovi/kelpa';
import { useLayoutEffect, useMemo } from 'react';
import { CardShowMore } from '../components/CardShowMore';
import { FilterTab } from '../components/FilterTab';
import { formatNumber, formatPeriod, pluralEnding } from '../components/format';
import { IndicatorContent } from '../components/IndicatorContent';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { DataSummaryGraphComponent } from './DataSummaryGraphComponent';
import { type IStatusCard, handleMountCard as summarize } from './summary';
import { RETURNS, SCHEDULED, useVehicleDetailPage } from './use-vehicle-detail-page';
import { useVehicleSchedule } from './use-vehicle-schedule';

/** The suppliers' appointments in a period, with a card for each status. */
export function VehicleSchedulePage() {
  const { visibleRows, storeId, hasFilter, filterDate, ...query } = useVehicleSchedule();
  const { resetFilters, updateDefaultPeriod } = query;
  const { push } = useNavigation();
  const { handleToDetailPage, handleTabChange: openPageOfTab } = useVehicleDetailPage();
  const isFirstVisit = useRouteState<{ from?: string }>()?.from === 'initial';
  const summary = useMemo(() => summarize(visibleRows), [visibleRows]);
  // From the module's first page, this one opens without filters, and with today unless the user has chosen a period.
  // The filter page opens it anew, without that route state.
  useLayoutEffect(() => {
    if (!isFirstVisit) return;
    resetFilters();
    updateDefaultPeriod();
  }, [isFirstVisit, resetFilters, updateDefaultPeriod]);
  return (
    <XPage>
      <IndicatorHeader
        title="Protocolos de Agendamento"
        subtitle={`Período: ${formatPeriod(filterDate)}`}
        storeId={storeId}
        hasFilter={hasFilter}
        filterPath="/distribution-center/vehicle-scheduling/filter"
        // A step back could lead to the filters, which open this page by its address.
        onBack={() => push('/distribution-center')}
        sticky
      >
        <FilterTab tabs={[SCHEDULED, RETURNS]} current={SCHEDULED} setTab={openPageOfTab} />
      </IndicatorHeader>
      <XBody isFull={query.hasFailed}>
        <IndicatorContent query={query}>
          <DataSummaryGraphComponent {...summary.dataSummaryGraph} />
          <XText weight="bold">Status protocolos</XText>
          <XBox gap="m">
            {summary.cards.map((card) => (
              <StatusCard
                key={card.schedule_code}
                card={card}
                open={() => handleToDetailPage(card.title, card.schedule_code)}
              />
            ))}
          </XBox>
          <RestoreScroll />
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}

/** Only "No show" and "Recebido" have a bar, with their share of all appointments. */
function StatusCard({ card, open }: { card: IStatusCard; open(): void }) {
  const { title, count, totalMoney, totalVolume, percent, showMore: hasBar } = card;
  if (!hasBar) {
    return (
      <XCard
        title={title}
        description={number2Currency(totalMoney)}
        count={count}
        disabled={count === 0}
        onClick={open}
      />
    );
  }
  return (
    <CardShowMore
      label={title}
      subLabel={`${count} Protocolo${pluralEnding(count)}`}
      description={number2Currency(totalMoney)}
      volume={formatNumber(totalVolume)}
      percent={percent}
      disabled={count === 0}
      onClick={open}
    />
  );
}
