import { FILTER_GROUPS, type FilterGroup } from '@mobile/task-kind';
import { findState } from './find-state';

const { brand, origin, sector, responsible, curve } = FILTER_GROUPS;

const STATES = ['Ajustado', 'Rejeitado', 'Devolvido', 'Pendente', 'Cancelado', 'Estoque Negativo'];

/** Filters by what has become of the task, in the words of its tag. */
const status: FilterGroup = {
  ...FILTER_GROUPS.status,
  options: [
    ...STATES.map((text) => ({ label: text, value: text })),
    { label: 'Excluido', value: 'Excluído' },
  ],
  passes: (task, chosen) => chosen.includes(findState(task).text),
};

export const FILTERS = [brand, origin, sector, responsible, status, curve];
