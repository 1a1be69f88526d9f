export type TicketStatus = 'Aberto' | 'Fechado' | 'Cancelado' | 'Rejeitado';

/**
 * What a word in the ticket system's text means. Of several words, the one that stands last here counts. A resolved
 * ticket stays open until it is closed.
 */
const KEYWORDS: [string, TicketStatus][] = [
  ['fechado pelo usu', 'Cancelado'], // "usuário" or "usuario"
  ['cancelado', 'Cancelado'],
  ['rejeitado', 'Rejeitado'],
  ['resolvido', 'Aberto'],
  ['finalizado', 'Fechado'],
];

export const STATUS_COLORS = {
  Aberto: 'sky-blue',
  Fechado: 'green-check',
  Cancelado: 'red-refuse',
  Rejeitado: 'red-refuse',
} as const;

/** Without what the ticket system adds after a hyphen, which is never shown. */
export const statusText = (status?: string | null): string => status?.split('-')[0] ?? '';

export function getStatus(status?: string | null): TicketStatus {
  const text = statusText(status).toLowerCase();
  return KEYWORDS.filter(([word]) => text.includes(word)).at(-1)?.[1] ?? 'Aberto';
}
