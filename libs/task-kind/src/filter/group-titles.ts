import type { ITaskFilter } from '@mobile/ondra-br-common-components';

export const GROUP_TITLES: Partial<Record<keyof ITaskFilter, string>> = {
  sector: 'Setor',
  origin: 'Origem da Tarefa',
  brand: 'Marca',
  curve: 'Curva de Venda',
  responsible: 'Responsável',
  status: 'Situação',
  priceType: 'Tipo de Preço',
  ruptureType: 'Tipo de Ruptura',
  aeaFlow: 'Responsável',
};
