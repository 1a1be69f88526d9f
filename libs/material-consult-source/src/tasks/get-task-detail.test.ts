import { expect, test } from 'vitest';
import { getTaskDetail, type ITaskEntry } from './get-task-detail';

const DONE = { status: 'Finalizada', color: 'green' };
const PENDING = { status: 'Pendente', color: 'sky-blue' };
const CANCELED = { status: 'Cancelada', color: 'gray' };
const APPROVED = { status: 'Aprovada', color: 'green-check' };
const REJECTED = { status: 'Rejeitada', color: 'red-refuse' };

/** A stock count was rejected if its history says so. Other requests have the rejection in `internal_status`. */
const ONCE_REJECTED = { history: [{ type_action: 'REJECTED' }, { type_action: 'COUNTED' }] };

const done = (type: string, more: object = {}) => ({ type, state: 'COMPLETED', ...more });

test.each([
  { task: done('av'), label: 'Alerta de Validade', shown: DONE },
  { task: { type: 'apv', state: 'PENDING' }, label: 'Alerta Perda de Venda', shown: PENDING },
  { task: { type: 'rg', state: 'CANCELED' }, label: 'Reabastecimento de Gôndola', shown: CANCELED },
  // A state that the list has no name for is shown as done.
  { task: { type: 'ee', state: 'IS_TOOL' }, label: 'Emissão de Etiquetas', shown: DONE },
  { task: done('ae'), label: 'Ajuste de Estoque', shown: APPROVED },
  { task: done('ae', ONCE_REJECTED), label: 'Ajuste de Estoque', shown: REJECTED },
  {
    task: { type: 'ae', state: 'PENDING', ...ONCE_REJECTED },
    label: 'Ajuste de Estoque',
    shown: PENDING,
  },
  { task: done('aem'), label: 'Ajuste de Estoque Mínimo', shown: APPROVED },
  {
    task: done('sap', { internal_status: 'SENDED_TO_ERP' }),
    label: 'Solicitação de Alteração de Preço',
    shown: APPROVED,
  },
  {
    task: done('sap', { internal_status: 'REJECTED' }),
    label: 'Solicitação de Alteração de Preço',
    shown: REJECTED,
  },
  {
    task: done('apc', { internal_status: 'REJECTED' }),
    label: 'Alerta de Preço da Concorrência',
    shown: DONE,
  },
  { task: done('asv'), label: 'Alerta de Mercadoria Sem Venda', shown: DONE },
  { task: done('lcm'), label: 'Auditoria de LCM', shown: DONE },
  { task: done('lp'), label: '', shown: DONE },
])('$task.type, $task.state: $label, $shown.status', ({ task, label, shown }) => {
  expect(getTaskDetail(task as ITaskEntry)).toEqual({ label, ...shown });
});
