import { expect, test } from '@sandbox/test';
import { approveAll, cardWith, firstListItem, openKind } from '../testing/open-kind';

const FB60 = 'POST /fb60/action/approve';

test('an approval that fails stays in the list, and chosen for another try', async ({
  page,
  sandbox,
}) => {
  const [refused, ...others] = sandbox.approvals('manager', 'fb60');
  const isRefused = ({ body }: { body: { approval: object } }) =>
    JSON.stringify(body.approval) === JSON.stringify(refused);
  sandbox.mockResponse(FB60, { status: 500, when: isRefused, times: 1 });

  await openKind(page, 'Contas a Pagar (FB60)');
  await expect(page.getByText(`${others.length + 1} itens por resolver`)).toBeVisible();
  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  await page.getByRole('button', { name: 'Selecionar tudo' }).click();
  await page.getByRole('button', { name: 'Aprovar' }).last().click();
  await expect(page.getByText('Deseja aprovar todos os itens selecionados?')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).dblclick();
  await expect(page.getByText('Algumas itens não foram aprovados.')).toBeVisible();
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  expect(sandbox.received(FB60)).toHaveLength(others.length + 1);

  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  await expect(page.getByRole('checkbox')).toBeChecked();
  await page.getByRole('button', { name: 'Aprovar' }).last().click();
  await expect(page.getByText('Selecionados antes: Conta')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByText('Itens aprovadas com sucesso')).toBeVisible();
  await expect(page.getByText('Nenhuma aprovação pendente')).toBeVisible();
});

test('with nothing chosen there is nothing to confirm', async ({ page, sandbox }) => {
  await openKind(page, 'RC de Manutenção');
  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  const footer = page.getByRole('contentinfo').getByRole('button', { name: 'Aprovar' });
  // The large button can't be tapped. The one in the bar below it opens a question that can't be confirmed.
  await expect(footer.first()).toBeDisabled();
  await footer.last().click();
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Aprovar' })).toBeDisabled();
  await page.getByRole('button', { name: 'Dispensar' }).click();
  expect(sandbox.received('POST /ssc/action/approve')).toEqual([]);
});

test('a chosen document that the search hides is decided, too, and the question names it', async ({
  page,
  sandbox,
}) => {
  const [hidden, found, ...others] = sandbox.approvals('manager', 'purchaseOrder');
  await openKind(page, 'Pedido Fico');
  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  await cardWith(page, hidden?.orderId).getByRole('checkbox').click();
  await page.getByPlaceholder('Pesquisar').fill(found?.orderId);
  await expect(cardWith(page, hidden?.orderId)).toBeHidden();
  await cardWith(page, found?.orderId).getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Descartar' }).last().click();
  const question = page.getByRole('dialog');
  await expect(question).toContainText('2 itens selecionados');
  await expect(question).toContainText('continua pendente no sistema');
  await expect(question).toContainText(`Selecionados antes: Pedido ${hidden?.orderId}`);
  await expect(question).not.toContainText(found?.orderId);
  await question.getByRole('button', { name: 'Descartar' }).click();
  await expect(page.getByText('Itens descartados com sucesso')).toBeVisible();
  await page.getByPlaceholder('Pesquisar').fill('');
  await expect(page.getByText(`${others.length} itens por resolver`)).toBeVisible();
});

test('after a look into one document the search is empty, and what the next one finds is decided alone', async ({
  page,
  sandbox,
}) => {
  const found = sandbox.approvals('manager', 'fb60').filter(({ store }) => store === 'B034');
  const search = page.getByPlaceholder('Pesquisar');
  await openKind(page, 'Contas a Pagar (FB60)');
  await search.fill('B034');
  await page.getByRole('button', { name: 'Ver detalhes' }).first().click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(search).toHaveValue('');
  await search.fill('B034');
  await approveAll(page);
  await expect(page.getByText('Itens aprovadas com sucesso')).toBeVisible();
  const sent = sandbox.received(FB60).map(({ body }) => body.approval.orderId);
  expect(sent.sort()).toEqual(found.map(({ orderId }) => orderId).sort());
});

test('if two documents have the same number, only the chosen one is decided', async ({
  page,
  sandbox,
}) => {
  const twins = (found: { orderId: string; orderValue: number }[]) =>
    found.slice(0, 2).map((it, i) => ({ ...it, orderId: '4500081300', orderValue: 1000 + i }));
  sandbox.mockResponse('GET /purchaseOrder/list/approvals/*', { transform: twins });
  sandbox.mockResponse('POST /purchaseOrder/action/approve', { body: {} });
  await openKind(page, 'Pedido Fico');
  await page.getByPlaceholder('Pesquisar').fill('1.001,00');
  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  await page.getByRole('checkbox').click();
  await page.getByPlaceholder('Pesquisar').fill('');
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
  await page.getByRole('contentinfo').getByRole('button', { name: 'Aprovar' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  const sent = sandbox.received('POST /purchaseOrder/action/approve');
  expect(sent.map(({ body }) => body.approval.orderValue)).toEqual([1001]);
});

test('a notice names a blocked order and who blocks it, also when several orders are approved', async ({
  page,
  sandbox,
}) => {
  // The service refuses any decision on this order.
  const blocked = sandbox.approvals('manager', 'retail')[1];
  const text = `Pedido ${blocked?.order_id} está bloqueado por JSAMPAIO`;
  await openKind(page, 'Pedido Retail');
  const card = cardWith(page, `∙ ${Number(blocked?.order_id)}`);
  await card.getByRole('button', { name: 'Aprovar' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByRole('dialog').getByText(text)).toBeVisible();
  await page.getByRole('button', { name: 'Aceitar' }).click();

  await approveAll(page);
  await expect(page.getByRole('alert').getByText(text)).toBeVisible();
  await expect(page.getByText('Algumas itens não foram aprovados.')).toBeVisible();
  await expect(page.getByRole('article')).toHaveCount(1);
});

test('several blocked orders can all be read', async ({ page, sandbox }) => {
  sandbox.mockResponse('POST /retail/approve', { status: 412, body: { blocked_by: 'JSAMPAIO' } });
  await openKind(page, 'Pedido Retail');
  await approveAll(page);
  const notice = page.getByRole('alert').filter({ hasText: 'está bloqueado por JSAMPAIO' });
  for (const { order_id } of sandbox.approvals('manager', 'retail')) {
    await expect(notice).toContainText(`Pedido ${order_id} está`);
  }
});

test('very many blocked orders can all be read, and the notice can be closed', async ({
  page,
  sandbox,
}) => {
  const many = (found: object[]) =>
    Array.from({ length: 40 }, (_, i) => ({ ...found[0], order_id: String(1000 + i) }));
  sandbox.mockResponse('POST /retail/list', { transform: many });
  sandbox.mockResponse('POST /retail/approve', { status: 412, body: { blocked_by: 'JSAMPAIO' } });
  await openKind(page, 'Pedido Retail');
  await approveAll(page);
  const notice = page.getByRole('alert').filter({ hasText: 'está bloqueado por JSAMPAIO' });
  const last = notice.getByText('Pedido 1039 está bloqueado');
  await expect(last).toBeVisible();
  expect((await notice.boundingBox())?.height).toBeLessThan(400);
  await notice.getByRole('button').click();
  await expect(notice).toBeHidden();
});

test('a refusal that doesn’t say who blocks the order is shown as a failure', async ({
  page,
  sandbox,
}) => {
  sandbox.mockResponse('POST /retail/approve', { status: 412, body: {} });
  await openKind(page, 'Pedido Retail');
  await approveAll(page);
  const failure = 'Erro ao efetuar a ação para o pedido de compra retail';
  await expect(page.getByText(failure)).toBeVisible();
  const count = sandbox.approvals('manager', 'retail').length;
  await expect(firstListItem(page)).toHaveAttribute('aria-setsize', String(count));
});
