export type TicketStatus = 'Aberto' | 'Fechado' | 'Cancelado' | 'Rejeitado';

/** Of the words that a status contains, the last one listed decides. */
const KEYWORDS: [string, TicketStatus][] = [
  ['fechado pelo usu', 'Cancelado'],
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

/** The status proper: what the request system adds after a hyphen is never shown. */
export const statusText = (status?: string | null): string => status?.split('-')[0] ?? '';

export function getStatus(status?: string | null): TicketStatus {
  const text = statusText(status).toLowerCase();
  return KEYWORDS.filter(([word]) => text.includes(word)).at(-1)?.[1] ?? 'Aberto';
}
