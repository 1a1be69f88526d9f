import { expect, test } from 'vitest';
import { getTaskDetail, type ITaskEntry } from './get-task-detail';

const REJECTED = { history: [{ type_action: 'REJECTED' }, { type_action: 'COUNTED' }] };
const DONE = ['Finalizada', 'green'] as const;
const YES = ['Aprovada', 'green-check'] as const;
const NO = ['Rejeitada', 'red-refuse'] as const;

test.each([
  ['av', 'COMPLETED', {}, 'Alerta de Validade', ...DONE],
  ['apv', 'PENDING', {}, 'Alerta Perda de Venda', 'Pendente', 'sky-blue'],
  ['rg', 'CANCELED', {}, 'Reabastecimento de Gôndola', 'Cancelada', 'gray'],
  ['ee', 'IS_TOOL', {}, 'Emissão de Etiquetas', ...DONE],
  ['ae', 'COMPLETED', {}, 'Ajuste de Estoque', ...YES],
  ['ae', 'COMPLETED', REJECTED, 'Ajuste de Estoque', ...NO],
  ['ae', 'PENDING', REJECTED, 'Ajuste de Estoque', 'Pendente', 'sky-blue'],
  ['aem', 'COMPLETED', {}, 'Ajuste de Estoque Mínimo', ...YES],
  [
    'sap',
    'COMPLETED',
    { internal_status: 'SENDED_TO_ERP' },
    'Solicitação de Alteração de Preço',
    ...YES,
  ],
  ['sap', 'COMPLETED', { internal_status: 'REJECTED' }, 'Solicitação de Alteração de Preço', ...NO],
  ['apc', 'COMPLETED', { internal_status: 'REJECTED' }, 'Alerta de Preço da Concorrência', ...DONE],
  ['asv', 'COMPLETED', {}, 'Alerta de Mercadoria Sem Venda', ...DONE],
  ['lcm', 'COMPLETED', {}, 'Auditoria de LCM', ...DONE],
  ['lp', 'COMPLETED', {}, '', ...DONE],
])('%s, %s %o: %s, %s in %s', (type, state, more, label, status, color) => {
  const task = { type, state, ...more } as ITaskEntry;
  expect(getTaskDetail(task)).toEqual({ label, status, color });
});
