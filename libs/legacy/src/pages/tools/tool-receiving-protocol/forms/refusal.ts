/** The gateway refuses with a text, as if all were well. */
export const refusalIn = (answer: unknown): string | undefined =>
  typeof answer === 'string' && answer.includes('Erro') ? answer : undefined;
