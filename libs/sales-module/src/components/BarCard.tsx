import { XBarGraph } from '@team_tovi/kelpa';
import { measureByLabel } from '../figures/measures';
import type { ISalesFilters } from '../state/filters';

interface BarCardProps {
  /** The measure's label, or its card's title. */
  seeBy: string;
  /** The goal of the whole day or month. */
  goal?: number;
  /** What was sold so far. */
  accumulatedLastHour?: number;
  /** What the goal wants by now. */
  accumulatedTargetHour?: number;
  /** What the day or month is expected to end with. */
  projectionDay?: number;
  /** "HH:mm". */
  salesUntil: string;
  /** Only `isMonth` is read. */
  filters: Pick<ISalesFilters, 'all'>;
  loading?: boolean;
}

const FORMATTING = { money: 'currency', count: 'decimal', percent: 'percentage' } as const;

export function BarCard(props: BarCardProps) {
  const { goal, accumulatedLastHour = 0, accumulatedTargetHour = 0, projectionDay = 0 } = props;
  const { isMonth } = props.filters.all;
  const measure = measureByLabel(props.seeBy);
  return (
    <XBarGraph
      chartData={{
        labels: ['Venda até', 'Meta até', 'Projeção'],
        // What the projection is compared with: without a goal, the sales so far.
        target: goal || accumulatedLastHour,
        values: [accumulatedLastHour, accumulatedTargetHour, projectionDay],
      }}
      locale="pt-BR"
      hourMin={props.salesUntil}
      isMonth={isMonth}
      loading={props.loading}
      title={`Tendência de ${measure?.label ?? props.seeBy} ${isMonth ? '(mês)' : '(dia)'}`}
      titleTarget="Meta:"
      formatting={FORMATTING[measure?.unit ?? 'money']}
    />
  );
}
