const LABELS: Record<string, string> = { manager: 'Gerente', regional: 'Regional' };

/** Heads every review with whose it is. */
export const revisionLabel = (role: string): string => `Revisão ${LABELS[role] ?? 'Geral'}`;
