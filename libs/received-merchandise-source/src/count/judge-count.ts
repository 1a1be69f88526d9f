import { formatTypedNumber, formatWeight } from '@mobile/platform';
import { _translate } from '../texts';
import type { Count } from './counted-item';
import { isByPiece, isWeight, packSize, parseDecimal, roundQuantity } from './units';

export type OfferedAnswers = 'recount or continue' | 'confirm or cancel' | 'recount';

export interface CountQuestion {
  title: string;
  subtitle: string;
  offeredAnswers: OfferedAnswers;
}

/** Fits into the count field. */
const LARGEST_COUNT = 99_999;

const ADDED_UNSEEN = 'A contagem anterior chegou enquanto você contava. Deseja somar as duas?';

const FITS = 'É igual à quantidade da NF, deseja confirmar ?';

const INCOMPLETE_PACK: CountQuestion = {
  title: 'Quantidade Inválida',
  subtitle: 'Deve ser múltiplo da unidade da caixa',
  offeredAnswers: 'recount',
};

/** Whether so many pieces can be there: whole packs, or what halving one leaves, such as 6, 3 or 1 of 12. */
function comesInPacks(total: number, pack: number): boolean {
  for (let part = pack; part > 0; part = Math.floor(part / 2)) if (part === total) return true;
  return total % pack === 0 && total <= LARGEST_COUNT;
}

const divergence = (isOver: boolean, offeredAnswers: OfferedAnswers): CountQuestion => ({
  title: _translate('PHRASE_DISCREPANCY_COLLECTION_QUANTITIES'),
  subtitle: _translate(
    isOver
      ? 'PHRASE_COUNT_QUANTITY_MORE_INVOICE_QUANTITY'
      : 'PHRASE_COUNT_QUANTITY_LESS_INVOICE_QUANTITY',
  ),
  offeredAnswers,
});

/**
 * What to ask before the count is recorded. The user never sees the invoiced quantity, so this is the only hint that
 * something is off. The first row that fits holds:
 *
 * | What was counted                              | Question                                           |
 * | --------------------------------------------- | -------------------------------------------------- |
 * | pieces that don't match the invoiced packs    | whole or half packs too few may stay, all else not |
 * | pieces that do, if a pack has several         | none, or whether to add an unseen earlier count    |
 * | too much, unless it is a weight               | must be recounted                                  |
 * | a product that was counted before             | whether the new total is right                     |
 * | too little, or too heavy, in the pass "first" | may stay                                           |
 * | all else                                      | none                                               |
 */
export function judgeCount(count: Count): CountQuestion | undefined {
  const { item, product, entry, total, previous, isPreviousUnseen, pass } = count;
  const invoiced = parseDecimal(item.invoiceItemQuantity);
  const pack = packSize(product.packingQuantity);
  /** The invoiced quantity in pieces. */
  const expected = roundQuantity(pack * invoiced);

  const arePiecesOfPacks = isByPiece(item, entry.typeCode);
  if (arePiecesOfPacks && total !== 0) {
    if (total !== expected) {
      return comesInPacks(total, pack)
        ? divergence(total > expected, total > expected ? 'recount' : 'recount or continue')
        : INCOMPLETE_PACK;
    }
    // Pieces of a recount replace the earlier count, seen or not.
    if (pack > 1) {
      return previous && isPreviousUnseen && pass !== 'recount'
        ? { title: totalsTitle(count), subtitle: ADDED_UNSEEN, offeredAnswers: 'confirm or cancel' }
        : undefined;
    }
  }

  // From here on, `total` and `invoiced` are in the same unit.
  const isOver = total > invoiced;
  const isExcess = isOver && !isWeight(item);
  const answers = (): OfferedAnswers => {
    if (pass === 'first' && !previous && !isExcess) return 'recount or continue';
    return (previous && !isOver) || (total > expected && isWeight(item))
      ? 'confirm or cancel'
      : 'recount';
  };
  if (previous && !isExcess) {
    // With nothing typed, the title names the earlier count.
    const named = total || parseDecimal(previous.countedItemQuantity);
    return {
      title: totalsTitle(count),
      subtitle: compare(named, arePiecesOfPacks ? expected : invoiced) + weighedBeforeNote(count),
      offeredAnswers: answers(),
    };
  }
  const differs = (pass === 'first' && total !== invoiced) || isExcess;
  return total > 0 && differs ? divergence(isOver, answers()) : undefined;
}

function compare(counted: number, invoiced: number): string {
  if (counted === invoiced) return FITS;
  return _translate(
    counted > invoiced
      ? 'PHRASE_MORE_THAN_NF_QUANTITY_WANT_INCREASE'
      : 'PHRASE_LESS_THAN_NF_QUANTITY_WANT_INCREASE',
  );
}

/** In capitals: the invoice's unit when a pack was read, else the product's. */
export const countingUnit = ({
  item,
  product,
  entry,
}: Pick<Count, 'item' | 'product' | 'entry'>): string =>
  (
    (entry.typeCode === 'dun14' ? item.basicMeasurementUnit : product.basicUnit) ?? ''
  ).toUpperCase();

/**
 * The recount adds weights to the earlier count. A user who weighs everything again would record it twice, so the
 * question says what is included.
 */
function weighedBeforeNote(count: Count): string {
  const before = parseDecimal(count.previous?.countedItemQuantity);
  const isAdded =
    count.pass === 'recount' && countingUnit(count) === 'KG' && count.total !== before;
  return isAdded && before ? ` O total inclui ${formatTypedNumber(before)} KG contados antes.` : '';
}

/** The earlier count and what is being added, or the total of the recount. */
function totalsTitle(count: Count): string {
  const { item, total, previous, pass } = count;
  const unit = countingUnit(count);
  const before = parseDecimal(previous?.countedItemQuantity);
  const sum = `A quantidade total  ${formatTypedNumber(pass === 'recount' && total !== 0 ? total : before)} ${unit}`;
  const added = roundQuantity(total - before);
  // 0: nothing was typed, so nothing is added.
  if (total === 0 || added === 0 || pass === 'recount') return sum;
  const amount = isWeight(item) ? formatWeight(added) : added;
  // "Fardo" is masculine.
  const ending = unit === 'FD' ? 'acrescentado' : 'acrescentada';
  return `${sum} contagem + ${amount} ${unit} ${ending}`;
}
