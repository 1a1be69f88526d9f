import { XBarGraph } from '@team_tovi/kelpa';
import type { ISalesFilters } from '../state/filters';

interface BarCardProps {
  /** The measure's name. */
  seeBy: string;
  goal?: number;
  accumulatedLastHour?: number;
  accumulatedTargetHour?: number;
  projectionDay?: number;
  /** "HH:MM". */
  salesUntil: string;
  filters: Pick<ISalesFilters, 'all'>;
  loading?: boolean;
}

const FORMATTING: Partial<Record<string, 'percentage' | 'decimal'>> = {
  margem: 'percentage',
  clientes: 'decimal',
  'quantidade vendida': 'decimal',
};

/** Sales so far and the goal so far, beside what the period will bring. */
export function BarCard(props: BarCardProps) {
  const { goal, accumulatedLastHour = 0, accumulatedTargetHour = 0, projectionDay = 0 } = props;
  const { isMonth } = props.filters.all;
  const measure = props.seeBy === 'Venda Líq.' ? 'Venda Líquida' : props.seeBy;
  return (
    <XBarGraph
      chartData={{
        labels: ['Venda até', 'Meta até', 'Projeção'],
        target: goal || accumulatedLastHour,
        values: [accumulatedLastHour, accumulatedTargetHour, projectionDay],
      }}
      locale="pt-BR"
      hourMin={props.salesUntil}
      isMonth={isMonth}
      loading={props.loading}
      title={`Tendência de ${measure} ${isMonth ? '(mês)' : '(dia)'}`}
      titleTarget="Meta:"
      formatting={FORMATTING[measure.toLowerCase()] ?? 'currency'}
    />
  );
}
