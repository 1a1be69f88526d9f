import { weightText, writeTyped } from '@mobile/platform';
import { _translate } from '../texts';
import type { Count } from './counted-item';
import { decimal, isByPiece, isWeight, packSize, toGrams } from './units';

/** What the user may answer. */
export type Answers = 'recount or continue' | 'confirm or cancel' | 'recount';

export interface CountQuestion {
  title: string;
  subtitle: string;
  answers: Answers;
}

const LARGEST_COUNT = 99_999;

const ADDED_UNSEEN = 'A contagem anterior chegou enquanto você contava. Deseja somar as duas?';

/** Whole packs, or a pack that was halved, perhaps more than once. */
function comesInPacks(total: number, pack: number): boolean {
  for (let part = pack; part > 0; part = Math.floor(part / 2)) if (part === total) return true;
  return total % pack === 0 && total <= LARGEST_COUNT;
}

const divergence = (isOver: boolean, answers: Answers): CountQuestion => ({
  title: _translate('PHRASE_DISCREPANCY_COLLECTION_QUANTITIES'),
  subtitle: _translate(
    isOver
      ? 'PHRASE_COUNT_QUANTITY_MORE_INVOICE_QUANTITY'
      : 'PHRASE_COUNT_QUANTITY_LESS_INVOICE_QUANTITY',
  ),
  answers,
});

/** What to ask the user before the count is recorded; nothing when it fits the invoice. */
export function judgeCount(count: Count): CountQuestion | undefined {
  const { item, product, entry, total, previous, isNews, pass } = count;
  const invoiced = decimal(item.invoiceItemQuantity);
  const pack = packSize(product.packingQuantity);
  const expected = toGrams(pack * invoiced);
  const isCountedByPiece = isByPiece(item, entry.typeCode);

  if (total !== 0 && isCountedByPiece && total !== expected) {
    if (comesInPacks(total, pack)) {
      return divergence(total > expected, total > expected ? 'recount' : 'recount or continue');
    }
    return {
      title: 'Quantidade Inválida',
      subtitle: 'Deve ser múltiplo da unidade da caixa',
      answers: 'recount',
    };
  }

  const isOver = total > invoiced;
  const isExcess = isOver && !isWeight(item);
  const answers = (): Answers => {
    if (pass === 'first' && !previous && !isExcess) return 'recount or continue';
    return (previous && !isOver) || (total > expected && isWeight(item))
      ? 'confirm or cancel'
      : 'recount';
  };
  if (previous && !isExcess) {
    const comparison = _translate(
      isOver
        ? 'PHRASE_MORE_THAN_NF_QUANTITY_WANT_INCREASE'
        : 'PHRASE_LESS_THAN_NF_QUANTITY_WANT_INCREASE',
    );
    return {
      title: totals(count),
      subtitle: comparison + weighedBefore(count),
      answers: answers(),
    };
  }
  if (isCountedByPiece) {
    const isAddedUnseen = previous && isNews && total > 0 && pass !== 'recount';
    return isAddedUnseen
      ? { title: totals(count), subtitle: ADDED_UNSEEN, answers: 'confirm or cancel' }
      : undefined;
  }
  const differs = (pass === 'first' && total !== invoiced) || isExcess;
  return total > 0 && differs ? divergence(isOver, answers()) : undefined;
}

/** The one in which the user counts. */
const shownUnit = ({ item, product, entry }: Count): string =>
  (
    (entry.typeCode === 'dun14' ? item.basicMeasurementUnit : product.basicUnit) ?? ''
  ).toUpperCase();

/** In the recount pieces are counted anew, but weights add up: whoever weighs everything again sends it twice. */
function weighedBefore(count: Count): string {
  const before = decimal(count.previous?.countedItemQuantity);
  const isAdded = count.pass === 'recount' && shownUnit(count) === 'KG' && count.total !== before;
  return isAdded && before ? ` O total inclui ${writeTyped(before)} KG contados antes.` : '';
}

/** What was counted before, and how much has come to it since. */
function totals(count: Count): string {
  const { item, total, previous, pass } = count;
  const unit = shownUnit(count);
  const before = decimal(previous?.countedItemQuantity);
  const sum = `A quantidade total  ${writeTyped(pass === 'recount' && total !== 0 ? total : before)} ${unit}`;
  const added = toGrams(total - before);
  // Without anything typed nothing has come to it.
  if (total === 0 || added === 0 || pass === 'recount') return sum;
  const amount = isWeight(item) ? weightText(added) : added;
  const ending = unit === 'FD' ? 'acrescentado' : 'acrescentada';
  return `${sum} contagem + ${amount} ${unit} ${ending}`;
}
