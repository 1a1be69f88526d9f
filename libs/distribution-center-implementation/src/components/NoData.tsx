import { XEmptyState } from '@team_tovi/kelpa';

/** Stands there when there are no figures, or when the filters leave none. */
export const NoData = ({ subtitle = 'Nenhum dado para o filtro selecionado' }) => (
  <XEmptyState type="up-to-date" centered title="Você tem tudo em ordem" subtitle={subtitle} />
);
