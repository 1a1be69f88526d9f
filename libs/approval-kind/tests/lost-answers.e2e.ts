import { expect, test } from '@sandbox/test';
import { approveAll, cardWith, firstListItem, openKind } from '../testing/open-kind';

const DECIDED = 'Este documento já foi decidido';
/** The service takes the decision, but the phone gets a failure as the answer. */
const TAKEN_UNTOLD = { status: 500, isProcessed: true };

for (const { title, action, list } of [
  {
    title: 'Contas a Pagar (FB60)',
    action: 'POST /fb60/action/approve',
    list: 'GET /fb60/list/approvals/*',
  },
  { title: 'Vendas Atacado', action: 'POST /sales/approve', list: 'POST /sales/list' },
] as const) {
  test(`${title}: after a lost answer, the next try says that the document was decided already`, async ({
    page,
    sandbox,
  }) => {
    await openKind(page, title);
    const count = Number(await firstListItem(page).getAttribute('aria-setsize'));
    const card = page.getByRole('article').first();
    const text = (await card.textContent()) ?? '';
    sandbox.mockResponse(action, { ...TAKEN_UNTOLD, times: 1 });
    const mend = sandbox.mockResponse(list, { status: 500 });
    await card.getByRole('button', { name: 'Aprovar' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
    // Here nobody can tell what became of the decision: the document stays in the list.
    await expect(page.getByRole('dialog').getByText(/^Erro ao/)).toBeVisible();
    await page.getByRole('button', { name: 'Aceitar' }).click();
    await expect(card).toHaveText(text);

    mend();
    // The service refuses a second decision.
    await card.getByRole('button', { name: 'Rejeitar' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Rejeitar' }).click();
    await expect(page.getByText(DECIDED)).toBeVisible();
    await expect(firstListItem(page)).toHaveAttribute('aria-setsize', String(count - 1));
    await expect(page.getByRole('dialog')).toBeHidden();
  });
}

test('after several decisions at once, the user hears which were taken, and a refused one stays in the list', async ({
  page,
  sandbox,
}) => {
  const [refused, ...others] = sandbox.approvals('manager', 'purchaseOrder');
  const isRefused = ({ body }: { body: { approval: { orderId: string } } }) =>
    body.approval.orderId === refused?.orderId;
  const approve = 'POST /purchaseOrder/action/approve';
  sandbox.mockResponse(approve, { ...TAKEN_UNTOLD, when: (call) => !isRefused(call) });
  sandbox.mockResponse(approve, { status: 400, when: isRefused });
  await openKind(page, 'Pedido Fico');
  await approveAll(page);
  const notice = page.getByRole('alert').filter({ hasText: DECIDED });
  for (const { orderId } of others) await expect(notice).toContainText(orderId);
  await expect(notice).not.toContainText(refused?.orderId);
  await expect(page.getByRole('article')).toHaveCount(1);
  await expect(cardWith(page, refused?.orderId)).toBeVisible();
});

test('if the service is silent, the app stops sending decisions, and all documents stay chosen for the next try', async ({
  page,
  sandbox,
}) => {
  const count = sandbox.approvals('manager', 'fb60').length;
  const approve = 'POST /fb60/action/approve';
  // The app has at most six decisions under way, and sends the others only after an answer.
  const sentAtOnce = 6;
  const mend = sandbox.mockResponse(approve, { failure: 'no response' });
  await page.clock.install();
  await openKind(page, 'Contas a Pagar (FB60)');
  await approveAll(page);
  await expect.poll(() => sandbox.received(approve)).toHaveLength(sentAtOnce);
  await page.clock.fastForward(60_000);
  await expect(page.getByText('Erro ao executar a ação para a conta a pagar')).toBeVisible();
  expect(sandbox.received(approve)).toHaveLength(sentAtOnce);

  mend();
  await page.getByRole('button', { name: 'Selecionar itens' }).click();
  await expect(page.getByRole('button', { name: 'Desselecionar tudo' })).toBeVisible();
  await page.getByRole('contentinfo').getByRole('button', { name: 'Aprovar' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByText('Itens aprovadas com sucesso')).toBeVisible();
  expect(sandbox.received(approve)).toHaveLength(sentAtOnce + count);
});

test('a user who has left the page still hears of a refusal', async ({ page, sandbox }) => {
  await openKind(page, 'RC de Manutenção');
  const held = sandbox.holdResponse('POST /ssc/action/approve');
  sandbox.mockResponse('POST /ssc/action/approve', { status: 400 });
  await page.getByRole('button', { name: 'Aprovar' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await held.arrived();
  await page.goBack();
  held.release();
  await expect(page.getByRole('alert').getByText(/^Erro ao executar a ação/)).toBeVisible();
});
