import { countApprovals, expect, type Page, sleepUntil, test } from '@sandbox/test';

test.use({ now: '2026-03-02T09:30:00-03:00' });

const openCenter = (page: Page) =>
  page.getByRole('button', { name: 'Central de Aprovações' }).click();

const INVOICES = 'GET /fb60/list/approvals/*';

test('each card counts the approvals of its kind, and leads to their list', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openCenter(page);
  const reports = sandbox.approvals('manager', 'accountability').length;
  const card = page.getByRole('button', { name: 'Prestação de Contas' });
  await expect(card).toContainText(String(reports));
  await page.getByRole('button', { name: 'Ajuste de Estoque' }).click();
  await expect(page).toHaveURL('/task/ae/approval/list/sections');
  await expect(card).toBeHidden();
  await page.getByRole('button', { name: 'Tela anterior' }).click();

  await card.click();
  await page.getByRole('button', { name: 'Aprovar' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByText(`${reports - 1} itens por resolver`)).toBeVisible();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(card).toContainText(String(reports - 1));
});

test('before the rights are known, the page doesn’t say that nothing waits', async ({
  page,
  open,
  sandbox,
}) => {
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await open('/approval-center');
  await rights.arrived();
  await expect(page.getByRole('heading', { name: 'Central de Aprovações' })).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  rights.release();
  await expect(page.getByRole('button', { name: 'Prestação de Contas' })).toBeVisible();
});

test('a decided approval stays decided when the list that was asked for before comes last', async ({
  page,
  open,
  sandbox,
}) => {
  const count = sandbox.approvals('manager', 'fb60').length;
  await open();
  const center = page.getByRole('button', { name: 'Central de Aprovações' });
  await expect(center.getByText(/^\d+$/)).toHaveText(`${countApprovals(sandbox)}`);
  // A pull at the home asks for the list, and so does the center. The answer to the second request comes first.
  const held = sandbox.holdResponse(INVOICES);
  await page.mouse.move(200, 260);
  await page.mouse.down();
  await page.mouse.move(200, 500, { steps: 5 });
  await page.mouse.up();
  await held.arrived(1);
  await openCenter(page);
  await held.arrived(2);
  held.releaseOne(1);
  const card = page.getByRole('button', { name: 'Contas a Pagar (FB60)' });
  await card.click();
  await page.getByRole('button', { name: 'Rejeitar' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Rejeitar' }).click();
  await expect(page.getByText(`${count - 1} itens por resolver`)).toBeVisible();
  expect(held.requests).toHaveLength(2);
  await Promise.all([page.waitForResponse(/fb60.list/), held.release()]);
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(card).toContainText(String(count - 1));
});

test('the center names a kind of approvals that could not be loaded', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse('GET /list/approvals/*', { body: [] });
  sandbox.mockResponse('POST /approvals/*/list', { body: [] });
  const mend = sandbox.mockResponse(INVOICES, { status: 500 });
  sandbox.revoke('manager', 'STOCK_ADJUST_APPROVE', 'TASK_MUH_APPROVAL');
  await open();
  await openCenter(page);
  const notice = 'Não foi possível carregar: Contas a Pagar (FB60)';
  await expect(page.getByText(notice)).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  mend();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  await expect(page.getByText('Não há aprovações pendentes')).toBeVisible();
});

test('the cards stand in their order, and where a kind is still loading stands a placeholder', async ({
  page,
  open,
  sandbox,
}) => {
  const titles = page.getByRole('main').getByRole('button', { name: /^(Vendas|Pedido|Requ)/ });
  await open();
  await openCenter(page);
  await expect(titles).toHaveText([/^Vendas/, /^Pedido Retail/, /^Requisição/, /^Pedido Fico/]);
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  const retail = sandbox.holdResponse('POST /retail/list');
  await openCenter(page);
  await expect(titles).toHaveText([/^Vendas/, /^Requisição/, /^Pedido Fico/]);
  retail.release();
  await expect(titles).toHaveText([/^Vendas/, /^Pedido Retail/, /^Requisição/, /^Pedido Fico/]);
});

test('"Tentar novamente" only loads the kind that is missing, and all other cards stay', async ({
  page,
  open,
  sandbox,
}) => {
  const mend = sandbox.mockResponse(INVOICES, { status: 500 });
  const lists = () =>
    sandbox.received().filter(({ path }) => /list.approvals|approvals.\w+.list/.test(path)).length;
  await open('/approval-center');
  // It is shown once all other kinds are there.
  const notice = page.getByText('Não foi possível carregar: Contas a Pagar (FB60)');
  await expect(notice).toBeVisible();
  const asked = lists();
  mend();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByRole('button', { name: 'Contas a Pagar (FB60)' })).toBeVisible();
  await expect(notice).toBeHidden();
  expect(lists()).toBe(asked + 1);
});

test('silent services hold up neither the next try nor a decision', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openCenter(page);
  const card = page.getByRole('button', { name: 'Contas a Pagar (FB60)' });
  await card.click();
  await expect(page.getByRole('button', { name: 'Selecionar itens' })).toBeVisible();
  const back = page.getByRole('button', { name: 'Tela anterior' });
  await back.click();
  await expect(card).toBeVisible();
  // While one page gives way to the other, both have this button.
  await expect(back).toHaveCount(1);
  await back.click();
  // These calls take all connections that a browser has to the service.
  const mend = sandbox.mockResponse('GET /list/approvals/*', { failure: 'no response' });
  await openCenter(page);
  await page.clock.fastForward(61_000);
  await expect(page.getByText(/^Não foi possível carregar/)).toBeVisible();
  await card.click();
  await page.getByRole('button', { name: 'Aprovar' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByText('Conta a pagar aprovada com sucesso')).toBeVisible();
  mend();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText(/^Não foi possível carregar/)).toBeHidden();
});

test('an approval leaves the count as soon as it is decided', async ({ page, open, sandbox }) => {
  // Without the count that runs every few seconds, only the decision itself can change the number.
  await page.addInitScript(() => {
    window.setInterval = (() => 0) as unknown as typeof setInterval;
  });
  const count = sandbox.approvals('manager', 'accountability').length;
  await open();
  await openCenter(page);
  const card = page.getByRole('button', { name: 'Prestação de Contas' });
  await card.click();
  await page.getByRole('button', { name: 'Aprovar' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByText(`${count - 1} itens por resolver`)).toBeVisible();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(card).toContainText(String(count - 1));
});

test('after a change of store, the home counts the sales of the new one', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse('GET /list/approvals/*', { body: [] });
  sandbox.mockResponse('POST /retail/list', { body: [] });
  sandbox.revoke('manager', 'STOCK_ADJUST_APPROVE', 'TASK_MUH_APPROVAL');
  const [first, second, third] = sandbox.approvals('manager', 'sales');
  const sales = (body: unknown[], store: string) =>
    sandbox.mockResponse('POST /sales/list', { body, when: (call) => call.body.store === store });
  sales([first, second, third], 'B031');
  sales([first], 'B034');
  await open();
  const center = page.getByRole('button', { name: 'Central de Aprovações' });
  await expect(center.getByText(/^\d+$/)).toHaveText('3');

  await page.getByRole('button', { name: 'Meu perfil' }).click();
  // The home has a button for the store, too.
  await expect(center).toBeHidden();
  await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
  await page.getByRole('button', { name: 'Quenby' }).click();
  await page.getByRole('button', { name: 'B034' }).click();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(center.getByText(/^\d+$/)).toHaveText('1');
});

test.describe('for an approver who does no tasks', () => {
  test.use({ person: 'office', now: '2026-03-02T19:00:00-03:00' });

  test('a center that was opened by its address counts the stock adjustments, also those that come over night', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/approval-center');
    const card = page.getByRole('button', { name: 'Ajuste de Estoque' });
    const waiting = Number(await card.getByText(/^\d+$/).textContent());
    sandbox.colleague.createTask('ae', { internal_status: 'TO_MANAGER_APPROVAL' });
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect(card.getByText(/^\d+$/)).toHaveText(String(waiting + 1));
  });

  test('the center leads to the stock adjustments', async ({ page, open }) => {
    await open();
    await openCenter(page);
    await page.getByRole('button', { name: 'Ajuste de Estoque' }).click();
    await expect(page).toHaveURL('/task/ae/approval/list/sections');
  });
});
