import type { IStore } from '@mobile/ondra-br-common-components';

type Value = string | number | null | undefined;

/** One column of the report, about a task or about a step of it. */
export interface Column<Item> {
  title: string;
  value(item: Item, store: IStore): Value;
  /** Stands where there is no value. */
  fallback?: string;
}

const isMissing = (value: Value) => value === '' || value === null || value === undefined;

/** The cells of one row. */
export const formatCells = <Item>(columns: Column<Item>[], item: Item, store: IStore): string[] =>
  columns.map((column) => {
    const value = column.value(item, store);
    if (isMissing(value)) return column.fallback ?? '';
    // A remark may have been typed in several lines.
    return String(value).replaceAll(/\s+/g, ' ');
  });
