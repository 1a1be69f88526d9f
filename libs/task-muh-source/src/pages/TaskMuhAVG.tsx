import { LoadFailed, notify, useGoBack, VirtualList, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { LineChart } from '@mobile/ondra-br-common-components';
import { clock, showDate } from '@mobile/platform';
import { XAlert, XBody, XBox, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { CardMetric } from '../components/CardMetric';
import { average, type IReading, withUse } from '../water-use/daily-use';
import { findReadings } from '../water-use/find-readings';

const DAY = 86_400_000;
const DAYS = 30;

const dayText = (date: Date) => date.toISOString().slice(0, 10);

/** The store's readings; asked for again when it changes. */
function useReadings(store?: string) {
  const [answer, setAnswer] = useState<{ store: string; rows?: IReading[]; meterType?: string }>();
  const load = useCallback(async () => {
    if (!store) return;
    const found = await withOverlay('Buscando...', () => findReadings(store));
    if (!found) notify('error', 'Erro ao buscar medições');
    else if (found.rows.length === 0) notify('warning', 'Nenhuma medição foi encontrada');
    setAnswer({ ...found, store, rows: found && withUse(found.rows) });
  }, [store]);
  useEffect(() => {
    load();
  }, [load]);
  const own = answer?.store === store ? answer : undefined;
  return { ...own, hasFailed: own !== undefined && !own.rows, load };
}

/** How much water the store uses, day by day. */
export function TaskMuhAVG() {
  const { storeName } = useProfile();
  const { rows, meterType, hasFailed, load } = useReadings(storeName);
  const [[today, first]] = useState(() => {
    const now = clock.today();
    return [dayText(now), dayText(new Date(now.getTime() - DAYS * DAY))] as const;
  });
  const days = useMemo(() => rows?.filter(({ _id }) => _id >= first) ?? [], [rows, first]);
  const chart = useMemo(() => chartOf(days), [days]);
  return (
    <XPage>
      <XHeader
        title="Média de uso hídrico"
        subtitle={[today, first].map((day) => showDate(day, 'DD/MM/YYYY')).join(' - ')}
        tags={[meterType === 'digital' ? 'Digital' : 'Mecânico', storeName ?? ''].map((text) => ({
          type: 'text',
          text,
        }))}
        onBack={useGoBack()}
      />
      <XBody isFull={!rows?.length}>
        {hasFailed && <LoadFailed load={load} />}
        {(!storeName || rows?.length === 0) && (
          <XEmptyState
            type="up-to-date"
            centered
            title="Nenhuma tarefa registrada"
            subtitle="Ainda não há registros para o intervalo"
          />
        )}
        {rows && rows.length > 0 && (
          <XBox gap="m">
            <LineChart
              height={191}
              lineThickness={2}
              guideLineThickness={1}
              guideLineColor="rgba(214, 214, 214, 1)"
              scrollToEnd
              clickToHide
              xSpace={60}
              {...chart}
            />
            <XAlert type="info" title={`Média dos últimos 30 dias: ${chart.average}`} />
            <VirtualList
              items={days}
              keyOf={({ _id }) => _id}
              estimate={84}
              gap={12}
              row={(reading) => <CardMetric reading={reading} />}
            />
          </XBox>
        )}
      </XBody>
    </XPage>
  );
}

/** Oldest first, and only days whose use is known. */
function chartOf(days: IReading[]) {
  const used = days.filter(({ diff }) => diff !== undefined).reverse();
  const values = used.map(({ diff = 0 }) => diff);
  const mean = average(values);
  return {
    average: mean,
    xLabels: used.map(({ _id }) => showDate(_id, 'DD/MM')),
    series: [
      {
        seriesName: 'Variação Diária',
        data: values.map(String),
        lineColor: 'rgba(17, 162, 121, 1)',
        gradientColor: ['rgba(17, 162, 121, 0.2)', 'rgba(17, 162, 121, 0)'] as [string, string],
        showDots: true,
        dotOnClick: true,
        showValueOnDot: 'default' as const,
      },
      {
        seriesName: 'Média 30d',
        data: values.map(() => String(mean)),
        lineColor: 'rgba(48, 105, 175,0.5)',
        gradientColor: ['rgba(48, 105, 175, 0.2)', 'rgba(48, 105, 175, 0)'] as [string, string],
        showValueOnDot: 'onClick' as const,
      },
    ],
  };
}
