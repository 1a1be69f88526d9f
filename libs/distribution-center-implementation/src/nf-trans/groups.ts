import { parseFigure } from '../indicator/figures';
import type { INfTrans } from './use-nf-trans';

/** The first page's tabs, and how each reads an invoice's group. */
export const GROUPINGS: Record<string, (row: INfTrans) => string> = {
  Data: ({ nf_created_at }) => nf_created_at ?? '',
  Regional: ({ region_store_destin }) => region_store_destin ?? '',
  Loja: ({ store_destin }) => store_destin ?? '',
};

interface Group {
  key: string;
  count: number;
  value: number;
}

/**
 * Adds up each group. Groups named by a whole number ("7", but not "07") come first, as in any object; the others stand
 * as they first occur.
 */
export function groupInvoices(rows: INfTrans[], grouping: string): Group[] {
  const getGroup = GROUPINGS[grouping];
  const groups: Record<string, Group> = Object.create(null);
  for (const row of rows) {
    const key = getGroup?.(row) ?? '';
    groups[key] ??= { key, count: 0, value: 0 };
    groups[key].count++;
    groups[key].value += parseFigure(row.nf_value);
  }
  return Object.values(groups);
}

/** An invoice's tab within its group, and colour, by `nf_status`. */
const STATUSES: Record<string, { tab: string; color: 'yellow' | 'green' | 'red' | 'gray' }> = {
  '': { tab: 'Aguardando', color: 'yellow' },
  '1': { tab: 'Autorizado', color: 'green' },
  '2': { tab: 'Recusado', color: 'red' },
  '3': { tab: 'Rejeitado', color: 'gray' },
};

const ALL = 'Todas';
export const TAB_VALUES = [ALL, 'Autorizado', 'Aguardando', 'Recusado', 'Rejeitado'];

export const statusColor = ({ nf_status }: INfTrans) => STATUSES[nf_status ?? '']?.color ?? 'gray';

export const isInTab = ({ nf_status }: INfTrans, tab: string): boolean =>
  tab === ALL || STATUSES[nf_status ?? '']?.tab === tab;
