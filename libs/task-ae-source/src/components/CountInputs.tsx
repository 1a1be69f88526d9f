import { StockAdjustCounter, totalOf } from '@mobile/task-kind';
import { XAlert, XBox, XCard } from '@team_tovi/kelpa';
import type { IStockAdjustment } from '../stock-adjustment';
import type { Count } from '../workflow/last-counts';
import { quantityText } from '../workflow/quantity-text';

interface CountInputsProps {
  task: IStockAdjustment;
  counted: Partial<Count>;
  setCounted(change: (counted: Partial<Count>) => Partial<Count>): void;
}

/** Where the user counts the product, place by place. */
export function CountInputs({ task, counted, setCounted }: CountInputsProps) {
  const counter = (place: keyof Count, label: string) => (
    <XCard>
      <StockAdjustCounter
        label={label}
        isWeightVariable={task.weight_variable === true}
        unitMeasurement={task.unit}
        onChange={(total) => setCounted((before) => ({ ...before, [place]: total }))}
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
