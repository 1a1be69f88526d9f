import { type CountLine, countedText, PlaceCounters, totalOf } from '@mobile/task-kind';
import { XAlert, XBox, XFormItem, XOptionRadioButton, XSelect, XText } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { ADJUSTED_STOCKS, type AdjustedStock, type Count, needsReasons } from '../workflow/count';
import { MOTIVES, OPERATIONS } from '../workflow/motives';

/** What the user has typed. Lies on the device until the count is sent. */
export interface TypedCount extends Omit<Count, 'hall' | 'deposit'> {
  hall: CountLine[];
  deposit: CountLine[];
}

interface CountFormProps {
  task: IWholesaleAdjustment;
  typed: TypedCount;
  onChange(change: Partial<TypedCount>): void;
  /** The count that results from `typed`. */
  count: Count;
  /** The recorded stock. */
  stock: number;
}

/** The form in which the stock manager counts the product and says why its stock has to change. */
export function CountForm({ task, typed, onChange, count, stock }: CountFormProps) {
  const total = totalOf(count.hall, count.deposit);
  // A subtraction would be a little off: `totalOf` rounds to the gram.
  const difference = Math.abs(totalOf(stock, -total));
  const formatAmount = (value = 0) => countedText(value, task);
  const renderSelect = (name: 'operation' | 'motive', label: string, texts: string[]) => (
    <XFormItem label={label}>
      <XSelect
        placeholder="Selecione"
        modalTitle={label}
        confirmText="Aceitar"
        options={texts.map((text) => ({ label: text, value: text }))}
        value={typed[name]}
        onChange={(option) => onChange({ [name]: option?.value })}
      />
    </XFormItem>
  );
  return (
    <XBox gap="m">
      {/* Another branch ("SEF") only asks how much there is. */}
      {needsReasons(task) && (
        <>
          <XText weight="bold">Local</XText>
          {Object.entries(ADJUSTED_STOCKS).map(([place, label]) => (
            <XOptionRadioButton
              key={place}
              label={label}
              selected={typed.place === place}
              onChange={() => onChange({ place: place as AdjustedStock })}
            />
          ))}
          {renderSelect('operation', 'Operação', OPERATIONS)}
        </>
      )}
      <PlaceCounters task={task} typed={typed} onChange={onChange} />
      <XAlert type="info">
        <strong>Total contado: {formatAmount(total)}</strong>
        <br />
        <strong>Diferença: {formatAmount(difference)}</strong>
        <br />
        Salão: {formatAmount(count.hall)}
        <br />
        Depósito: {formatAmount(count.deposit)}
      </XAlert>
      {needsReasons(task) && renderSelect('motive', 'Motivo', MOTIVES)}
    </XBox>
  );
}
