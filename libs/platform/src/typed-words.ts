import { withoutMarks } from './marks-without-width';

/**
 * Words and names as they are sent. Phones put a blank behind a completed word, make a point and a blank of two, and write
 * ’ where keyboards have '.
 */
export const tidyWords = (text: string): string =>
  text.normalize('NFC').replaceAll('’', "'").replace(/\s+/g, ' ').replace(/\. $/, '').trim();

/** Phones put a point behind a name that was dictated. */
const withoutEnd = (words: string) => words.replace(/\.$/, '');

/** What is stored was once typed, too. */
const toCompare = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number'
    ? withoutEnd(tidyWords(withoutMarks(String(value)))).toLowerCase()
    : '';

/** Whether two names are one, however either was typed. */
export const isSameName = (one: unknown, other: unknown): boolean =>
  toCompare(one) === toCompare(other);

/** What a service is asked to search for. Codes may be typed in groups, and numbers with the # that stands before them. */
export function tidySearch(typed: string): string {
  const words = withoutEnd(tidyWords(withoutMarks(typed)));
  return /^#?[\d ]+$/.test(words) ? words.replace(/[# ]/g, '') : words;
}

type TextsOf<Row> = (row: Row) => unknown[];

/** The texts of a row, each on a line of its own: no search can reach from one into the next. */
const prepare = <Row>(row: Row, textsOf: TextsOf<Row>) => textsOf(row).map(toCompare).join('\n');

/** By the function that gives a row's texts, then by row. */
const prepared = new WeakMap<object, WeakMap<object, string>>();

function textOf<Row>(row: Row, textsOf: TextsOf<Row>): string {
  if (typeof row !== 'object' || row === null) return prepare(row, textsOf);
  let texts = prepared.get(textsOf);
  if (!texts) {
    texts = new WeakMap();
    prepared.set(textsOf, texts);
  }
  let text = texts.get(row);
  if (text === undefined) {
    text = prepare(row, textsOf);
    texts.set(row, text);
  }
  return text;
}

/**
 * The rows that have what was typed in one of their texts; all of them while nothing was. Codes are found in groups, too.
 * @param textsOf one function for all calls: what it gives for a row is prepared once, not at every key
 */
export function searchRows<Row>(rows: Row[], typed: string, textsOf: TextsOf<Row>): Row[];
export function searchRows<Row>(
  rows: readonly Row[],
  typed: string,
  textsOf: TextsOf<Row>,
): readonly Row[];
export function searchRows<Row>(rows: readonly Row[], typed: string, textsOf: TextsOf<Row>) {
  const sought = toCompare(typed);
  if (!sought) return rows;
  const code = tidySearch(sought);
  return rows.filter((row) => {
    const text = textOf(row, textsOf);
    return text.includes(sought) || (code !== sought && text.includes(code));
  });
}
