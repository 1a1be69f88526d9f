import type { TaskKindCode } from '../task-kinds';

type KindEvent = 'SECTION_FILTER' | 'PROD_LIST' | 'PROD_FILTER' | 'PROD_DETAIL' | 'COMPLET';

/** What the analytics call a step in a kind's screens. */
export const eventOf = (code: TaskKindCode, event: KindEvent): string =>
  `TAREF_${code.toUpperCase()}_${event}`;
