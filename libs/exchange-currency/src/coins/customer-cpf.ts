const WHOLE = /^(\d{3})(\d{3})(\d{3})(\d{2})$/;

export const isWhole = (digits: string): boolean => WHOLE.test(digits);

/** A whole CPF with its points and hyphen; nothing for less. */
export const writeCpf = (digits: string): string | undefined =>
  isWhole(digits) ? digits.replace(WHOLE, '$1.$2.$3-$4') : undefined;
