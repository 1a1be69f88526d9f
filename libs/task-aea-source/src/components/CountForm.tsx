import { type CountLine, countedText, PlaceCounters, totalOf } from '@mobile/task-kind';
import { XAlert, XBox, XFormItem, XOptionRadioButton, XSelect, XText } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { type Count, needsReasons, STOCK_PLACES, type StockPlace } from '../workflow/count';
import { MOTIVES, OPERATIONS } from '../workflow/motives';

/** What the user has typed. Lies on the device until the count is sent. */
export interface TypedCount extends Omit<Count, 'hall' | 'deposit'> {
  hall: CountLine[];
  deposit: CountLine[];
}

interface CountFormProps {
  task: IWholesaleAdjustment;
  typed: TypedCount;
  type(change: Partial<TypedCount>): void;
  /** The count that results from `typed`. */
  count: Count;
  /** The recorded stock. */
  stock: number;
}

/** The form in which the stock manager counts the product and says why its stock has to change. */
export function CountForm({ task, typed, type, count, stock }: CountFormProps) {
  const total = totalOf(count.hall, count.deposit);
  const amount = (value = 0) => countedText(value, task);
  const select = (name: 'operation' | 'motive', label: string, texts: string[]) => (
    <XFormItem label={label}>
      <XSelect
        placeholder="Selecione"
        modalTitle={label}
        confirmText="Aceitar"
        options={texts.map((text) => ({ label: text, value: text }))}
        value={typed[name]}
        onChange={(option) => type({ [name]: option?.value })}
      />
    </XFormItem>
  );
  return (
    <XBox gap="m">
      {needsReasons(task) && (
        <>
          <XText weight="bold">Local</XText>
          {Object.entries(STOCK_PLACES).map(([place, label]) => (
            <XOptionRadioButton
              key={place}
              label={label}
              selected={typed.place === place}
              onChange={() => type({ place: place as StockPlace })}
            />
          ))}
          {select('operation', 'Operação', OPERATIONS)}
        </>
      )}
      <PlaceCounters task={task} typed={typed} onChange={type} />
      <XAlert type="info">
        <strong>Total contado: {amount(total)}</strong>
        <br />
        <strong>Diferença: {amount(Math.abs(totalOf(stock, -total)))}</strong>
        <br />
        Salão: {amount(count.hall)}
        <br />
        Depósito: {amount(count.deposit)}
      </XAlert>
      {needsReasons(task) && select('motive', 'Motivo', MOTIVES)}
    </XBox>
  );
}
