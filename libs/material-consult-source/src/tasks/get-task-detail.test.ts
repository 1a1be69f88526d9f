import { expect, test } from 'vitest';
import { getTaskDetail, type ITaskEntry } from './get-task-detail';

const REJECTED = { history: [{ type_action: 'REJECTED' }, { type_action: 'COUNTED' }] };
const DONE = { status: 'Finalizada', color: 'green' };
const YES = { status: 'Aprovada', color: 'green-check' };
const NO = { status: 'Rejeitada', color: 'red-refuse' };
const OPEN = { status: 'Pendente', color: 'sky-blue' };
const GONE = { status: 'Cancelada', color: 'gray' };

const REFUSED = { state: 'COMPLETED', internal_status: 'REJECTED' };

test.each([
  [
    { type: 'av', state: 'COMPLETED' },
    { label: 'Alerta de Validade', ...DONE },
  ],
  [
    { type: 'apv', state: 'PENDING' },
    { label: 'Alerta Perda de Venda', ...OPEN },
  ],
  [
    { type: 'rg', state: 'CANCELED' },
    { label: 'Reabastecimento de Gôndola', ...GONE },
  ],
  [
    { type: 'ee', state: 'IS_TOOL' },
    { label: 'Emissão de Etiquetas', ...DONE },
  ],
  [
    { type: 'ae', state: 'COMPLETED' },
    { label: 'Ajuste de Estoque', ...YES },
  ],
  [
    { type: 'ae', state: 'COMPLETED', ...REJECTED },
    { label: 'Ajuste de Estoque', ...NO },
  ],
  [
    { type: 'ae', state: 'PENDING', ...REJECTED },
    { label: 'Ajuste de Estoque', ...OPEN },
  ],
  [
    { type: 'aem', state: 'COMPLETED' },
    { label: 'Ajuste de Estoque Mínimo', ...YES },
  ],
  [
    { type: 'sap', state: 'COMPLETED', internal_status: 'SENDED_TO_ERP' },
    { label: 'Solicitação de Alteração de Preço', ...YES },
  ],
  [
    { type: 'sap', ...REFUSED },
    { label: 'Solicitação de Alteração de Preço', ...NO },
  ],
  [
    { type: 'apc', ...REFUSED },
    { label: 'Alerta de Preço da Concorrência', ...DONE },
  ],
  [
    { type: 'asv', state: 'COMPLETED' },
    { label: 'Alerta de Mercadoria Sem Venda', ...DONE },
  ],
  [
    { type: 'lcm', state: 'COMPLETED' },
    { label: 'Auditoria de LCM', ...DONE },
  ],
  [
    { type: 'lp', state: 'COMPLETED' },
    { label: '', ...DONE },
  ],
])('%o is shown as %o', (task, shown) => {
  expect(getTaskDetail(task as ITaskEntry)).toEqual(shown);
});
