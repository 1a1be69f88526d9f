import { expect, type Page, test, waitForIdle } from '@sandbox/test';
import {
  askForNewPrice,
  button,
  clickButton,
  confirm,
  FIND_PRODUCT,
  INJECT,
  ours,
} from '../../task-kind/tests/shelf-alert';

/** Opens the gallery's page on which other modules show the alerts. */
async function openNeighbours(page: Page) {
  await page.goto('/gallery?so=shelf-alerts');
  await clickButton(page, 'Abrir alertas');
}

/** Closes the alert with the wish for a new price. */
async function askForPrice(page: Page) {
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await page.getByRole('checkbox', { name: 'Alteração de preço' }).click();
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
}

test('the form for a new price gets the alert that it follows from, and its product', async ({
  page,
  sandbox,
}) => {
  const { _id, sku } = sandbox.colleague.createTask('asv', { ...ours, product: 'plain' });
  sandbox.colleague.createTask('asv', { section: 'PEIXARIA' });
  await openNeighbours(page);
  await clickButton(page, 'Lista');
  await page.getByRole('button', { name: 'Adega' }).click();
  await askForPrice(page);

  const notice = page.getByRole('dialog', { name: 'Atenção' });
  await expect(notice).toContainText('É necessário ir até o final do fluxo');
  // Only lists of products show the notice, so it is gone now and comes back with the next list.
  await page.goBack();
  await expect(notice).toBeHidden();
  await page.getByRole('button', { name: 'Peixaria' }).click();
  await confirm(page, 'Ir a solicitação de alteração de preço');
  await askForNewPrice(page);
  const request = sandbox.received(INJECT).at(-1)?.body;
  expect(request).toMatchObject({ type: 'sap', task_asv_id: _id, sku });
  expect(request.price_pdv).toBeGreaterThan(0);
  await expect(page.getByRole('heading', { name: 'PEIXARIA' })).toBeVisible();
  await expect(notice).toBeHidden();
});

test('without the tills’ price no price change is asked for, and the user reads so', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('asv', { ...ours, product: 'unknownAtTill' });
  sandbox.colleague.createTask('asv', { ...ours, product: 'plain', product_name: 'VINHO BRANCO' });
  await openNeighbours(page);
  await clickButton(page, 'Lista');
  await page.getByRole('button', { name: 'Adega' }).click();
  await askForPrice(page);
  await expect(page.getByText('O alerta foi tratado com sucesso.')).toBeVisible();
  await expect(page.getByText('alteração de preço não foi solicitada')).toBeVisible();
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  // The wish for a new price isn't passed on to the next alert, so no notice opens after it.
  await page.getByRole('button', { name: 'Vinho Branco' }).click();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await clickButton(page, 'Tela anterior');
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button(page, 'Abrir filtros')).toBeEnabled();
});

for (const { kind, title, shown } of [
  {
    kind: 'amv',
    title: 'Alerta de Mercadoria Vencida',
    shown: ['Resumo', /^A tarefa vence hoje/],
  },
  { kind: 'av', title: 'Alerta de Validade', shown: ['Resumo', 'Data validade'] },
  { kind: 'apv', title: 'Alerta Perda de Venda', shown: ['Resumo', /^Vendemos/] },
  { kind: 'are', title: 'Alerta de Ruptura de E-commerce', shown: ['Substituição de itens'] },
  { kind: 'asv', title: 'Alerta de Mercadoria sem Venda', shown: ['Resumo', /dias sem venda$/] },
  { kind: 'rg', title: 'Reabastecimento', shown: ['Resumo', 'Quantidade Recebida:'] },
] as const) {
  test(`${title}: another module can show the alert, but not answer it`, async ({
    page,
    sandbox,
  }) => {
    const substitute_product_ean = String(sandbox.product('plain').ean);
    const replaced = { is_product_replaced: true, substitute_product_ean };
    sandbox.colleague.createTask(kind, { ...ours, ...(kind === 'are' && replaced), origin: 'CM' });
    await openNeighbours(page);
    await clickButton(page, title);
    await expect(page.getByText('Vinho Tinto')).toBeVisible();
    for (const text of ['B031', ...shown]) await expect(page.getByText(text)).toBeVisible();
    await expect(page.getByRole('button', { name: /Finalizar|Sim|Problema/ })).toHaveCount(0);
    await expect(page.getByRole('textbox')).toHaveCount(0);
    await expect(button(page, 'Tela anterior')).toBeVisible();
    await waitForIdle(page, sandbox);
    // The alert's own product isn't looked up, but the one that a customer got in its place is.
    const lookups = sandbox.received(FIND_PRODUCT).map(({ body }) => body.ean);
    expect(lookups).toEqual(kind === 'are' ? [substitute_product_ean] : []);
  });
}
