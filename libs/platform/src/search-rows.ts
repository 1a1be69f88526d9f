import { withoutInvisibleCharacters } from './invisible-characters';

/**
 * Phone keyboards put a blank behind a completed word, turn two blanks into a point and a blank, and write ’ where
 * others have '.
 */
const normalizeWords = (text: string): string =>
  text.normalize('NFC').replaceAll('’', "'").replace(/\s+/g, ' ').replace(/\. $/, '').trim();

/**
 * For searches that find "São" by "sao": `searchRows` does so only if both the rows' texts and the search lack accents.
 */
export const withoutAccents = (text: string): string =>
  text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

/** Phones put a point behind a name that was dictated. */
const withoutFinalPoint = (words: string) => words.replace(/\.$/, '');

/** Stored values are normalized as well, since somebody has typed them, too. */
const toCompare = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number'
    ? withoutFinalPoint(normalizeWords(withoutInvisibleCharacters(String(value)))).toLowerCase()
    : '';

/** Names that were typed in different ways may still be the same. */
export const isSameName = (one: unknown, other: unknown): boolean =>
  toCompare(one) === toCompare(other);

/** For searches that a service gets. Blanks between the digits of a code go, and so does the # before a number. */
export function normalizeSearch(typed: string): string {
  const words = withoutFinalPoint(normalizeWords(withoutInvisibleCharacters(typed)));
  return /^#?[\d ]+$/.test(words) ? words.replace(/[# ]/g, '') : words;
}

type TextsOf<Row> = (row: Row) => unknown[];

/** Each text is on a line of its own, so a search finds nothing that begins in one text and ends in the next. */
const toSearchText = <Row>(row: Row, textsOf: TextsOf<Row>) =>
  textsOf(row).map(toCompare).join('\n');

/** The prepared texts, by the function `textsOf` and then by the row. */
const searchTexts = new WeakMap<object, WeakMap<object, string>>();

function textOf<Row>(row: Row, textsOf: TextsOf<Row>): string {
  if (typeof row !== 'object' || row === null) return toSearchText(row, textsOf);
  let texts = searchTexts.get(textsOf);
  if (!texts) {
    texts = new WeakMap();
    searchTexts.set(textsOf, texts);
  }
  let text = texts.get(row);
  if (text === undefined) {
    text = toSearchText(row, textsOf);
    texts.set(row, text);
  }
  return text;
}

/**
 * The rows in which one of the texts contains what was typed; all rows if nothing was. Codes are found even if they
 * were typed with blanks.
 * @param textsOf has to be the same function in all calls: each row is prepared only once for it, and not at every key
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
  const code = normalizeSearch(sought);
  return rows.filter((row) => {
    const text = textOf(row, textsOf);
    return text.includes(sought) || (code !== sought && text.includes(code));
  });
}
