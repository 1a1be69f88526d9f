/**
 * What the field holds after a change: a whole CPF with its points and hyphen, else digits alone. `undefined` when the
 * change is dropped, for a digit too many.
 */
export function maskCpf(typed: string): string | undefined {
  const digits = getDigits(typed);
  if (digits.length > 11) return undefined;
  // A point or the hyphen was deleted. If it came back at once, nothing before it could be deleted.
  if (typed.length === 13 && typed.includes('.')) return digits;
  return digits.replace(/(\d{3})(\d{3})(\d{3})(\d{2})/, '$1.$2.$3-$4');
}

export const getDigits = (cpf: string): string => cpf.replace(/\D/g, '');
