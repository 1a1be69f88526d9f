import { XEmptyState } from '@team_tovi/kelpa';

export const NoData = ({ subtitle = 'Nenhum dado para o filtro selecionado' }) => (
  <XEmptyState type="up-to-date" centered title="Você tem tudo em ordem" subtitle={subtitle} />
);
