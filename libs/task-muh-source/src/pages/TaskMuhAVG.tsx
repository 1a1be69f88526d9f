import {
  LoadFailed,
  notify,
  type ReadFrom,
  useFetch,
  useGoBack,
  VirtualList,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { LineChart } from '@mobile/ondra-br-common-components';
import { clock, DAY_MS, formatDateOrEmpty } from '@mobile/platform';
import { XAlert, XBody, XBox, XEmptyState, XHeader, XPage, XText } from '@team_tovi/kelpa';
import { useEffect, useMemo } from 'react';
import { CardMetric } from '../components/CardMetric';
import { addUse, average, type IReading } from '../water-use/daily-use';
import { fetchReadings } from '../water-use/fetch-readings';

const SHOWN_DAYS = 30;

const formatIsoDay = (date: Date) => date.toISOString().slice(0, 10);

async function fetchUse(readFrom: ReadFrom, store: string) {
  const found = await fetchReadings(readFrom, store);
  if (!found) throw new Error('The readings of the water meter can not be had');
  return { ...found, rows: addUse(found.rows) };
}

/** Tells the user why there is nothing to see. */
function useReadings(store = '') {
  const { data, isLoading, hasFailed, refetch } = useFetch({
    queryKey: ['readings', store],
    queryFn: ({ readFrom }) => fetchUse(readFrom, store),
    enabled: Boolean(store),
  });
  const isEmpty = data?.rows.length === 0;
  useEffect(() => {
    if (hasFailed) notify('error', 'Erro ao buscar medições');
    if (isEmpty) notify('warning', 'Nenhuma medição foi encontrada');
  }, [hasFailed, isEmpty]);
  return { ...data, isEmpty: isEmpty || !store, isLoading, hasFailed, refetch };
}

/** How much water the store uses, day by day. */
export function TaskMuhAVG() {
  const { storeName: storeId } = useProfile();
  const { rows, meterType, isEmpty, isLoading, hasFailed, refetch } = useReadings(storeId);
  const now = clock.today();
  const [today, first] = [
    formatIsoDay(now),
    formatIsoDay(new Date(now.getTime() - SHOWN_DAYS * DAY_MS)),
  ];
  // `rows` also has earlier days, for the first day's use. `_id` is the day.
  const days = useMemo(() => rows?.filter(({ _id }) => _id >= first) ?? [], [rows, first]);
  const chart = useMemo(() => createChart(days), [days]);
  return (
    <XPage>
      <XHeader
        title="Média de uso hídrico"
        // Today first.
        subtitle={[today, first].map((day) => formatDateOrEmpty(day, 'DD/MM/YYYY')).join(' - ')}
        // While the kind isn't known, it says "Mecânico".
        tags={[meterType === 'digital' ? 'Digital' : 'Mecânico', storeId ?? ''].map((text) => ({
          type: 'text',
          text,
        }))}
        onBack={useGoBack()}
      />
      <XBody isFull={isEmpty || hasFailed}>
        {isLoading && <XText color="dim">Buscando...</XText>}
        {hasFailed && <LoadFailed onRetry={refetch} />}
        {isEmpty && (
          <XEmptyState
            type="up-to-date"
            centered
            title="Nenhuma tarefa registrada"
            subtitle="Ainda não há registros para o intervalo"
          />
        )}
        {/* Also if all readings are earlier. */}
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
              estimatedHeight={84}
              gap={12}
              renderRow={(reading) => <CardMetric reading={reading} />}
            />
          </XBox>
        )}
      </XBody>
    </XPage>
  );
}

/** Oldest first, and only days whose use is known. */
function createChart(days: IReading[]) {
  const used = days.filter(({ diff }) => diff !== undefined).reverse();
  const values = used.map(({ diff = 0 }) => diff);
  const mean = average(values);
  return {
    average: mean,
    xLabels: used.map(({ _id }) => formatDateOrEmpty(_id, 'DD/MM')),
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
