import { expect, test } from '@sandbox/test';
import { approveAll, cardWith, listed, openKind } from '../testing/open-kind';

const DECIDED = 'Este documento já foi decidido';
const TAKEN_UNTOLD = { status: 500, afterWork: true };

for (const { title, action, list } of [
  {
    title: 'Contas a Pagar (FB60)',
    action: 'POST /fb60/action/approve',
    list: 'GET /fb60/list/approvals/*',
  },
  { title: 'Vendas Atacado', action: 'POST /sales/approve', list: 'POST /sales/list' },
] as const) {
  test(`${title}: what was taken though its answer got lost is no error`, async ({
    page,
    sandbox,
  }) => {
    await openKind(page, title);
    const count = Number(await listed(page).getAttribute('aria-setsize'));
    const card = page.getByRole('article').first();
    const text = (await card.textContent()) ?? '';
    sandbox.on(action, { ...TAKEN_UNTOLD, times: 1 });
    const mend = sandbox.on(list, { status: 500 });
    await card.getByRole('button', { name: 'Aprovar' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
    // As long as nobody can tell, it stays an error, and the document where it is.
    await expect(page.getByRole('dialog').getByText(/^Erro ao/)).toBeVisible();
    await page.getByRole('button', { name: 'Aceitar' }).click();
    await expect(card).toHaveText(text);

    mend();
    await card.getByRole('button', { name: 'Rejeitar' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Rejeitar' }).click();
    await expect(page.getByText(DECIDED)).toBeVisible();
    await expect(listed(page)).toHaveAttribute('aria-setsize', String(count - 1));
    await expect(page.getByRole('dialog')).toBeHidden();
  });
}

test('of several at once each is told as what became of it', async ({ page, sandbox }) => {
  const [refused, ...others] = sandbox.approvals('manager', 'purchaseOrder');
  const isRefused = ({ body }: { body: { approval: { orderId: string } } }) =>
    body.approval.orderId === refused?.orderId;
  const approve = 'POST /purchaseOrder/action/approve';
  sandbox.on(approve, { ...TAKEN_UNTOLD, when: (call) => !isRefused(call) });
  sandbox.on(approve, { status: 400, when: isRefused });
  await openKind(page, 'Pedido Fico');
  await approveAll(page);
  const notice = page.getByRole('alert').filter({ hasText: DECIDED });
  for (const { orderId } of others) await expect(notice).toContainText(orderId);
  await expect(notice).not.toContainText(refused?.orderId);
  await expect(page.getByRole('article')).toHaveCount(1);
  await expect(cardWith(page, refused?.orderId)).toBeVisible();
});
