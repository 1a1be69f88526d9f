import { expect, test } from '@sandbox/test';
import { cardWith, openKind } from '../testing/open-kind';

// biome-ignore lint/suspicious/noExplicitAny: each kind's records have members of their own
type Approval = any;

const erpNumber = ({ orderId }: Approval) => String(Number(orderId));
const gatewayNumber = ({ order_id }: Approval) => `∙ ${Number(order_id)}`;
const erpSum = ({ orderValue }: Approval) => orderValue;

/**
 * What a manager reads and taps, and what the service hears of it. `other` is a second decision: its button, its notice
 * and its name at the service. A discard has no such name, as no service hears of it.
 */
const KINDS = [
  {
    title: 'Prestação de Contas',
    kind: 'accountability',
    call: '/svc/fico/v1/BR/accountability/action',
    nameOf: ({ reinr }: Approval) => `Prestação ∙ ${Number(reinr)}`,
    sumOf: erpSum,
    approved: 'Prestação de contas aprovada com sucesso',
    other: ['Devolver', 'Prestação de contas devolvida com sucesso', 'giveback'],
    failed: 'Erro ao executar a ação para a prestação de contas',
  },
  {
    title: 'Contas a Pagar (FB60)',
    kind: 'fb60',
    call: '/svc/fico/v1/BR/fb60/action',
    nameOf: (it: Approval) => `Conta ∙ ${erpNumber(it)}`,
    sumOf: erpSum,
    approved: 'Conta a pagar aprovada com sucesso',
    other: ['Rejeitar', 'Conta a pagar rejeitada com sucesso', 'reject'],
    failed: 'Erro ao executar a ação para a conta a pagar',
  },
  {
    title: 'Proposta de Pagamento',
    kind: 'paymentProposal',
    call: '/svc/fico/v1/BR/paymentProposal/action',
    nameOf: ({ paymentId }: Approval) => paymentId,
    sumOf: ({ paymentValue }: Approval) => paymentValue,
    approved: 'Proposta de pagamento aprovada com sucesso',
    other: ['Descartar', 'Proposta de pagamento descartada com sucesso'],
    failed: 'Erro ao executar a ação para a proposta de pagamento',
  },
  {
    title: 'RC de Manutenção',
    kind: 'purchaseMaintenance',
    call: '/svc/ssc/v1/BR/ssc/action',
    nameOf: (it: Approval) => `Requisição ∙ ${erpNumber(it)}`,
    sumOf: erpSum,
    approved: 'Requisição de compra de manutenção aprovada com sucesso',
    other: ['Rejeitar', 'Requisição de compra de manutenção rejeitada com sucesso', 'reject'],
    failed: 'Erro ao executar a ação para a requisição de compra de manutenção',
  },
  {
    title: 'Pedido Fico',
    kind: 'purchaseOrder',
    call: '/svc/fico/v1/BR/purchaseOrder/action',
    nameOf: (it: Approval) => `Pedido ∙ ${erpNumber(it)}`,
    sumOf: erpSum,
    approved: 'Pedido de compra aprovado com sucesso',
    other: ['Descartar', 'Pedido de compra descartado com sucesso'],
    failed: 'Erro ao executar a ação para o pedido de compra',
  },
  {
    title: 'Requisição de Compra',
    kind: 'purchaseRequisition',
    call: '/svc/fico/v1/BR/purchaseRequisition/action',
    nameOf: (it: Approval) => `Requisição ∙ ${erpNumber(it)}`,
    sumOf: erpSum,
    approved: 'Requisição de compra aprovada com sucesso',
    other: ['Rejeitar', 'Requisição de compra rejeitada com sucesso', 'reject'],
    failed: 'Erro ao executar a ação para a requisição de compra',
  },
  {
    title: 'Pedido Retail',
    kind: 'retail',
    call: '/svc/gateway/v1/approvals/retail',
    nameOf: gatewayNumber,
    sumOf: ({ order_value }: Approval) => order_value,
    approved: 'Pedido de compra retail aprovado com sucesso',
    other: ['Rejeitar', 'Pedido de compra retail rejeitado com sucesso', 'reject'],
    failed: 'Erro ao efetuar a ação para o pedido de compra retail',
  },
  {
    title: 'Vendas Atacado',
    kind: 'sales',
    call: '/svc/gateway/v1/approvals/sales',
    nameOf: gatewayNumber,
    sumOf: ({ order_total_with_discount }: Approval) => order_total_with_discount,
    approved: 'Ordem de venda aprovada com sucesso',
    other: ['Rejeitar', 'Ordem de venda rejeitada com sucesso', 'reject'],
    failed: 'Erro ao efetuar a ação para o pedido de venda',
  },
] as const;

test.use({ platform: 'android' });

for (const { title, kind, call, nameOf, sumOf, approved, other, failed } of KINDS) {
  test(`${title}: a decision is sent once, for the card that was tapped`, async ({
    page,
    phone,
    sandbox,
  }) => {
    // The service lists sales for the user's store alone, and all other kinds for every store.
    const isInStore = ({ store }: Approval) => kind !== 'sales' || store === 'B031';
    const waiting = sandbox.approvals('manager', kind).filter(isInStore);
    const [first, second] = [waiting[0], waiting.at(-1)];
    const asSent = (it: Approval) =>
      'hash' in it
        ? { user_ad: 'MARAUJO', hash: it.hash }
        : { userAd: 'MARAUJO', approval: JSON.parse(JSON.stringify(it)) };
    const decisions = () =>
      sandbox
        .received()
        .filter(({ path }) => path.startsWith(call) && !path.endsWith('list'))
        .map(({ path, body }) => [path.slice(call.length + 1), body]);

    await openKind(page, title);
    const card = cardWith(page, nameOf(first));
    const sum = sumOf(first).toLocaleString('pt-BR', { minimumFractionDigits: 2 });
    await expect(card).toContainText(`R$ ${sum}`);
    await card.getByRole('button', { name: 'Aprovar' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).dblclick();
    await expect(page.getByText(approved)).toBeVisible();
    await expect(card).toBeHidden();
    expect(decisions()).toEqual([['approve', asSent(first)]]);

    const [label, notice, action] = other;
    const nextCard = cardWith(page, nameOf(second));
    await nextCard.getByRole('button', { name: label }).click();
    await page.getByRole('dialog').getByRole('button', { name: label }).click();
    await expect(page.getByText(notice)).toBeVisible();
    await expect(nextCard).toBeHidden();
    expect(decisions().slice(1)).toEqual(action ? [[action, asSent(second)]] : []);

    sandbox.mockResponse(`POST ${call}/*`, { status: 400 });
    const last = page.getByRole('article').first();
    const text = (await last.textContent()) ?? '';
    await last.getByRole('button', { name: 'Aprovar' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
    await expect(page.getByRole('dialog').getByText(failed)).toBeVisible();
    await page.getByRole('button', { name: 'Aceitar' }).click();
    await expect(last).toHaveText(text);

    const events = ['LIST', 'APPROVE', action ?? 'DISCARD'].map((it) => `APPROVAL_${kind}_${it}`);
    expect(phone.analyticsEvents.filter((name) => name.startsWith('APPROVAL_'))).toEqual(
      events.map((name) => name.toUpperCase()),
    );
  });
}
