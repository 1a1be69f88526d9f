import { parseTypedNumber } from '@mobile/platform';
import type { EntryType } from './counted-item';

/** The ERP sends `null` where it knows no unit. */
type Unit = string | null | undefined;
type Line = { basicMeasurementUnit?: Unit };

export const unitOf = ({ basicMeasurementUnit }: Line): string =>
  basicMeasurementUnit?.toLowerCase() ?? '';

export const isWeight = (line: Line): boolean => unitOf(line) === 'kg';

/**
 * Whether the unit holds several pieces, as all but "un" and "kg" do. The invoice then counts packs, while the user may
 * count pieces. A unit that the ERP doesn't know passes for a pack.
 */
export const isPack = (unit: Unit): boolean => !['un', 'kg'].includes(unit?.toLowerCase() ?? '');

/** The type may come from another phone's record, so capitals don't matter. */
export const isByPack = (entryType?: EntryType): boolean => entryType?.toLowerCase() === 'dun14';

/** Whether the user counts pieces of a line invoiced in packs. Only the pack's own bar code counts packs. */
export const isByPiece = (line: Line, entryType?: EntryType): boolean =>
  isPack(unitOf(line)) && !isByPack(entryType);

/** Reads a number that a service sent as text, some with a comma. `NaN` where there is none. */
export const parseDecimal = (text: unknown): number =>
  parseTypedNumber(String(text ?? '')) ?? Number.NaN;

/** Pieces in a pack. `NaN` for 0, which stands for an unknown size. */
export function packSize(text: unknown): number {
  const size = Number.parseInt(String(text ?? ''), 10);
  return size > 0 ? size : Number.NaN;
}

interface CountedLine extends Line {
  countedItemQuantity?: string;
  packageQuantity?: string;
  entryType?: EntryType;
}

/** `NaN` for pieces whose pack has no known size. */
export function inInvoiceUnit(line: CountedLine): number {
  const counted = parseDecimal(line.countedItemQuantity);
  return isByPiece(line, line.entryType) ? counted / packSize(line.packageQuantity) : counted;
}

/** To three decimals: 0.1 + 0.2 would show as 0.30000000000000004. */
export const roundQuantity = (quantity: number): number => Math.round(quantity * 1000) / 1000;
