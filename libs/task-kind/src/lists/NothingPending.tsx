import { XBody, XEmptyState } from '@team_tovi/kelpa';

/** Only once the tasks have been loaded. */
export const NothingPending = ({ subtitle = 'Não há alertas pendentes' }) => (
  <XBody isFull>
    <XEmptyState type="up-to-date" title="Você tem tudo em ordem" subtitle={subtitle} centered />
  </XBody>
);
