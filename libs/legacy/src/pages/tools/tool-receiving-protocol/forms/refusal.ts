/** The gateway's text of refusal, if the answer is one. It comes with the status of a success. */
export const refusalIn = (answer: unknown): string | undefined =>
  typeof answer === 'string' && answer.includes('Erro') ? answer : undefined;
