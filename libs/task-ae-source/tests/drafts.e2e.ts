import { expect, type Page, sleepUntil, test } from '@sandbox/test';
import { button, confirm, count, openTask, press, UPDATE, wine } from './screens';

const LIST = '/task/ae/list/sections';
const SEND = 'Enviar à prevenção de perdas';
const remark = (page: Page) => page.getByRole('textbox', { name: 'Observação' });

async function expectCounted(page: Page, place: string, ...amounts: string[]) {
  const lines = page.getByRole('group', { name: place }).getByRole('textbox');
  await expect(lines).toHaveCount(amounts.length);
  for (const [at, amount] of amounts.entries()) await expect(lines.nth(at)).toHaveValue(amount);
}

test.describe('the checker', () => {
  test.use({ person: 'checker' });

  test('goes on with the count after the app has ended, until it is sent', async ({
    page,
    open,
    sandbox,
  }) => {
    // Otherwise the news of the count might arrive only after the task was set back below.
    sandbox.setEventDelivery({ beforeResponse: true });
    const task = sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_CHECKER' });
    await open(LIST);
    await openTask(page);
    await count(page, 'Salão de Vendas', '2');
    await press(page, 'Adicionar');
    await page.keyboard.type('3');
    await count(page, 'Depósito', '4');
    await press(page, SEND);
    await remark(page).fill('Duas caixas abertas');

    sandbox.mockResponse(UPDATE, { status: 500, times: 1 });
    for (const outcome of ['Erro ao enviar a contagem', 'enviada para revisão']) {
      await open(LIST);
      await openTask(page);
      await expectCounted(page, 'Salão de Vendas', '2', '3');
      await expectCounted(page, 'Depósito', '4');
      await press(page, SEND);
      await expect(remark(page)).toHaveValue('Duas caixas abertas');
      await confirm(page);
      await expect(page.getByText(outcome)).toBeVisible();
    }
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    // The task comes back as if it had never been counted.
    sandbox.colleague.updateTask(task, { internal_status: 'TO_CHECKER', history: task.history });
    await page.getByRole('button', { name: 'Vinho Tinto' }).click();
    await expectCounted(page, 'Salão de Vendas', '');
    await expectCounted(page, 'Depósito', '');
  });

  test.describe('in the morning', () => {
    test.use({ now: '2026-03-02T19:00:00-03:00' });

    test('finds no count from last night in the form', async ({ page, open, sandbox }) => {
      sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_CHECKER' });
      await open(LIST);
      await openTask(page);
      await count(page, 'Salão de Vendas', '24');
      await sleepUntil(page, sandbox.clock, '2026-03-02T21:30:00-03:00');
      await expectCounted(page, 'Salão de Vendas', '24');
      await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
      await expectCounted(page, 'Salão de Vendas', '');
    });
  });

  test('begins anew when a recount is asked for', async ({ page, open, sandbox }) => {
    const task = sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_CHECKER' });
    await open(LIST);
    await openTask(page);
    await count(page, 'Salão de Vendas', '2');
    await count(page, 'Depósito', '4');

    const date_action = new Date().toISOString();
    const by = { date_action, username_action: 'Ana', userad_action: 'ANA' };
    sandbox.colleague.updateTask(task, {
      history: [
        ...(task.history ?? []),
        { ...by, type_user_action: 'CHECKER', type_action: 'COUNTED' },
        { ...by, type_user_action: 'MANAGER', type_action: 'RETURNED' },
      ],
    });
    await expectCounted(page, 'Depósito', '');
    await open(LIST);
    await page.getByRole('tab', { name: 'Devolvido' }).click();
    await openTask(page);
    await expectCounted(page, 'Salão de Vendas', '');
    await expect(button(page, SEND)).toBeDisabled();
  });
});

test.describe('loss prevention', () => {
  test.use({ person: 'prevention' });

  test('finds its half-typed reason again, unless it has dismissed the dialog', async ({
    page,
    open,
    sandbox,
  }) => {
    sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_PREVENTION' });
    const reason = page.getByRole('textbox', { name: 'Qual é o motivo?' });
    await open(LIST);
    await openTask(page);
    await press(page, 'Rejeitar');
    await page.getByRole('radio', { name: 'Outro motivo' }).click();
    await reason.fill('Nota em trâns');
    for (const isKept of [true, false]) {
      await open(LIST);
      await openTask(page);
      await press(page, 'Rejeitar');
      await expect(page.getByRole('radio', { name: 'Outro motivo' })).toBeChecked({
        checked: isKept,
      });
      if (isKept) await expect(reason).toHaveValue('Nota em trâns');
      await press(page, 'Dispensar');
    }
  });
});
