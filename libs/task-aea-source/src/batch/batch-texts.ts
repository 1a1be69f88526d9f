/** What a manager decides for several tasks at once. */
export type BatchDecision = 'APPROVED' | 'JUSTIFIED' | 'REJECTED';

const PARTICIPLES: Record<BatchDecision, string> = {
  APPROVED: 'enviado', // to the next step
  JUSTIFIED: 'justificado',
  REJECTED: 'rejeitado',
};

export const getBatchTexts = (decision: BatchDecision) => ({
  all: `O ajuste de estoque foi ${PARTICIPLES[decision]} com sucesso.`,
  some: `Alguns ajustes não foram ${PARTICIPLES[decision]}s.`,
  none: 'Erro ao enviar os ajustes.',
});
