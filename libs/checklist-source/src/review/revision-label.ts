const LABELS: Record<string, string> = { manager: 'Gerente', regional: 'Regional' };

/** Whose review a page belongs to, by the role in its address. */
export const revisionLabel = (role: string): string => `Revisão ${LABELS[role] ?? 'Geral'}`;
