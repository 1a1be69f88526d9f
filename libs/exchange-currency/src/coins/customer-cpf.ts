const WHOLE = /^(\d{3})(\d{3})(\d{3})(\d{2})$/;

/** Whether all eleven digits are there. They may still be wrong. */
export const isWhole = (digits: string): boolean => WHOLE.test(digits);

/** A whole CPF with its points and hyphen; `undefined` while digits are missing. */
export const writeCpf = (digits: string): string | undefined =>
  isWhole(digits) ? digits.replace(WHOLE, '$1.$2.$3-$4') : undefined;
