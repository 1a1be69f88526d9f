import { LineChart } from '@mobile/ondra-br-common-components';
import { XBox, XButton, XModal, XText } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { type ProductCodes, useHistory } from './use-history';
import { YearDatePicker } from './YearDatePicker';
import { currentYear } from './year-chart';

/** A chart of the product's minimum in one year, and the choice of that year. */
export function HistoryChart(props: ProductCodes) {
  const { yearData, setYearData, chartData } = useHistory(props);
  /** The year that is marked in the dialog. It counts once the user taps "Aplicar". */
  const [markedYear, setMarkedYear] = useState(currentYear);
  const series = useMemo(
    () => [
      {
        seriesName: 'Novos Mínimos',
        data: chartData.values,
        lineColor: 'rgb(36, 71, 214)',
        gradientColor: ['rgba(36, 71, 214, 0.2)', 'rgba(36, 71, 214, 0)'] as [string, string],
        showDots: true,
        showValueOnDot: 'default' as const, // every value stands above its dot
        dotOnClick: true, // a tap marks the dot, which shows nothing more
      },
    ],
    [chartData],
  );
  return (
    <XBox gap="m">
      <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
        <XText weight="bold">Histórico de ajustes</XText>
        <XButton
          text={yearData.year}
          type="outline"
          size="s"
          icon="chevron-down-outline"
          iconPosition="end"
          onClick={() => setYearData({ ...yearData, show: true })}
        />
      </XBox>
      <LineChart
        series={series}
        xLabels={chartData.labels}
        height={191}
        lineThickness={2}
        guideLineColor="rgb(227, 230, 234)"
        guideLineThickness={1}
        scrollToEnd
      />
      {/* Heads the rows that follow the chart on the page. */}
      <XText fontSize={11} weight="bold">
        Indicadores de produto ({currentYear()})
      </XText>
      <XModal
        visible={yearData.show}
        title="Histórico de ajustes"
        subtitle="Selecione o ano"
        actions={[{ key: 'apply', text: 'Aplicar', type: 'solid' }]}
        onActionClick={() => setYearData({ show: false, year: String(markedYear) })}
        onClose={() => setYearData({ ...yearData, show: false })}
      >
        {/* Each time it opens it marks the current year, and calls `yearSelected` with it. */}
        <YearDatePicker yearSelected={setMarkedYear} />
      </XModal>
    </XBox>
  );
}
