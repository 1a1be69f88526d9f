import { weightText, writeTyped } from '@mobile/platform';
import { _translate } from '../texts';
import type { Count } from './counted-item';
import { decimal, isPack, isWeight, packSize, toGrams, unitOf } from './units';

/** What the user may answer: count again or go on, confirm or not, count again only. */
export type Answers = 0 | 2 | 3;

export interface CountQuestion {
  title: string;
  subtitle: string;
  group: Answers;
}

const LARGEST_COUNT = 99_999;

/** Whole packs, or a pack that was halved, perhaps more than once. */
function comesInPacks(total: number, pack: number): boolean {
  for (let part = pack; part > 0; part = Math.floor(part / 2)) if (part === total) return true;
  return total % pack === 0 && total <= LARGEST_COUNT;
}

const divergence = (isOver: boolean, group: Answers): CountQuestion => ({
  title: _translate('PHRASE_DISCREPANCY_COLLECTION_QUANTITIES'),
  subtitle: _translate(
    isOver
      ? 'PHRASE_COUNT_QUANTITY_MORE_INVOICE_QUANTITY'
      : 'PHRASE_COUNT_QUANTITY_LESS_INVOICE_QUANTITY',
  ),
  group,
});

/** What to ask the user before the count is recorded; nothing when it fits the invoice. */
export function judgeCount(count: Count): CountQuestion | undefined {
  const { item, product, entry, total, previous, pass } = count;
  const invoiced = decimal(item.invoiceItemQuantity);
  const pack = packSize(product.packingQuantity);
  const expected = toGrams(pack * invoiced);
  const isPackRead = entry.typeCode === 'dun14';
  const isPackLine = isPack(unitOf(item));

  if (total !== 0 && isPackLine && entry.typeCode && !isPackRead && total !== expected) {
    if (comesInPacks(total, pack)) return divergence(total > expected, total > expected ? 3 : 0);
    return {
      title: 'Quantidade Inválida',
      subtitle: 'Deve ser múltiplo da unidade da caixa',
      group: 3,
    };
  }

  const isOver = total > invoiced;
  const isExcess = isOver && !isWeight(item);
  const group = (): Answers => {
    if (pass === 1 && !previous && !isExcess) return 0;
    return (previous && !isOver) || (total > expected && isWeight(item)) ? 2 : 3;
  };
  if (previous && !isExcess) {
    return {
      title: totals(count),
      subtitle: _translate(
        isOver
          ? 'PHRASE_MORE_THAN_NF_QUANTITY_WANT_INCREASE'
          : 'PHRASE_LESS_THAN_NF_QUANTITY_WANT_INCREASE',
      ),
      group: group(),
    };
  }
  const isCountedAsInvoiced = !isPackLine || isPackRead;
  const differs = (pass === 1 && total !== invoiced) || isExcess;
  return isCountedAsInvoiced && total > 0 && differs ? divergence(isOver, group()) : undefined;
}

/** What was counted before, and how much has come to it since. */
function totals({ item, product, entry, total, previous, pass }: Count): string {
  const shownUnit = (
    (entry.typeCode === 'dun14' ? item.basicMeasurementUnit : product.basicUnit) ?? ''
  ).toUpperCase();
  const before = decimal(previous?.countedItemQuantity);
  const sum = `A quantidade total  ${writeTyped(pass === 4 && total !== 0 ? total : before)} ${shownUnit}`;
  const added = toGrams(total - before);
  // Without anything typed nothing has come to it.
  if (total === 0 || added === 0 || pass === 4) return sum;
  const amount = isWeight(item) ? weightText(added) : added;
  const ending = shownUnit === 'FD' ? 'acrescentado' : 'acrescentada';
  return `${sum} contagem + ${amount} ${shownUnit} ${ending}`;
}
