import { amountOf, textOf } from './formats';

export type OrderBy = 'newlyest' | 'earlyest' | 'bigger' | 'lower' | 'bigger-disc' | 'lower-disc';

/** What the orders of one kind compare. */
export interface OrderFields<Approval> {
  /** Compared as text, character by character. */
  date(approval: Approval): unknown;
  value(approval: Approval): unknown;
  /** Only kinds that know a discount are ordered by it. */
  discount?(approval: Approval): unknown;
}

export const DEFAULT_ORDER: OrderBy = 'newlyest';

const ORDERS: Record<OrderBy, { by: keyof OrderFields<unknown>; isFalling: boolean }> = {
  newlyest: { by: 'date', isFalling: true },
  earlyest: { by: 'date', isFalling: false },
  bigger: { by: 'value', isFalling: true },
  lower: { by: 'value', isFalling: false },
  'bigger-disc': { by: 'discount', isFalling: true },
  'lower-disc': { by: 'discount', isFalling: false },
};

export const ordersOf = (fields: OrderFields<never>): OrderBy[] =>
  (Object.keys(ORDERS) as OrderBy[]).filter((order) => fields[ORDERS[order].by]);

/** In a new list; amounts that can't be read come last. */
export function sortApprovals<Approval>(
  approvals: readonly Approval[],
  orderBy: OrderBy,
  fields: OrderFields<Approval>,
): Approval[] {
  const { by, isFalling } = ORDERS[orderBy];
  const unreadable = isFalling ? Number.NEGATIVE_INFINITY : Number.POSITIVE_INFINITY;
  const keyOf = (approval: Approval) => {
    const value = fields[by]?.(approval);
    if (by === 'date') return textOf(value);
    const amount = amountOf(value);
    return Number.isNaN(amount) ? unreadable : amount;
  };
  const keyed = approvals.map((approval) => ({ approval, key: keyOf(approval) }));
  const [before, after] = isFalling ? [1, -1] : [-1, 1];
  keyed.sort((a, b) => (a.key < b.key ? before : a.key > b.key ? after : 0));
  return keyed.map(({ approval }) => approval);
}
