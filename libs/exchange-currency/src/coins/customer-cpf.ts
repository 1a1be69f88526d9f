const CPF_DIGITS = /(\d{3})(\d{3})(\d{3})(\d{2})/;

/**
 * What the field holds after a change: a whole CPF with its points and hyphen, else digits alone. `undefined` when the
 * change is dropped: a written-out CPF can only be shortened.
 */
export function maskCpf(typed: string): string | undefined {
  // Up to 11 characters are digits, and 13 a written-out CPF from which one was deleted. 12 are a digit too many; 14 and
  // more a written-out CPF that was pasted, or typed on.
  if (typed.length === 12 || typed.length >= 14) return undefined;
  return CPF_DIGITS.test(typed) ? typed.replace(CPF_DIGITS, '$1.$2.$3-$4') : getDigits(typed);
}

export const getDigits = (cpf: string): string => cpf.replace(/\D/g, '');
