import { expect, INPUT_METHODS, test, typeInto } from '@sandbox/test';
import { cardWith, openKind } from '../testing/open-kind';

test('a list is searched by what it shows, and ordered for as long as it is open', async ({
  page,
  sandbox,
}) => {
  const numbers = sandbox.approvals('manager', 'accountability').map(({ reinr }) => Number(reinr));
  const [oldest, newest] = [`∙ ${Math.min(...numbers)}`, `∙ ${Math.max(...numbers)}`];
  await openKind(page, 'Prestação de Contas');
  await expect(page.getByRole('banner')).toContainText('de acordo com a política da empresa');
  const search = page.getByPlaceholder('Pesquisar');
  const cards = page.getByRole('article');
  for (const text of ['R$ 1.234,56', '0000005681', 'renato']) {
    await search.fill(text);
    await expect(cards, text).toHaveCount(1);
    await expect(cards, text).toContainText('Prestação ∙ 5681');
  }
  // Typed, pasted or composed by the keyboard: the text is found, also with a blank at its end.
  for (const way of INPUT_METHODS) {
    await search.fill('');
    await typeInto(search, 'renato ', way);
    await expect(search).toHaveValue('renato ');
    await expect(cards, way).toHaveCount(1);
  }
  await search.fill('ninguém');
  await expect(page.getByText('Nenhum resultado encontrado')).toBeVisible();
  await search.fill('');

  await expect(cards.first()).toContainText(newest);
  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  const byValue = page.getByRole('radio', { name: 'Menor a maior valor financeiro' });
  await byValue.click();
  // A second tap on the same order takes it back.
  await byValue.click();
  await expect(page.getByRole('radio', { name: 'Mais recente para' })).toBeChecked();
  await page.getByRole('radio', { name: 'Mais antigo para' }).click();
  await page.getByRole('button', { name: 'Guardar' }).click();
  await expect(cards.first()).toContainText(oldest);

  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await page.getByRole('button', { name: 'Prestação de Contas' }).click();
  await expect(cards.first()).toContainText(newest);
  await page.reload();
  await expect(cards.first()).toContainText(newest);
});

test('a new order or search shows the list from its top, and the way back from a document leads to its card', async ({
  page,
}) => {
  await openKind(page, 'Contas a Pagar (FB60)');
  const first = page.locator('[aria-posinset="1"]');
  const scrollDown = async () => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 900);
    await expect(first).not.toBeInViewport();
  };
  await scrollDown();
  await cardWith(page, '∙ 45').getByRole('button', { name: 'Ver detalhes' }).click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(cardWith(page, '∙ 45')).toBeInViewport();
  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  await page.getByRole('radio', { name: 'Maior a menor valor financeiro' }).click();
  await page.getByRole('button', { name: 'Guardar' }).click();
  await expect(first).toBeInViewport();
  await scrollDown();
  await page.getByPlaceholder('Pesquisar').pressSequentially('B0');
  await expect(first).toBeInViewport();
});

test('orders are sorted in a dialog, until the user looks into one of them', async ({ page }) => {
  await openKind(page, 'Vendas Atacado');
  await page.getByRole('button', { name: 'Ordenar por' }).click();
  await page.getByRole('radio', { name: 'Menor a maior desconto' }).click();
  await page.getByRole('button', { name: 'Guardar' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  const discounts = await page.getByText('Total desconto').locator('..').allTextContents();
  const amounts = discounts.map((text) => Number(text.replace(/\D/g, '')));
  expect(amounts).toEqual([...amounts].sort((a, b) => a - b));

  await page.getByRole('button', { name: 'Ver detalhes' }).first().click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await page.getByRole('button', { name: 'Ordenar por' }).click();
  await expect(page.getByRole('radio', { name: 'Mais recente para' })).toBeChecked();
});

test('records that can’t be read don’t hide the others', async ({ page, sandbox }) => {
  const broken = [
    {},
    null,
    'text',
    { category: 'purchaseOrder', orderId: { id: 1 }, supplierName: ['a'], items: 'none' },
    { orderId: '77', orderValue: 'muito', currency: 'XXXX', createdAt: 'ontem', items: [null] },
  ];
  const createdBy = 'joao.nascimento.da.silva.filho@atlantico-distribuidora.example';
  Object.assign(broken[4] as object, { createdBy });
  const list = 'GET /purchaseOrder/list/approvals/*';
  sandbox.mockResponse(list, {
    transform: (found: object[]) => [...broken, ...found, ...found.slice(0, 1)],
  });
  const orders = sandbox.approvals('manager', 'purchaseOrder').length;
  await openKind(page, 'Pedido Fico');
  // Two rows are no records, and are left out. The order that came twice is listed twice.
  await expect(page.getByText(`${orders + 1 + 3} itens por resolver`)).toBeVisible();
  await page.getByPlaceholder('Pesquisar').fill('77');
  const { x = 0, width = 0 } = (await page.getByText(createdBy).boundingBox()) ?? {};
  expect(x + width, 'a long address stays inside of its card').toBeLessThan(390);
  await cardWith(page, 'Pedido ∙ 77').getByRole('button', { name: 'Ver detalhes' }).click();
  await expect(page.getByRole('heading', { name: 'Pedido ∙ 77' })).toBeVisible();
});

test('a list that is opened by its address is empty: the address doesn’t say whose approvals to show', async ({
  page,
  open,
}) => {
  await open('/approval/fb60');
  await expect(page.getByText('Nenhuma aprovação pendente')).toBeVisible();
  await open('/approval/fb60/detail');
  await page.getByRole('button', { name: 'Aprovar' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  // There is no document to decide on, so the question stays.
  await expect(page.getByRole('dialog')).toBeVisible();
});
