import { notify, useLazyFetch } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { chart } from './chart';
import type { MonthPoint } from './fill-missing-months';
import { currentYear, yearChart } from './year-chart';

interface HistoryOf {
  store?: string;
  ean?: string;
  sku?: string;
}

/** Loads the chart for the chosen year. If that fails, the last chart stays, and its year is chosen again. */
export function useHistory({ store = '', ean = '', sku = '' }: HistoryOf) {
  const [yearData, setYearData] = useState({ show: false, year: String(currentYear()) });
  const [shown, setShown] = useState(() => ({
    year: yearData.year,
    chart: yearChart(yearData.year),
  }));
  const fetchGraph = useLazyFetch(
    async (
      { readFrom, isLatest, isBackground },
      ...[year, ...product]: Parameters<typeof chart>
    ) => {
      const { status, data } = await readFrom(TasksClient).findTasksByAggregation<MonthPoint>(
        chart(year, ...product),
      );
      if (!isLatest()) return;
      if (status < 400) return setShown({ year, chart: yearChart(year, data) });
      // In a renewal the app has asked by itself, so the user isn't told that it has failed.
      if (isBackground) throw new Error('The chart could not be had anew');
      notify('error', 'Erro ao buscar dados do gráfico');
      // The chart that stays must not be shown under another year.
      if (year !== shown.year) setYearData({ show: false, year: shown.year });
    },
  );

  // `yearData` also changes when the choice of the year opens or closes. So choosing the same year again tries again.
  useEffect(() => {
    fetchGraph(yearData.year, store, ean, sku);
    return fetchGraph.cancel;
  }, [yearData, store, ean, sku, fetchGraph]);
  return { yearData, setYearData, chartData: shown.chart };
}
