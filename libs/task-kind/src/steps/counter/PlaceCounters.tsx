import type { ITask } from '@mobile/ondra-br-common-components';
import { isWeighed } from '@mobile/platform';
import { XCard } from '@team_tovi/kelpa';
import type { CountLine } from './count-lines';
import { StockAdjustCounter } from './StockAdjustCounter';

const PLACES = { hall: 'Salão de Vendas', deposit: 'Depósito' };

/** The amounts that add up to the count of each place. */
type PlaceLines = Record<keyof typeof PLACES, CountLine[]>;

interface PlaceCountersProps {
  task: Pick<ITask, 'unit'> & { weight_variable?: boolean };
  typed: PlaceLines;
  onChange(change: Partial<PlaceLines>): void;
}

/** Where a store counts a product: on the sales floor and in the stockroom. */
export const PlaceCounters = ({ task, typed, onChange }: PlaceCountersProps) =>
  Object.entries(PLACES).map(([place, label]) => (
    <XCard key={place}>
      <StockAdjustCounter
        label={label}
        isWeightVariable={isWeighed({ weightVariable: task.weight_variable, unit: task.unit })}
        unitMeasurement={task.unit}
        lines={typed[place as keyof PlaceLines]}
        onChange={(lines) => onChange({ [place]: lines })}
      />
    </XCard>
  ));
