const WRITTEN_OUT = /\d{3}\.\d{3}\.\d{3}-\d{2}/;

/** As long as a CPF with its points and hyphen. */
const FULL_LENGTH = 14;

/** What the field shows after a change of its text; nothing when the change is refused. */
export function maskCpf(typed: string): string | undefined {
  if (typed.length === 12 || typed.length >= FULL_LENGTH) return undefined;
  const writtenOut = typed.replace(/(\d{3})(\d{3})(\d{3})(\d{2})/, '$1.$2.$3-$4');
  return writtenOut === typed ? typed.replace(/\D/g, '') : writtenOut;
}

export const isComplete = (cpf: string): boolean => WRITTEN_OUT.test(cpf);
export const hasFullLength = (cpf: string): boolean => cpf.length === FULL_LENGTH;
export const digitsOf = (cpf: string): string => cpf.replace(/\D/g, '');
