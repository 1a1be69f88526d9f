export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Gives nothing if the value is no list. Some services send an empty body instead of an empty list. Entries that are no
 * records are left out: one bad row must not blank a screen.
 */
// biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
export function listOfRecords(value: unknown): any[] | undefined {
  if (value === '') return [];
  return Array.isArray(value) ? value.filter(isRecord) : undefined;
}

/** The ERP sometimes sends a single record instead of a list. An empty record stands for no list. */
const asList = (value: unknown) =>
  isRecord(value) && Object.keys(value).length > 0 ? [value] : value;

/** The record in an answer: the answer itself, or the first record if it is a list. */
// biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
export const firstRecord = (value: unknown): any => listOfRecords(asList(value))?.[0];

type ReadList = (value: unknown) => unknown;

/**
 * The name of a member that holds a list of records. Lists of another kind are given as a record, in which each name
 * has its own reader.
 */
type ListMember = string | Record<string, ReadList>;

/**
 * Makes a reader for answers with lists in them. The reader keeps only the records of each list, and leaves out what
 * should be a list and isn't. An empty answer stays as it is. For any other that is no record, the reader gives
 * nothing.
 */
export const recordWithLists =
  (...lists: ListMember[]) =>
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

/** Gives `empty` if the value has another shape. Only two shapes matter: lists and records. */
export function matchShape<Value>(value: unknown, empty: Value): Value {
  if (Array.isArray(empty) && !Array.isArray(value)) return empty;
  if (isRecord(empty) && !isRecord(value)) return empty;
  return value as Value;
}

/** Removes nulls from a list, since the code that reads it expects something in each row. */
export const withoutNullRows = (value: unknown): unknown =>
  Array.isArray(value) && value.includes(null) ? value.filter((row) => row !== null) : value;
