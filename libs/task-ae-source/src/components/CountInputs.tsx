import { StockAdjustCounter, totalOf } from '@mobile/task-kind';
import { XAlert, XBox, XCard } from '@team_tovi/kelpa';
import type { IStockAdjustment } from '../stock-adjustment';
import type { Count } from '../workflow/last-counts';
import { quantityText } from '../workflow/quantity-text';
import type { CountEntry } from './use-count-entry';

interface CountInputsProps {
  task: IStockAdjustment;
  typed: CountEntry;
  type(change: Partial<CountEntry>): void;
  /** What that adds up to. */
  counted: Partial<Count>;
}

/** Where the user counts the product, place by place. */
export function CountInputs({ task, typed, type, counted }: CountInputsProps) {
  const counter = (place: keyof Count, label: string) => (
    <XCard>
      <StockAdjustCounter
        label={label}
        isWeightVariable={task.weight_variable === true}
        unitMeasurement={task.unit}
        lines={typed[place]}
        onChange={(lines) => type({ [place]: lines })}
      />
    </XCard>
  );
  const total = totalOf(counted.hall, counted.deposit);
  return (
    <XBox gap="m">
      {counter('hall', 'Salão de Vendas')}
      {counter('deposit', 'Depósito')}
      <XAlert type="info" title={`Total contado: ${quantityText(total, task)}`} />
    </XBox>
  );
}
