import { readTyped } from '@mobile/platform';
import type { EntryType } from './counted-item';

/** The ERP sends `null` where it knows no unit. */
type Unit = string | null | undefined;
type Line = { basicMeasurementUnit?: Unit };

export const unitOf = ({ basicMeasurementUnit }: Line): string =>
  basicMeasurementUnit?.toLowerCase() ?? '';

export const isWeight = (line: Line): boolean => unitOf(line) === 'kg';

/** A unit that holds several pieces: the invoice then counts packs, and the user may count pieces. */
export const isPack = (unit: Unit): boolean => !['un', 'kg'].includes(unit?.toLowerCase() ?? '');

/** Whether pieces are counted where the invoice counts packs: always, unless a pack's own bar code was read. */
export const isByPiece = (line: Line, entryType?: EntryType): boolean =>
  isPack(unitOf(line)) && entryType?.toLowerCase() !== 'dun14';

/** Services write numbers as texts, some with a comma. */
export const decimal = (text: unknown): number => readTyped(String(text ?? '')) ?? Number.NaN;

/** Pieces in a pack. A pack of none is one whose size is not known. */
export function packSize(text: unknown): number {
  const size = Number.parseInt(String(text ?? ''), 10);
  return size > 0 ? size : Number.NaN;
}

interface CountedLine extends Line {
  countedItemQuantity?: string;
  packageQuantity?: string;
  entryType?: EntryType;
}

/** What was counted, in the unit of the invoice. Not a number where pieces belong to packs of an unknown size. */
export function inInvoiceUnit(line: CountedLine): number {
  const counted = decimal(line.countedItemQuantity);
  return isByPiece(line, line.entryType) ? counted / packSize(line.packageQuantity) : counted;
}

/** Sums of decimals come with a tail. */
export const toGrams = (quantity: number): number => Math.round(quantity * 1000) / 1000;
