import type { IStore } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { task } from '../../testing/task';
import type { IStockAdjustment } from '../stock-adjustment';
import { createTaskRows, REPORT_TITLES } from './report-rows';

const store: IStore = {
  id: 'B031',
  Nome: 'Tambaú',
  flag_flag: 'Quenby',
  region_description: 'Paraíba',
};
const rows = (about: IStockAdjustment) => createTaskRows(about, store).map(({ cells }) => cells);
const cellsOf = (about: IStockAdjustment) => {
  const [cells = []] = rows(about);
  return Object.fromEntries(REPORT_TITLES.cells.map((title, index) => [title, cells[index]]));
};

const adjusted = { state: 'COMPLETED', internal_status: 'COMPLETED' } as const;

// `task` gets a task's fields, then its history: who did what, and how much was found on the sales floor and in the
// stockroom.
test.each<[string, IStockAdjustment, Record<string, string>]>([
  [
    'a new task of which little is known',
    task({ created_at: '2026-03-03T01:30:05.000Z', current_price: 12.5, stock: 0 }),
    {
      Bandeira: 'Quenby',
      Regional: 'Paraíba',
      'Data de Criação': '02/03/2026 22:30:05',
      'Criado por': 'ERP',
      Setor: 'Não informado',
      Seção: 'Não informada',
      'Preço Origem': '12.5',
      'Status Tarefa': 'Pendente',
      'Responsável Atual': 'Conferente',
      Depósito: 'Não informado',
      'Estoque Origem': '0',
      'Data Encerramento': '',
    },
  ],
  [
    'a task that went back to the checker',
    task({}, 'CHECKER COUNTED 2 1', 'PREVENTION RETURNED'),
    { 'Status Tarefa': 'Pendente' },
  ],
  [
    'an adjusted task, counted on the sales floor only',
    task({ ...adjusted, current_count_sales_hall: 2 }, 'ASSISTANT_APPROVE APPROVED'),
    {
      'Status Tarefa': 'Ajustado',
      'Responsável Atual': '',
      'Qtd. Aprovada Salão': '2',
      'Qtd. Aprovada Depósito': '',
      'Qtd. Aprovada': '2',
    },
  ],
  [
    'a task with a name in several lines',
    task({ product_name: 'PÃO\nDE QUEIJO' }),
    { 'Descrição Produto': 'PÃO DE QUEIJO' },
  ],
  [
    'a task about a product that is sold by weight',
    task(
      { ...adjusted, current_count_sales_hall: 0.1, current_count_deposit: 0.2 },
      'MANAGER APPROVED',
    ),
    { 'Qtd. Aprovada': '0.3' },
  ],
  [
    'a rejected task',
    task({ ...adjusted, current_count_sales_hall: 2 }, 'MANAGER APPROVED', 'MANAGER REJECTED'),
    { 'Status Tarefa': 'Rejeitado', 'Qtd. Aprovada Salão': '', 'Qtd. Aprovada': '' },
  ],
  ['a discarded task', task({ state: 'DISCARTED' }), { 'Status Tarefa': 'Excluído' }],
  ['a cancelled task', task({ state: 'CANCELED' }), { 'Status Tarefa': 'Cancelado' }],
])('%s is reported', (_, about, cells) => {
  expect(cellsOf(about)).toMatchObject(cells);
});

test('the report lists a task’s history below it, the oldest step first, in the store’s time', () => {
  const about = task({}, 'SYSTEM CREATED', 'CHECKER COUNTED 3 0', 'PREVENTION RETURNED');
  const [, titles, ...entries] = rows(about);
  const space = entries.pop();
  expect(titles?.slice(0, 8)).toEqual([
    '',
    'Hora',
    'Usuário',
    'Perfil',
    'Ação',
    'Contagem Salão',
    'Contagem Depósito',
    'Justificativa',
  ]);
  const nothing = 'Não houve contagem';
  expect(entries.map((cells) => cells.slice(1, 7))).toEqual([
    ['07:00:00', 'Ana Souza', 'Sistema', 'Criou o alerta', nothing, nothing],
    ['07:01:00', 'Ana Souza', 'Conferente', 'Efetuou contagem', '3', '0'],
    ['07:02:00', 'Ana Souza', 'Prevenção', 'Pediu auditoria', nothing, nothing],
  ]);
  expect(space?.join('').trim()).toBe('');
  for (const cells of rows(about)) expect(cells).toHaveLength(REPORT_TITLES.cells.length);
});
