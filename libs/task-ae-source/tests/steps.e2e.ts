import { expect, type Page, test } from '@sandbox/test';
import {
  button,
  chooseMotive,
  confirm,
  count,
  INJECT,
  openTask,
  press,
  UPDATE,
  wine,
} from './screens';

const LISTS = {
  tasks: '/task/ae/list/sections',
  approvals: '/task/ae/approval/list/sections',
};

const COUNTED = { type_user_action: 'CHECKER', type_action: 'COUNTED' };
interface Errand {
  name: string;
  person: 'checker' | 'prevention' | 'manager';
  from: string;
  list: string;
  act(page: Page): Promise<void>;
  /** The new line of the history. */
  entry: object;
  /** What has changed in the task. */
  task: object;
  /** What the user reads. */
  told: string;
}

const errands: Errand[] = [
  {
    name: 'the checker counts, place by place',
    person: 'checker',
    from: 'TO_CHECKER',
    list: LISTS.tasks,
    async act(page) {
      await count(page, 'Salão de Vendas', '2');
      await page.getByRole('group', { name: 'Salão de Vendas' }).getByRole('button').click();
      await page.keyboard.type('3');
      await expect(button(page, 'Enviar à prevenção de perdas')).toBeDisabled();
      await count(page, 'Depósito', '4');
      await press(page, 'Enviar à prevenção de perdas');
      await page.getByRole('textbox', { name: 'Observação' }).fill('Duas caixas abertas');
      await confirm(page);
    },
    entry: {
      ...COUNTED,
      count_sales_hall: 5,
      count_deposit: 4,
      justification_action: 'Duas caixas abertas',
    },
    task: {
      internal_status: 'TO_PREVENTION',
      state: 'PENDING',
      current_count_sales_hall: 5,
      current_count_deposit: 4,
    },
    told: 'Tarefa de ajuste de estoque enviada para revisão',
  },
  {
    name: 'loss prevention agrees without counting',
    person: 'prevention',
    from: 'TO_PREVENTION',
    list: LISTS.tasks,
    async act(page) {
      // A new count that was begun and switched off again isn't sent.
      const recount = page.getByRole('switch', { name: 'Recontar itens' });
      await recount.click();
      await count(page, 'Depósito', '9');
      await recount.click();
      await press(page, 'Enviar ao gerente');
      await expect(page.getByRole('dialog')).toContainText('Quantidade Total:8 un');
      await confirm(page);
    },
    entry: { type_user_action: 'PREVENTION', type_action: 'COUNTED' },
    task: {
      internal_status: 'TO_MANAGER_APPROVAL',
      current_count_sales_hall: 3,
      current_count_deposit: 5,
    },
    told: 'Tarefa de ajuste de estoque enviada para revisão',
  },
  {
    name: 'loss prevention counts one place anew: the last count of the other stands',
    person: 'prevention',
    from: 'TO_PREVENTION',
    list: LISTS.tasks,
    async act(page) {
      await page.getByRole('switch', { name: 'Recontar itens' }).click();
      await count(page, 'Salão de Vendas', '6');
      await press(page, 'Enviar ao gerente');
      await expect(page.getByRole('dialog')).toContainText('Depósito:5 un');
      await confirm(page);
    },
    entry: {
      type_user_action: 'PREVENTION',
      type_action: 'COUNTED',
      count_sales_hall: 6,
      count_deposit: 5,
    },
    task: { current_count_sales_hall: 6, current_count_deposit: 5 },
    told: 'Tarefa de ajuste de estoque enviada para revisão',
  },
  {
    name: 'loss prevention begins to count anew and finds no time: the last count stands',
    person: 'prevention',
    from: 'TO_PREVENTION',
    list: LISTS.tasks,
    async act(page) {
      await page.getByRole('switch', { name: 'Recontar itens' }).click();
      await press(page, 'Enviar ao gerente');
      await expect(page.getByRole('dialog')).toContainText('Quantidade Total:8 un');
      await confirm(page);
    },
    entry: { type_user_action: 'PREVENTION', type_action: 'COUNTED' },
    task: { current_count_sales_hall: 3, current_count_deposit: 5 },
    told: 'Tarefa de ajuste de estoque enviada para revisão',
  },
  {
    name: 'loss prevention wants another count',
    person: 'prevention',
    from: 'TO_PREVENTION',
    list: LISTS.tasks,
    async act(page) {
      await press(page, 'Solicitar recontagem');
      await confirm(page);
    },
    entry: { type_user_action: 'PREVENTION', type_action: 'RETURNED' },
    task: {
      internal_status: 'TO_CHECKER',
      state: 'PENDING',
      current_count_sales_hall: 0,
      current_count_deposit: 0,
    },
    told: 'Tarefa de ajuste de estoque enviada para auditoria',
  },
  {
    name: 'loss prevention rejects in its own words',
    person: 'prevention',
    from: 'TO_PREVENTION',
    list: LISTS.tasks,
    async act(page) {
      await press(page, 'Rejeitar');
      await chooseMotive(page, 'Outro motivo', 'Nota em trânsito');
    },
    entry: {
      type_user_action: 'PREVENTION',
      type_action: 'REJECTED',
      justification_action: 'Nota em trânsito',
    },
    task: {
      internal_status: 'COMPLETED',
      state: 'COMPLETED',
      user_closed: 'Rosângela Teixeira',
      date_closed: expect.stringMatching(/Z$/),
    },
    told: 'Tarefa de ajuste de estoque rejeitada',
  },
  {
    name: 'the manager approves',
    person: 'manager',
    from: 'TO_MANAGER_APPROVAL',
    list: LISTS.approvals,
    async act(page) {
      await press(page, 'Enviar para o assistente');
      await confirm(page);
    },
    entry: { type_user_action: 'MANAGER', type_action: 'APPROVED' },
    task: { internal_status: 'TO_ASSISTANT_TOMA', state: 'PENDING', current_count_deposit: 5 },
    told: 'O pedido de aprovação foi enviado para o assistente',
  },
  {
    name: 'the manager wants another count',
    person: 'manager',
    from: 'TO_MANAGER_APPROVAL',
    list: LISTS.approvals,
    async act(page) {
      await press(page, 'Solicitar recontagem');
      await page.getByRole('textbox', { name: 'Observação' }).fill('Contar a ponta');
      await confirm(page);
    },
    entry: {
      type_user_action: 'MANAGER',
      type_action: 'RETURNED',
      justification_action: 'Contar a ponta',
    },
    task: { internal_status: 'TO_CHECKER', current_count_sales_hall: 0, current_count_deposit: 0 },
    told: 'Tarefa de ajuste de estoque enviada para auditoria',
  },
  {
    name: 'the manager rejects',
    person: 'manager',
    from: 'TO_MANAGER_APPROVAL',
    list: LISTS.approvals,
    async act(page) {
      await press(page, 'Rejeitar');
      await chooseMotive(page, 'Pendência de vendas');
    },
    entry: {
      type_user_action: 'MANAGER',
      type_action: 'REJECTED',
      justification_action: 'Pendência de vendas',
    },
    task: { internal_status: 'COMPLETED', state: 'COMPLETED', user_closed: 'Marina Araújo' },
    told: 'Tarefa de ajuste de estoque rejeitada',
  },
];

for (const { name, person, from, list, act, entry, task, told } of errands) {
  test.describe(() => {
    test.use({ person });

    test(name, async ({ page, open, sandbox }) => {
      const before = sandbox.colleague.createTask('ae', {
        ...wine,
        internal_status: from,
        current_count_sales_hall: 3,
        current_count_deposit: 5,
      });
      await open(list);
      await openTask(page);
      await act(page);
      await expect(page.getByText(told)).toBeVisible();
      await expect(page.getByRole('heading', { name: 'Adega' })).toBeVisible();

      const [sent, ...more] = sandbox.received(UPDATE).map(({ body }) => body);
      expect(more).toEqual([]);
      expect(sent).toMatchObject({ hash: before.hash, sku: before.sku, ...task });
      const { login: userad_action, name: username_action } = sandbox.person(person);
      expect(sent.history.slice(0, -1)).toHaveLength(before.history?.length ?? 0);
      expect(sent.history.at(-1)).toEqual({
        ...entry,
        userad_action,
        username_action,
        date_action: expect.stringMatching(/\.\d{3}Z$/),
      });
      expect(sandbox.received(INJECT)).toEqual([]);
    });
  });
}

test.describe('in a store that hears of its negative stock', () => {
  test.use({ person: 'wholesale' });

  test('the tab for negative stock, chosen in a section, holds for the list of sections, too', async ({
    page,
    open,
    sandbox,
  }) => {
    sandbox.grant('wholesale', 'STOCK_ADJUST_CHECK');
    sandbox.colleague.createTask('ae', { ...wine, store: 'B100', internal_status: 'TO_CHECKER' });
    await open(LISTS.tasks);
    await page.getByRole('button', { name: 'Adega' }).click();
    await page.getByRole('tab', { name: 'Estoque negativo' }).click();
    await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
    await press(page, 'Tela anterior');
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    await page.getByRole('tab', { name: 'Pendente' }).click();
    await expect(page.getByText('1 item por resolver')).toBeVisible();
  });
});
