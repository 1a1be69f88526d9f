const CPF_DIGITS = /(\d{3})(\d{3})(\d{3})(\d{2})/;

/**
 * What the field holds after a change: a whole CPF with its points and hyphen, else digits alone. `undefined` when the
 * change is dropped: a written-out CPF can only be shortened.
 */
export function maskCpf(typed: string): string | undefined {
  // 12 characters are a digit too many; 14 and more a written-out CPF that was pasted, or typed on. The field takes
  // digits alone, and writes them out by itself.
  if (typed.length === 12 || typed.length >= 14) return undefined;
  return CPF_DIGITS.test(typed) ? typed.replace(CPF_DIGITS, '$1.$2.$3-$4') : getDigits(typed);
}

export const getDigits = (cpf: string): string => cpf.replace(/\D/g, '');
