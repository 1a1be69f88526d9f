import type { IStore } from '@mobile/ondra-br-common-components';

type Value = string | number | null | undefined;

/** One column of the report, about a task or about a step of it. */
export interface Column<Subject> {
  title: string;
  value(subject: Subject, store: IStore): Value;
  /** Stands where there is no value. */
  fallback?: string;
}

const isMissing = (value: Value) => value === '' || value === null || value === undefined;

/** The cells of one row. */
export const formatCells = <Subject>(
  columns: Column<Subject>[],
  subject: Subject,
  store: IStore,
): string[] =>
  columns.map((column) => {
    const value = column.value(subject, store);
    if (isMissing(value)) return column.fallback ?? '';
    // A remark may have been typed in several lines.
    return String(value).replaceAll(/\s+/g, ' ');
  });
