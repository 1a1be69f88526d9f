export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The records of a list, and nothing for what is no list. Rows that are no records are left out: one bad row must not
 * blank a screen.
 */
// biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
export const listOfRecords = (value: unknown): any[] | undefined =>
  Array.isArray(value) ? value.filter(isRecord) : undefined;

/** The name of a list of records, or names of lists with what reads each. */
type ReadList = (value: unknown) => unknown;
type List = string | Record<string, ReadList>;

/** As `listOfRecords`, for services that answer without a body when the list would be empty. */
export const recordsIfAny: typeof listOfRecords = (value) =>
  value === '' ? [] : listOfRecords(value);

/** The ERP sends a list of one record as that record now and then. An empty record is none. */
const asList = (value: unknown) =>
  isRecord(value) && Object.keys(value).length > 0 ? [value] : value;

/** The record that an answer holds, by itself or as the first of a list. */
// biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
export const firstRecord = (value: unknown): any => listOfRecords(asList(value))?.[0];

/**
 * Makes a reader for answers that have lists among their members. In what it gives, each list holds records alone, and
 * is absent where the service sent no list. An answer without a body stays as it is, and any other that is no record
 * gives nothing.
 */
export const recordWithLists =
  (...lists: List[]) =>
  (value: unknown) => {
    if (!value) return value;
    if (!isRecord(value)) return undefined;
    const readers = lists.flatMap((list): [string, ReadList][] =>
      typeof list === 'string' ? [[list, listOfRecords]] : Object.entries(list),
    );
    const sent = readers.filter(([name]) => name in value);
    return {
      ...value,
      ...Object.fromEntries(sent.map(([name, read]) => [name, read(asList(value[name]))])),
    };
  };

/** `empty` in place of a value that is no list, or no record, where `empty` is one. */
export function ofShape<Value>(value: unknown, empty: Value): Value {
  if (Array.isArray(empty) && !Array.isArray(value)) return empty;
  if (isRecord(empty) && !isRecord(value)) return empty;
  return value as Value;
}

/** The list without its nulls: its readers expect something in each row. */
export const withoutNulls = (value: unknown): unknown =>
  Array.isArray(value) && value.includes(null) ? value.filter((row) => row !== null) : value;
