import { XBody, XEmptyState } from '@team_tovi/kelpa';

export const NothingPending = () => (
  <XBody isFull>
    <XEmptyState
      type="up-to-date"
      title="Você tem tudo em ordem"
      subtitle="Não há alertas pendentes"
      centered
    />
  </XBody>
);
