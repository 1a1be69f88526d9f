import type { TagState } from '@team_tovi/kelpa';

/** How a store's checklist stands for those who look at it from outside, and the tag that says so. */
export const DAILY_STATES = {
  awaiting: { label: 'Em espera', state: 'neutral' },
  started: { label: 'Por iniciar', state: 'warning' },
  progress: { label: 'Em progresso', state: 'info' },
  revision: { label: 'Em revisão', state: 'info-orange' },
  finish: { label: 'Finalizado', state: 'success' },
  'not-finish': { label: 'Não finalizado', state: 'error' },
  'not-started': { label: 'Não iniciado', state: 'error' },
} satisfies Record<string, { label: string; state: TagState }>;

export type DailyStateParsed = keyof typeof DAILY_STATES;
