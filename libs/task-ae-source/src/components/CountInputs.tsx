import { countedText, PlaceCounters, totalOf } from '@mobile/task-kind';
import { XAlert, XBox } from '@team_tovi/kelpa';
import type { IStockAdjustment } from '../stock-adjustment';
import type { Count } from '../workflow/last-counts';
import type { CountEntry } from './use-count-entry';

interface CountInputsProps {
  task: IStockAdjustment;
  typed: CountEntry;
  onChange(change: Partial<CountEntry>): void;
  /** What the typed amounts add up to. */
  counted: Partial<Count>;
}

export function CountInputs({ task, typed, onChange, counted }: CountInputsProps) {
  const total = totalOf(counted.hall, counted.deposit);
  return (
    <XBox gap="m">
      <PlaceCounters task={task} typed={typed} onChange={onChange} />
      <XAlert type="info" title={`Total contado: ${countedText(total, task)}`} />
    </XBox>
  );
}
