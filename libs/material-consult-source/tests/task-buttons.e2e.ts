import { clickButton, expect, type Page, test } from '@sandbox/test';

const PRINTERS = 'GET /v1/ee/mobile-printers-list';
const PRINT = 'POST /v1/ee/mobile-print';

const says = (page: Page, text: string) => expect(page.getByText(text)).toBeVisible();
/** Reads a notice and puts it away: it lies over the buttons. */
async function readNotice(page: Page, text: string) {
  await says(page, text);
  await page.getByRole('alert').getByRole('button', { name: 'Dispensar' }).click();
}

/** Another module's screen with the cards below a product. */
async function openProduct(page: Page, sku: number) {
  await page.goto('/gallery?so=task-buttons');
  await clickButton(page, 'Abrir produto');
  await page.getByPlaceholder('Código SKU').fill(String(sku));
  await clickButton(page, 'Consultar');
}

test('a shelf label is printed at once', async ({ page, sandbox }) => {
  const { sku } = sandbox.product('onOffer');
  await openProduct(page, sku);
  await clickButton(page, 'Emissão de Etiqueta');

  sandbox.mockResponse(PRINTERS, { status: 500, times: 1 });
  await clickButton(page, 'Impressão móvel');
  await readNotice(page, 'Erro ao buscar impressoras. Tente novamente mais tarde.');

  await clickButton(page, 'Impressão móvel');
  const print = page.getByRole('button', { name: 'Imprimir' });
  await page.getByRole('radio', { name: 'ZEBRA-B031-02' }).click();
  await expect(print).toBeDisabled();
  const labels = page.getByRole('textbox', { name: 'Quantidade etiqueta' });
  await labels.click();
  await labels.pressSequentially('36');

  const refusals = [
    [{ status: 500 }, 'Erro ao imprimir etiqueta móvel'],
    [{ status: 504 }, 'Sem resposta da impressora. Verifique se a etiqueta saiu'],
    [{ body: { IT_RETORNO: [] } }, 'ERP retornou erro na impressão móvel'],
    [
      {
        body: { IT_RETORNO: [{ ZRETORNO: { FELD1: 'Material não encontrado para impressão!' } }] },
      },
      'Material não encontrado para impressão!',
    ],
  ] as const;
  for (const [fault, text] of refusals) {
    sandbox.mockResponse(PRINT, { ...fault, times: 1 });
    await print.click();
    await readNotice(page, text);
  }
  await print.click();
  await says(page, 'Impressão móvel enviada');
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(sandbox.received(PRINT).at(-1)?.body.params).toMatchObject({
    I_IMPRESSORA: 'ZEBRA-B031-02',
    I_MERCADORIA: String(sku).padStart(18, '0'),
    I_MODELO_ETIQUETA: '01',
    I_QTDE_ETIQUETA: '36',
    I_USUARIO: 'MARAUJO',
    I_LOJA: 'B031',
  });
});

test('a double tap prints once, even if the line breaks before the second half of it', async ({
  page,
  sandbox,
}) => {
  await openProduct(page, sandbox.product('plain').sku);
  await clickButton(page, 'Emissão de Etiqueta');
  await clickButton(page, 'Impressão móvel');
  await page.getByRole('radio', { name: 'ZEBRA-B031-02' }).click();
  await clickButton(page, 'Aumentar');
  sandbox.mockResponse(PRINT, { failure: 'interrupted response', isProcessed: true });
  await page.getByRole('button', { name: 'Imprimir' }).dblclick({ delay: 60 });
  await readNotice(page, 'Sem resposta da impressora. Verifique se a etiqueta saiu');
  expect(sandbox.received(PRINT)).toHaveLength(1);
});

test('the user may choose the label model', async ({ page, sandbox }) => {
  await openProduct(page, sandbox.product('plain').sku);
  await page.getByRole('checkbox', { name: 'Escolher o tipo de etiqueta' }).click();
  await clickButton(page, 'Emissão de Etiqueta');
  // The product's price is old by now, and can't be had. It would only matter if the app chose the model.
  await page.clock.setSystemTime(await page.evaluate(() => Date.now() + 3_600_000));
  sandbox.mockResponse('POST /v1/find/one', { status: 500 });
  await clickButton(page, 'Impressão móvel');
  await page.getByRole('radio', { name: 'ZEBRA-B031-01' }).click();
  await clickButton(page, 'Aumentar');
  await expect(page.getByRole('button', { name: 'Imprimir' })).toBeDisabled();
  await clickButton(page, 'Tipo de Etiqueta');
  await page.getByRole('radio', { name: '03-PREÇO DE|POR-75X30' }).click();
  await clickButton(page, 'Imprimir');
  await says(page, 'Impressão móvel enviada');
  expect(sandbox.received(PRINT)[0]?.body.params.I_MODELO_ETIQUETA).toBe('03');
});

test.describe('in a store without mobile printers', () => {
  test.use({ store: 'B034' });

  test('a notice says so', async ({ page, sandbox }) => {
    await openProduct(page, sandbox.product('plain').sku);
    await clickButton(page, 'Emissão de Etiqueta');
    await clickButton(page, 'Impressão móvel');
    await says(page, 'Nenhuma impressora móvel disponível para essa loja.');
    await expect(page.getByRole('dialog')).toBeHidden();
  });
});

test('cards of other modules open their pages with the product', async ({ page, sandbox }) => {
  const { sku, name } = sandbox.product('plain');
  // Some pages also get the code of the page before ("ADP").
  const cards = [
    {
      card: 'Solicitação de Alteração de Preços',
      button: 'Criar solicitação',
      path: '/tools/price-change/item',
      origin: '',
    },
    {
      card: 'Alerta Preço Concorrência',
      button: 'Criar tarefa',
      path: '/task-apc/creation/batch/item',
      origin: ', ADP',
    },
  ];
  for (const { card, button, path, origin } of cards) {
    await openProduct(page, sku);
    await clickButton(page, card);
    await clickButton(page, button);
    await expect(page.getByRole('heading', { name: path })).toBeVisible();
    await says(page, `${name}, com preço PDV${origin}`);
  }
  await openProduct(page, sku);
  await clickButton(page, 'Ajuste de Estoque Mínimo');
  await clickButton(page, 'Solicitar ajuste');
  await expect(page.getByRole('heading', { name: '/task/aem/detail' })).toBeVisible();
  await says(page, `${name}, AEM`);
});
