import { useNavigation, useRouteState } from '@mobile/feature-kit';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XCard, XPage, XText } from '@team_tovi/kelpa';
import { useLayoutEffect, useMemo } from 'react';
import { Answered } from '../components/Answered';
import { CardShowMore } from '../components/CardShowMore';
import { FilterTab } from '../components/FilterTab';
import { grouped, periodText, plural } from '../components/format';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { DataSummaryGraphComponent } from './DataSummaryGraphComponent';
import { useVehicleSchedule } from './state';
import { handleMountCard, type IStatusCard } from './summary';
import { RETURNS, SCHEDULED, useVehicleDetailPage } from './use-vehicle-detail-page';

/** The suppliers' appointments in a period, with a card for each status. */
export function VehicleSchedulePage() {
  const { shown, storeId, hasFilter, filterDate, ...answer } = useVehicleSchedule();
  const { resetFilters, beginToday } = answer;
  const { push } = useNavigation();
  const { handleToDetailPage, handleTabChange } = useVehicleDetailPage();
  const isFirstVisit = useRouteState<{ from?: string }>()?.from === 'initial';
  const summary = useMemo(() => handleMountCard(shown), [shown]);
  // When the user comes from the module's first page, this page begins without filters and with today.
  useLayoutEffect(() => {
    if (!isFirstVisit) return;
    resetFilters();
    beginToday();
  }, [isFirstVisit, resetFilters, beginToday]);
  return (
    <XPage>
      <IndicatorHeader
        title="Protocolos de Agendamento"
        subtitle={`Período: ${periodText(filterDate)}`}
        storeId={storeId}
        hasFilter={hasFilter}
        filterPath="/distribution-center/vehicle-scheduling/filter"
        onBack={() => push('/distribution-center')}
      >
        <FilterTab tabs={[SCHEDULED, RETURNS]} current={SCHEDULED} setTab={handleTabChange} />
      </IndicatorHeader>
      <XBody isFull={answer.hasFailed}>
        <Answered of={answer}>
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
        </Answered>
      </XBody>
    </XPage>
  );
}

function StatusCard({ card, open }: { card: IStatusCard; open(): void }) {
  const { title, count, totalMoney, totalVolume, percent, showMore } = card;
  if (!showMore) {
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
      subLabel={`${count} Protocolo${plural(count)}`}
      description={number2Currency(totalMoney)}
      volume={grouped(totalVolume)}
      percent={percent}
      disabled={count === 0}
      onClick={open}
    />
  );
}
