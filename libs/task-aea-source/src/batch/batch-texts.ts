/** What a manager decides for several tasks at once. */
export type BatchDecision = 'APPROVED' | 'JUSTIFIED' | 'REJECTED';

const PARTICIPLES: Record<BatchDecision, string> = {
  APPROVED: 'enviado',
  JUSTIFIED: 'justificado',
  REJECTED: 'rejeitado',
};

/** What the user is told when all, some or none of the tasks could be decided on. */
export const getBatchTexts = (decision: BatchDecision) => ({
  all: `O ajuste de estoque foi ${PARTICIPLES[decision]} com sucesso.`,
  some: `Alguns ajustes não foram ${PARTICIPLES[decision]}s.`,
  none: 'Erro ao enviar os ajustes.',
});
