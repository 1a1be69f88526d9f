import { notify, useLazyFetch } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { chart as getChartQuery } from './chart';
import type { MonthPoint } from './fill-missing-months';
import { createYearChart, currentYear } from './year-chart';

export interface ProductCodes {
  store?: string;
  ean?: string;
  sku?: string;
}

/** Loads the chart for the chosen year. If that fails, the last chart stays, and its year is chosen again. */
export function useHistory({ store = '', ean = '', sku = '' }: ProductCodes) {
  /** The chosen year, and whether the dialog to choose it is open (`show`). */
  const [yearData, setYearData] = useState({ show: false, year: String(currentYear()) });
  const [shownChart, setShownChart] = useState(() => ({
    year: yearData.year,
    chart: createYearChart(yearData.year),
  }));
  const fetchGraph = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, ...query: Parameters<typeof getChartQuery>) => {
      const { status, data } = await readFrom(TasksClient).findTasksByAggregation<MonthPoint>(
        getChartQuery(...query),
      );
      if (!isLatest()) return;
      const [year] = query;
      if (status < 400) return setShownChart({ year, chart: createYearChart(year, data) });
      // The user isn't told of a failed refresh: `useLazyFetch` tries again.
      if (isBackground) throw new Error('The chart could not be refreshed');
      notify('error', 'Erro ao buscar dados do gráfico');
      // The chart that stays must not be shown under another year.
      if (year !== shownChart.year) setYearData({ show: false, year: shownChart.year });
    },
  );

  // `yearData` also changes when the choice of the year opens or closes. So choosing the same year again tries again.
  useEffect(() => {
    fetchGraph(yearData.year, store, ean, sku);
    return fetchGraph.cancel;
  }, [yearData, store, ean, sku, fetchGraph]);
  return { yearData, setYearData, chartData: shownChart.chart };
}
