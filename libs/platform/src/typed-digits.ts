/** What a field for documents and telephones takes. */
export interface DigitsKind {
  /** Most digits. What parts them doesn't count. */
  longest: number;
  /** Letters count as digits do. */
  hasLetters?: boolean;
}

export const CPF: DigitsKind = { longest: 11 };
/** A CPF or a CNPJ. */
export const CPF_OR_CNPJ: DigitsKind = { longest: 14 };

/** What a typed text stands for, without the dots, dashes and brackets that people part it with. */
export const typedDigits = (text: string, { hasLetters }: DigitsKind): string =>
  hasLetters ? text.toUpperCase().replace(/[^\dA-Z]/g, '') : text.replace(/\D/g, '');

/** Whether a field can't take the text. It is never cut: a number that lacks its end looks like another's. */
export const isTooLong = (text: string, kind: DigitsKind): boolean =>
  typedDigits(text, kind).length > kind.longest;
