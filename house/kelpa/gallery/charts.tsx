import { Donut, LineChart } from '@mobile/charts';
import { XBarGraph, XGaugeGraph } from '@team_tovi/kelpa';
import { useState } from 'react';

const money = new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' }).format;
const SALES = [
  { label: 'Retira em loja', value: 95846.4, color: '#2447d6' },
  { label: 'Entrega', value: 51609.6, color: '#11A279' },
  { label: 'Marketplace', value: 36864, color: '#FF953B' },
  { label: 'Televendas', value: 0, color: '#585858' },
];
const PENDING = [
  { label: 'Até 24 horas', value: 10, color: '#11A279' },
  { label: 'De 24 a 48 horas', value: 30, color: '#FF953B' },
  { label: 'Acima de 48 horas', value: 0, color: '#DD4242' },
];
const DAYS = Array.from({ length: 30 }, (_, i) => `${`${i + 1}`.padStart(2, '0')}/11`);
const LITRES = DAYS.map((_, i) => `${Math.round(180 + 60 * Math.sin(i * 1.3) + 2 * i)}`);
const WATER = [
  {
    seriesName: 'Variação Diária',
    data: LITRES,
    lineColor: 'rgba(17, 162, 121, 1)',
    gradientColor: ['rgba(17, 162, 121, 0.2)', 'rgba(17, 162, 121, 0)'] as [string, string],
    showDots: true,
    dotOnClick: true, // the dots can be tapped
    showValueOnDot: 'default' as const,
  },
  {
    seriesName: 'Média 30d',
    data: LITRES.map(() => '209'),
    lineColor: 'rgba(48, 105, 175, 0.5)',
    gradientColor: ['rgba(48, 105, 175, 0.2)', 'rgba(48, 105, 175, 0)'] as [string, string],
    showValueOnDot: 'onClick' as const,
  },
];
const MINIMUM = WATER.slice(0, 1).map((series) => ({
  ...series,
  seriesName: 'Novos Mínimos',
  data: ['24'],
}));
const LINES = {
  height: 191,
  lineThickness: 2,
  guideLineColor: 'rgba(214, 214, 214, 1)',
  guideLineThickness: 1,
  scrollToEnd: true,
};

/** The charts on `/gallery`. "Toques" counts the taps on the ring of shares, for the browser tests. */
export default function Charts() {
  const [taps, setTaps] = useState(0);
  // "?um" shows a line of a single value, for the browser tests.
  const isSingle = new URLSearchParams(location.search).has('um');
  return (
    <>
      <output aria-label="Toques">{taps}</output>

      <h2>XGaugeGraph</h2>
      <XGaugeGraph
        title="Participação por tipo de venda"
        format={money}
        series={SALES}
        onClick={() => setTaps(taps + 1)}
      />
      <XGaugeGraph
        title="Participação por tipo de venda"
        skeleton
        format={money}
        series={SALES}
        onClick={() => setTaps(taps + 1)}
      />

      <h2>Donut</h2>
      <section aria-label="Pendências">
        <Donut
          series={PENDING}
          format={String}
          width="50%"
          centreText="Total"
          legend="lines"
          clickToHide
        />
      </section>

      <h2>XBarGraph</h2>
      <XBarGraph
        title="Tendência de Venda Bruta (dia)"
        titleTarget="Meta:"
        chartData={{
          labels: ['Venda até', 'Meta até', 'Projeção'],
          target: 184320,
          values: [98214.7, 104880, 172640.35],
        }}
        hourMin="14:32"
        isMonth={false}
        locale="pt-BR"
        formatting="currency"
      />
      <XBarGraph
        title="Tendência de Margem (mês)"
        titleTarget="Meta:"
        chartData={{
          labels: ['Venda até', 'Meta até', 'Projeção'],
          target: 22,
          values: [21.8, 22, 23.4],
        }}
        hourMin="14:32"
        isMonth
        locale="pt-BR"
        formatting="percentage"
      />
      <XBarGraph
        title="Tendência de Venda Bruta (dia)"
        titleTarget="Meta:"
        chartData={{ labels: ['Venda até', 'Meta até', 'Projeção'], target: 0, values: [0, 0, 0] }}
        hourMin="14:32"
        locale="pt-BR"
        formatting="currency"
        loading
      />

      <h2>LineChart</h2>
      {isSingle ? (
        <LineChart {...LINES} series={MINIMUM} xLabels={['Jan']} />
      ) : (
        <LineChart {...LINES} series={WATER} xLabels={DAYS} xSpace={60} clickToHide />
      )}
    </>
  );
}
