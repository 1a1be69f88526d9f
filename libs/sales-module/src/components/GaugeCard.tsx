import { Donut, type DonutProps, type Slice } from '@mobile/charts';
import { XGaugeGraph } from '@team_tovi/kelpa';

interface GaugeCardProps {
  series: Slice[];
  format(value: number): string;
  /** What stands above the values, where it isn't "Valor Venda". */
  rowTitles?: { col2?: string };
  skeleton?: boolean;
  onClick(): void;
}

/** A ring with the share of each sale type, on a card. */
export const GaugeCard = ({ rowTitles, ...props }: GaugeCardProps) => (
  <XGaugeGraph
    title="Participação por tipo de venda"
    titleRows={{ col2: rowTitles?.col2 }}
    {...props}
  />
);

type GaugeChartProps = Pick<DonutProps, 'series' | 'format' | 'width' | 'clickToHide'> & {
  titleRows?: { col1?: string; col2?: string; col3?: string };
  /** In 42nds of the ring's width. */
  lineThickness?: number;
};

/** The ring without a card. Only other apps show it. */
export const GaugeChart = ({ titleRows, lineThickness = 3, ...props }: GaugeChartProps) => (
  <Donut
    {...props}
    strokeWidth={lineThickness}
    centreText="100%"
    legend={{
      col1: titleRows?.col1 ?? 'Tipo Venda',
      col2: titleRows?.col2 ?? 'Valor Venda',
      col3: titleRows?.col3 ?? 'Participação',
    }}
  />
);
