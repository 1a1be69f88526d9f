/** What a field for documents and telephones takes. */
export interface DigitsKind {
  /** The most digits. Dots, dashes and blanks between them don't count. */
  longest: number;
  /** Letters count as digits do. */
  hasLetters?: boolean;
}

export const CPF: DigitsKind = { longest: 11 };
/** A CPF or a CNPJ. */
export const CPF_OR_CNPJ: DigitsKind = { longest: 14 };

/** Removes the dots, dashes and brackets that people type between digits. */
export const typedDigits = (text: string, { hasLetters }: DigitsKind): string =>
  hasLetters ? text.toUpperCase().replace(/[^\dA-Z]/g, '') : text.replace(/\D/g, '');

/**
 * Whether a text is too long for its field. It isn't cut off, since a number without its end looks like another number.
 */
export const isTooLong = (text: string, kind: DigitsKind): boolean =>
  typedDigits(text, kind).length > kind.longest;
