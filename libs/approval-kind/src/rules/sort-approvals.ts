import { localize } from '../texts/localize';
import { amountOf, textOf } from './formats';

export type OrderBy = 'newlyest' | 'earlyest' | 'bigger' | 'lower' | 'bigger-disc' | 'lower-disc';

/** By what the user can order approvals of a kind. */
export interface SortFields<Approval> {
  /** Compared as text, character by character. */
  date(approval: Approval): unknown;
  amount(approval: Approval): unknown;
  discount?(approval: Approval): unknown;
}

export const DEFAULT_ORDER: OrderBy = 'newlyest';

interface Order {
  label: string;
  by: keyof SortFields<unknown>;
  isDescending: boolean;
}

const ORDERS: Record<OrderBy, Order> = {
  newlyest: { label: localize('ORDER_BY_NEWLYEST'), by: 'date', isDescending: true },
  earlyest: { label: localize('ORDER_BY_EARLYEST'), by: 'date', isDescending: false },
  bigger: { label: localize('ORDER_BY_BIGGER'), by: 'amount', isDescending: true },
  lower: { label: localize('ORDER_BY_LOWER'), by: 'amount', isDescending: false },
  'bigger-disc': { label: 'Maior a menor desconto', by: 'discount', isDescending: true },
  'lower-disc': { label: 'Menor a maior desconto', by: 'discount', isDescending: false },
};

export const sortOptions = (fields: SortFields<never>): { value: OrderBy; label: string }[] =>
  (Object.keys(ORDERS) as OrderBy[])
    .filter((order) => fields[ORDERS[order].by])
    .map((value) => ({ value, label: ORDERS[value].label }));

/** Approvals whose amount can't be read come last. */
export function sortApprovals<Approval>(
  approvals: readonly Approval[],
  orderBy: OrderBy,
  fields: SortFields<Approval>,
): Approval[] {
  const { by, isDescending } = ORDERS[orderBy];
  const unreadable = isDescending ? Number.NEGATIVE_INFINITY : Number.POSITIVE_INFINITY;
  const keyOf = (approval: Approval) => {
    const value = fields[by]?.(approval);
    if (by === 'date') return textOf(value);
    const amount = amountOf(value);
    return Number.isNaN(amount) ? unreadable : amount;
  };
  const keyed = approvals.map((approval) => ({ approval, key: keyOf(approval) }));
  const direction = isDescending ? -1 : 1;
  keyed.sort((a, b) => direction * (a.key < b.key ? -1 : Number(a.key > b.key)));
  return keyed.map(({ approval }) => approval);
}
