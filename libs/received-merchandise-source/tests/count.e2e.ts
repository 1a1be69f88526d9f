import type { Sandbox } from '@sandbox';
import { button, clickButton, expect, type Page, test, waitForIdle } from '@sandbox/test';
import { aRecord } from '../testing/a-line';
import { CONSULT, count, FINISH, HUB, openProduct, quantity, search } from './receipt';

const dialog = (page: Page) => page.getByRole('dialog');
const finished = (page: Page) => page.getByText('Nota fiscal enviada para processamento!');

/** Searches an invoice of six lines, and begins to count it. */
async function begin(page: Page) {
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Contar');
}

/** Has the service tell that so many of a product were counted before. */
const countedEarlier = (sandbox: Sandbox, { sku }: { sku: unknown }, quantity: string) =>
  sandbox.mockResponse('GET /find', { body: { data: [aRecord(Number(sku), quantity)] } });

/**
 * Begins to count while the service can't tell the earlier count. The page of the product asks for it again, and gets
 * it once the test lets it go.
 */
async function beginWithoutEarlier(page: Page, sandbox: Sandbox) {
  const recover = sandbox.mockResponse('GET /find', { status: 500 });
  await begin(page);
  const slow = sandbox.holdResponse('GET /find');
  recover();
  return slow;
}

test.beforeEach(({ open }) => open('/receiving-merchandise'));

test('a delivery is counted, recounted, and taken in except for the lines that go back to the supplier', async ({
  page,
  sandbox,
}) => {
  const { plain, onOffer, weighed, pack } = {
    plain: sandbox.product('plain'),
    onOffer: sandbox.product('onOffer'),
    weighed: sandbox.product('weighed'),
    pack: sandbox.product('packOfTwelve'),
  };
  await search(page, '4500081201', '000088431');
  await clickButton(page, 'Contar');
  await count(page, plain.ean, '24');
  await count(page, weighed.ean, '9,5');
  await expect(dialog(page)).toContainText('A quantidade da contagem é menor');
  await clickButton(page, 'Continuar');
  await count(page, pack.ean, '7');
  await expect(dialog(page)).toContainText('Deve ser múltiplo da unidade da caixa');
  await clickButton(page, 'Recontar');
  await quantity(page).fill('24');
  await clickButton(page, 'Contar próximo');
  await count(page, onOffer.ean, '36', 'Concluir');
  await expect(page.getByText('4 Itens por resolver')).toBeVisible();

  await clickButton(page, 'Finalizar contagem');
  await expect(dialog(page)).toContainText('Existem produtos que não foram contabilizados.');
  await clickButton(page, 'Recontar');
  await expect(page.getByRole('button', { name: 'Concluir' })).toBeDisabled();
  // The banana is the product that is sold by weight.
  await page.getByRole('button').filter({ hasText: 'BANANA' }).click();
  await expect(page.getByText('9,5 kg coletados')).toBeVisible();
  await quantity(page).pressSequentially('1.0');
  await expect(quantity(page)).toHaveValue('1,0');
  // A phone that dies now has the number, and knows that this is the recount.
  await page.reload();
  await expect(page.getByText('10,5 kg coletados')).toBeVisible();
  await clickButton(page, 'Atualizar contagem');
  await clickButton(page, 'Confirmar');

  await clickButton(page, 'Concluir');
  await clickButton(page, 'Selecionar item');
  await page.getByText('Selecionar todos').click();
  await clickButton(page, 'Continuar');
  await clickButton(page, 'Mercadoria não solicitada');
  await clickButton(page, 'Concluir');
  await clickButton(page, 'Gerar notas');
  await expect(finished(page)).toBeVisible();
  expect(new URL(page.url()).pathname).toBe(HUB);
  const [{ body } = { body: {} }] = sandbox.received(FINISH);
  expect(body).toMatchObject({ invoiceNumber: '88431', companyCode: 'BR02', function: 'finish' });
  // First the accepted lines, the last count on top, then the two that nobody has counted.
  type Line = Record<'countedItemQuantity' | 'refusalReasonCode', string>;
  expect(
    body.NfDetail.map((line: Line) => [line.countedItemQuantity, line.refusalReasonCode]),
  ).toEqual([
    ['10.500', undefined],
    ['36.000', undefined],
    ['2.000', undefined],
    ['24.000', undefined],
    ['0.000', '0012'],
    ['0.000', '0012'],
  ]);
  await expect.poll(() => sandbox.received('DELETE /remove')).toHaveLength(1);
});

test('a product on two lines is counted as one, and what is missing goes back on the last of them', async ({
  page,
  sandbox,
}) => {
  const { ean, name } = sandbox.product('plain');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, ean, '30');
  await expect(dialog(page)).toContainText('A quantidade da contagem é menor');
  await clickButton(page, 'Continuar');
  await count(page, sandbox.product('onOffer').ean, '6');
  await count(page, sandbox.product('longName').ean, '12', 'Concluir');
  await clickButton(page, 'Finalizar contagem');
  await clickButton(page, 'Recontar');
  await page.getByRole('button').filter({ hasText: name.toUpperCase() }).click();
  await quantity(page).fill('30');
  await clickButton(page, 'Atualizar contagem');
  await clickButton(page, 'Confirmar');
  await clickButton(page, 'Concluir');
  await page.getByRole('button', { name: 'Selecione' }).click();
  await clickButton(page, 'Embalagem violada');
  await clickButton(page, 'Concluir');
  await clickButton(page, 'Gerar notas');
  await expect(finished(page)).toBeVisible();
  expect(sandbox.received(FINISH)[0]?.body.NfDetail.slice(-2)).toMatchObject([
    { invoiceItemQuantity: '24.000', countedItemQuantity: '24.000' },
    { invoiceItemQuantity: '12.000', countedItemQuantity: '6.000', refusalReasonCode: '0015' },
  ]);
});

test('a count outlives a restart, a slow line and a failed finish', async ({ page, sandbox }) => {
  const slow = sandbox.holdResponse('POST /store');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await slow.arrived();
  await count(page, sandbox.product('onOffer').ean, '6', 'Concluir');
  await expect(page.getByText('2 Itens por resolver')).toBeVisible();
  await page.reload();
  await expect(page.getByText('2 Itens por resolver')).toBeVisible();
  slow.release();

  // The user begins anew before the count of the second product has reached the service.
  await page.goto('/receiving-merchandise');
  await search(page, '4500081204', '0088434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('longName').ean, '12', 'Concluir');
  await expect(page.getByText('3 Itens por resolver')).toBeVisible();

  sandbox.mockResponse(FINISH, { status: 400, body: { message: 'Pedido bloqueado' }, times: 1 });
  await clickButton(page, 'Finalizar contagem');
  await expect(page.getByText('Pedido bloqueado')).toBeVisible();
  await page.goto('/receiving-merchandise');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await openProduct(page, sandbox.product('plain').ean);
  await expect(page.getByText('36 itens coletados')).toBeVisible();
});

test('counting waits for an earlier count that is still being loaded', async ({
  page,
  sandbox,
}) => {
  const product = sandbox.product('plain');
  countedEarlier(sandbox, product, '12');
  const slow = sandbox.holdResponse('GET /find');
  await begin(page);
  await openProduct(page, product.ean);
  await quantity(page).fill('6');
  await expect(button(page, 'Contar próximo')).toBeDisabled();
  slow.release();
  await expect(page.getByText('18 itens coletados')).toBeVisible();
  await expect(button(page, 'Contar próximo')).toBeEnabled();
});

test('a count replaces the earlier one if that was unknown while the user typed', async ({
  page,
  sandbox,
}) => {
  const product = sandbox.product('plain');
  countedEarlier(sandbox, product, '6');
  const slow = await beginWithoutEarlier(page, sandbox);
  await openProduct(page, product.ean);
  await expect(page.getByText('conte este produto por inteiro')).toBeVisible();
  await quantity(page).fill('18');
  const answer = page.waitForResponse(/find/);
  slow.release();
  await (await answer).finished();
  await clickButton(page, 'Contar próximo');
  await clickButton(page, 'Continuar');
  await expect
    .poll(() => sandbox.received('POST /update')[0]?.body.data)
    .toMatchObject([{ countedItemQuantity: '18' }]);
});

test('a user who was told to count all pieces is asked before an earlier count is added', async ({
  page,
  sandbox,
}) => {
  const product = sandbox.product('packOfTwelve');
  countedEarlier(sandbox, product, '12');
  const slow = await beginWithoutEarlier(page, sandbox);
  await openProduct(page, product.ean);
  await expect(page.getByText('conte este produto por inteiro')).toBeVisible();
  slow.release();
  await expect(page.getByText('12 itens coletados')).toBeVisible();
  await quantity(page).fill('12');
  await clickButton(page, 'Contar próximo');
  await expect(dialog(page)).toContainText('Deseja somar as duas?');
});

test('an opened product shows what a colleague has counted since the invoice was found', async ({
  page,
  sandbox,
}) => {
  const product = sandbox.product('plain');
  await begin(page);
  // The page of a product asks anew only once the first answer is there.
  await waitForIdle(page, sandbox);
  countedEarlier(sandbox, product, '12');
  await openProduct(page, product.ean);
  await expect(page.getByText('12 itens coletados')).toBeVisible();
  await quantity(page).fill('6');
  await expect(page.getByText('18 itens coletados')).toBeVisible();
});

test('two people who count pallets of one product at the same time lose neither count', async ({
  page,
  sandbox,
}) => {
  const product = sandbox.product('plain');
  await begin(page);
  await openProduct(page, product.ean);
  await expect.poll(() => sandbox.received('GET /find')).toHaveLength(2);
  // The colleague had opened the product, too, and is done first. This phone hears of it late.
  countedEarlier(sandbox, product, '12');
  const slow = sandbox.holdResponse('GET /find');
  await quantity(page).fill('6');
  await clickButton(page, 'Contar próximo');
  await expect(dialog(page)).toContainText('A quantidade da contagem é menor');
  slow.release();
  await expect(page.getByText('18 itens coletados')).toBeVisible();
  await clickButton(page, 'Continuar');
  await expect(dialog(page)).toContainText('12 UN contagem + 6 UN');
  await clickButton(page, 'Confirmar');
  await expect
    .poll(() => sandbox.received('POST /update')[0]?.body.data)
    .toMatchObject([{ countedItemQuantity: '18' }]);
});

test('a colleague’s count of another product isn’t taken for one of the opened product', async ({
  page,
  sandbox,
}) => {
  const { ean, sku } = sandbox.product('packOfTwelve');
  // Each product is on two lines. An older version of the app has counted this one against the first.
  sandbox.mockResponse(CONSULT, {
    transform: ({ items, ...answer }) => ({ ...answer, items: [...items, ...items] }),
  });
  const older = { ...aRecord(Number(sku), '24'), basicMeasurementUnit: 'FD' };
  sandbox.mockResponse('GET /find', { body: { data: [older] } });
  await begin(page);
  await openProduct(page, ean);
  await expect(page.getByText('24 itens coletados')).toBeVisible();
  await waitForIdle(page, sandbox);
  const another = aRecord(Number(sandbox.product('plain').sku));
  sandbox.mockResponse('GET /find', { body: { data: [older, another] } });
  await quantity(page).fill('24');
  await waitForIdle(page, sandbox);
  await clickButton(page, 'Contar próximo');
  await expect(page.getByPlaceholder('Digite o código EAN')).toBeVisible();
});

test('when two products have the same name, the scanned one is counted', async ({
  page,
  sandbox,
}) => {
  sandbox.mockResponse(CONSULT, {
    transform: ({ items, ...answer }) => ({
      ...answer,
      items: items.map((it: object) => ({
        ...it,
        materialShortText: items[0].materialShortText,
      })),
    }),
  });
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Contar');
  const { ean, sku } = sandbox.product('onOffer');
  await openProduct(page, ean);
  await expect(page.getByText(`SKU ${sku}`)).toBeVisible();
});

test('a product that was removed from the list counts as missing again; a product that was unticked stays', async ({
  page,
  sandbox,
}) => {
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await count(page, sandbox.product('onOffer').ean, '6', 'Concluir');
  await clickButton(page, 'Seleção múltipla');
  const ticks = page.getByRole('checkbox');
  await ticks.first().click();
  await ticks.first().click();
  await expect(page.getByText('0 Itens selecionados')).toBeVisible();
  await ticks.last().click();
  await clickButton(page, 'Limpar');
  await expect(page.getByText('1 Item por resolver')).toBeVisible();

  await clickButton(page, 'Finalizar contagem');
  await clickButton(page, 'Recontar');
  await clickButton(page, 'Concluir');
  // The removed product and the one that was never counted.
  await expect(page.getByText('2 itens')).toBeVisible();
  await page.getByRole('button', { name: 'Selecione' }).first().click();
  await clickButton(page, 'Embalagem violada');
  await expect(page.getByText('0015 - Embalagem violada')).toHaveCount(1);
  await page.reload();
  await expect(page.getByText('0015 - Embalagem violada')).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'Concluir' })).toBeDisabled();

  // Lines that were ticked for one reason aren't ticked for the next.
  await clickButton(page, 'Selecionar item');
  await ticks.nth(1).click();
  await clickButton(page, 'Continuar');
  await clickButton(page, 'Embalagem violada');
  await expect(page.getByText('0015 - Embalagem violada')).toHaveCount(2);
  await ticks.first().click();
  await clickButton(page, 'Continuar');
  await clickButton(page, 'Mercadoria não solicitada');
  await expect(page.getByText('0015 - Embalagem violada')).toHaveCount(1);
  await clickButton(page, 'Concluir');
  await expect(page.getByRole('button', { name: 'Gerar notas' })).toBeVisible();
});

test('a product is counted by the piece or by the pack, never both', async ({ page, sandbox }) => {
  const { ean, packEan } = sandbox.product('packOfTwelve');
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Contar');
  await openProduct(page, packEan);
  await expect(page.getByText('FD / 12 UN')).toBeVisible();
  await expect(page.getByPlaceholder('FD')).toBeVisible();
  await quantity(page).fill('2');
  await clickButton(page, 'Contar próximo');
  await expect.poll(() => sandbox.received('POST /store')).toHaveLength(1);
  // After a scan that finds nothing, the form of the last product would pass for that of the scanned one.
  await openProduct(page, '123');
  await expect(page.getByText('1 Item por resolver')).toBeVisible();
  await clickButton(page, 'Contar outro produto');
  await openProduct(page, ean);
  await expect(page.getByText('Você iniciou a contagem utilizando o DUN14')).toBeVisible();
  await expect(page.getByText('1 Item por resolver')).toBeVisible();
  await clickButton(page, 'Contar outro produto');
  await openProduct(page, '123');
  await expect(page.getByText('não faz parte da nota fiscal')).toBeVisible();
  await expect(page.getByText('1 Item por resolver')).toBeVisible();

  // The service tells of the packs when pieces are being counted already.
  await page.goto('/receiving-merchandise');
  const slow = sandbox.holdResponse('GET /find');
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Contar');
  await openProduct(page, ean);
  await quantity(page).fill('24');
  slow.release();
  await expect(page.getByRole('button', { name: 'Concluir' })).toBeEnabled();
  await expect(page.getByText('24 itens coletados')).toBeVisible();
  await clickButton(page, 'Concluir');
  await expect(page.getByText('Você iniciou a contagem utilizando o DUN14')).toBeVisible();
  await expect(page.getByText('2 FD')).toBeVisible();
});

test('nothing is returned if the missing products are counted in the end', async ({
  page,
  sandbox,
}) => {
  const success = page.getByText('Recontagem do item realizada com sucesso!');
  const longName = sandbox.product('longName');
  const status = (name: string) => page.getByRole('button').filter({ hasText: name.toUpperCase() });
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await count(page, sandbox.product('onOffer').ean, '6', 'Concluir');
  await clickButton(page, 'Finalizar contagem');
  await clickButton(page, 'Recontar');
  await status(longName.name).click();
  // Nothing is typed, so nothing is reported as recounted.
  await clickButton(page, 'Recontar próximo');
  await expect(page.getByText('Selecione o item que deseja recontar')).toBeVisible();
  await expect(success).toBeHidden();
  await status(longName.name).click();
  await quantity(page).fill('10');
  await clickButton(page, 'Recontar próximo');
  await expect(success).toBeVisible();
  await clickButton(page, 'Concluir');
  await page.getByRole('button', { name: 'Selecione' }).click();
  await clickButton(page, 'Embalagem violada');

  // After several recounts the list is still one step back.
  await clickButton(page, 'Tela anterior');
  await clickButton(page, 'Contar outro produto');
  await count(page, longName.ean, '12', 'Atualizar contagem');
  await expect(dialog(page)).toContainText('A quantidade total 12 UN');
  await clickButton(page, 'Confirmar');
  await clickButton(page, 'Concluir');
  await expect(finished(page)).toBeVisible();
  expect(JSON.stringify(sandbox.received(FINISH)[0]?.body)).not.toContain('refusalReasonCode');
});

test('a scanned pack is counted by the pack, even if the status list has opened the product by the piece', async ({
  page,
  sandbox,
}) => {
  const pack = sandbox.product('packOfTwelve');
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '24', 'Contar próximo');
  await page.goBack();
  await clickButton(page, 'Itens contados');
  await clickButton(page, 'Finalizar contagem');
  await clickButton(page, 'Recontar');
  await page.getByRole('button').filter({ hasText: pack.name.toUpperCase() }).click();
  await expect(page.getByPlaceholder('UN')).toBeVisible();
  await clickButton(page, 'Itens contados');
  await clickButton(page, 'Contar outro produto');
  await openProduct(page, pack.packEan);
  await expect(page.getByPlaceholder('FD')).toBeVisible();
});

test('a user who has gone back to a product finds that product after a restart, not the last scanned one', async ({
  page,
  sandbox,
}) => {
  const pack = sandbox.product('packOfTwelve');
  await begin(page);
  await count(page, pack.packEan, '2');
  await openProduct(page, sandbox.product('plain').ean);
  await expect(page.getByPlaceholder('UN')).toBeVisible();
  await page.goBack();
  await expect(page.getByPlaceholder('FD')).toBeVisible();
  await page.reload();
  await expect(page.getByText(pack.name)).toBeVisible();
  await expect(page.getByPlaceholder('FD')).toBeVisible();
});

test('an expiry date can be added to a product that was counted before', async ({
  page,
  sandbox,
}) => {
  const { ean } = sandbox.product('plain');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, ean, '36');
  await openProduct(page, ean);
  await page.getByRole('button', { name: 'dd/mm/aaaa' }).click();
  await page.getByRole('button', { name: /\b28 de/ }).click();
  await clickButton(page, 'Aplicar data');
  await clickButton(page, 'Concluir');
  await expect(dialog(page)).toContainText('A quantidade total 36 UN');
  await clickButton(page, 'Confirmar');
  await expect(page.getByText('36 UN')).toBeVisible();
  await expect.poll(() => sandbox.received('POST /update')).toHaveLength(1);
  expect(sandbox.received('POST /update')[0]?.body.data).toEqual([
    expect.objectContaining({
      countedItemQuantity: '36',
      date: expect.stringMatching(/^\d{6}28$/),
    }),
  ]);
});

test('if a colleague’s count changes the returned lines, the user has to check them before they are sent', async ({
  page,
  sandbox,
}) => {
  const longName = sandbox.product('longName').name.toUpperCase();
  const onOffer = sandbox.product('onOffer');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await count(page, onOffer.ean, '6', 'Concluir');
  await clickButton(page, 'Finalizar contagem');
  await clickButton(page, 'Recontar');

  // The colleague's count is later than this phone's count of the product, so it replaces that one.
  const theirs = aRecord(Number(onOffer.sku), '1', '2030-01-01T00:00:00.000Z');
  sandbox.mockResponse('GET /find', { transform: ({ data }) => ({ data: [...data, theirs] }) });
  const slow = sandbox.holdResponse('GET /find');
  await page.getByRole('button').filter({ hasText: longName }).click();
  await quantity(page).fill('10');
  await clickButton(page, 'Recontar próximo');
  await clickButton(page, 'Concluir');
  await page.getByRole('button', { name: 'Selecione' }).click();
  await clickButton(page, 'Embalagem violada');
  await clickButton(page, 'Concluir');
  await expect(dialog(page)).toContainText('Deseja gerar as notas de devolução');
  slow.release();
  await expect(page.getByText('2 itens')).toBeVisible();
  await clickButton(page, 'Gerar notas');
  await expect(page.getByText('A contagem mudou.')).toBeVisible();
  await expect(button(page, 'Concluir')).toBeDisabled();
  expect(sandbox.received(FINISH)).toEqual([]);
});
