/** What a number field takes. No field takes a minus. */
export interface NumberKind {
  maxWholeDigits: number;
  /** With 0, the field takes whole numbers only. */
  maxDecimals: number;
  /**
   * Whether a point before three digits separates thousands, as on a price tag. Otherwise the point is the decimal mark,
   * as on scales. In whole numbers a point always separates thousands.
   */
  hasThousands?: boolean;
  /** Zeros before the number stay, as on a meter. */
  keepsZeros?: boolean;
}

export const PIECES: NumberKind = { maxWholeDigits: 5, maxDecimals: 0 };
export const WEIGHT: NumberKind = { maxWholeDigits: 5, maxDecimals: 3 };
export const PRICE: NumberKind = { maxWholeDigits: 5, maxDecimals: 2, hasThousands: true };

export const quantityKind = (isWeighed: boolean | null | undefined): NumberKind =>
  isWeighed ? WEIGHT : PIECES;

/** How many digits follow a point that separates thousands. */
const GROUP = 3;
/** A number whose thousands are separated, such as "1.299". */
const GROUPED = /^[1-9]\d{0,2}(\.\d{3})+$/;

interface Parts {
  whole: string;
  /** The decimal mark, if there is one. */
  mark?: string;
  decimals: string;
}

/** Takes a text apart at its decimal mark. Gives nothing when its points and commas make no sense. */
function partsOf(text: string, kind: NumberKind): Parts | undefined {
  const hasThousands = kind.hasThousands || kind.maxDecimals === 0;
  const comma = text.indexOf(',');
  const front = comma < 0 ? text : text.slice(0, comma);
  if (comma >= 0) {
    const decimals = text.slice(comma + 1);
    if (/\D/.test(decimals) || (front.includes('.') && !GROUPED.test(front))) return undefined;
    return { whole: front.replaceAll('.', ''), mark: ',', decimals };
  }
  const points = text.split('.').length - 1;
  if (points === 0) return { whole: text, decimals: '' };
  if (GROUPED.test(text) && (hasThousands || points > 1))
    return { whole: text.replaceAll('.', ''), decimals: '' };
  if (points > 1) return undefined;
  const [whole = '', decimals = ''] = text.split('.');
  // The point may still turn out to separate thousands, so it stays a point until three digits follow it.
  return { whole, mark: hasThousands ? '.' : ',', decimals };
}

/** Whether a text is what a deletion has left of another: "1.29" of "1.299". */
const isRestOf = (before: string, text: string): boolean =>
  text.length < before.length &&
  [...text, ''].some(
    (_, at) => before.startsWith(text.slice(0, at)) && before.endsWith(text.slice(at)),
  );

/**
 * Gives what a number field shows after a change, by a key or all at once: "12" for "-12kg" and, where it takes whole
 * numbers, "3" for a pasted "3,7". A change beyond the field's limits leaves what stood there.
 */
export function typeNumber(changed: string, before: string, kind: NumberKind): string {
  // Of several marks in a row, the one that stood there before counts. A keyboard that composes words writes refused
  // marks again with each key: "3,.7" after "3,".
  const written = changed
    .replace(/[^\d.,]/g, '')
    .replace(
      /([.,])[.,]+/g,
      (marks, first) => [...marks].find((mark) => before.includes(mark)) ?? first,
    );
  // Whoever takes a digit from 1.299 pieces has 129 left, not 1.
  const hasLostDigit = kind.maxDecimals === 0 && GROUPED.test(before) && isRestOf(before, written);
  const text = hasLostDigit && !GROUPED.test(written) ? written.replaceAll('.', '') : written;
  const parts = partsOf(text, kind);
  if (!parts || (changed && !text)) return before;
  const { mark, decimals } = parts;
  const whole = kind.keepsZeros ? parts.whole : parts.whole.replace(/^0+(?=\d)/, '');
  if (whole.length > kind.maxWholeDigits) return before;
  if (!mark) return text.includes('.') ? text : whole; // "1.299" stays as typed
  const front = `${whole || '0'}${mark}`;
  if (kind.maxDecimals > 0) return decimals.length > kind.maxDecimals ? before : front + decimals;

  // Here the field takes whole numbers only. A pasted fraction goes, with its mark. A typed mark stays: without it,
  // "3,7" would become 37.
  const isMarkAtEnd = decimals === ''; // "3" became "3,"
  const isDigitAfterMark = before.startsWith(front); // "3," became "3,7"
  const isMarkInside = before === parts.whole + decimals; // "37" became "3,7", and the field shows "3,"
  const isPasted = !isMarkAtEnd && !isDigitAfterMark && !isMarkInside;
  if (isPasted) return whole || '0';
  if (mark === ',') return front;
  // The point may still turn out to separate thousands.
  return decimals.length < GROUP ? front + decimals : before;
}

/** The number that a field's text stands for: digits, and a comma before decimals. Nothing for an empty field. */
export function normalizeNumberText(text: string, kind: NumberKind): string {
  const parts = partsOf(text, kind);
  if (!parts) return '';
  return parts.decimals && kind.maxDecimals > 0 ? `${parts.whole},${parts.decimals}` : parts.whole;
}

/** Reads what `normalizeNumberText` gives, or a number with a decimal point. Nothing when none was typed. */
export function parseTypedNumber(value: string | null | undefined): number | undefined {
  const number = Number.parseFloat((value ?? '').replace(',', '.'));
  return Number.isNaN(number) ? undefined : number;
}

export const formatTypedNumber = (number: number): string => String(number).replace('.', ',');
