import { XEmptyState } from '@team_tovi/kelpa';

/** In place of the figures when there are none, or the filters leave none. */
export const NoData = ({ subtitle = 'Nenhum dado para o filtro selecionado' }) => (
  <XEmptyState type="up-to-date" centered title="Você tem tudo em ordem" subtitle={subtitle} />
);
