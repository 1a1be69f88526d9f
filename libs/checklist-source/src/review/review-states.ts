import type { TagState } from '@team_tovi/kelpa';

/** How a checklist can stand for reviewers, with the tags. */
export const REVIEW_STATES = {
  /** Its time hasn't begun. */
  awaiting: { label: 'Em espera', state: 'neutral' },
  /** Its time has begun, but nobody has answered yet. */
  started: { label: 'Por iniciar', state: 'warning' },
  progress: { label: 'Em progresso', state: 'info' },
  revision: { label: 'Em revisão', state: 'info-orange' },
  finish: { label: 'Finalizado', state: 'success' },
  'not-finish': { label: 'Não finalizado', state: 'error' },
  /** Its time is over. */
  'not-started': { label: 'Não iniciado', state: 'error' },
} satisfies Record<string, { label: string; state: TagState }>;

export type ReviewState = keyof typeof REVIEW_STATES;
