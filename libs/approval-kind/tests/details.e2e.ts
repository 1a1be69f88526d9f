import { expect, test } from '@sandbox/test';
import { cardWith, openKind } from '../testing/open-kind';

const FILES = 'POST /accountability/list/files';
const FILE = 'GET /accountability/get/file/*';

/** The number of an expense report with attachments, not all of which can be opened. */
const REPORT = '∙ 5693';

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('attachments open in the viewer, or a notice says why they can’t', async ({
    page,
    phone,
    sandbox,
  }) => {
    await openKind(page, 'Prestação de Contas');
    await cardWith(page, REPORT).getByRole('button', { name: 'Ver detalhes' }).click();
    const opened = () => phone.calls('FileOpener.open');
    await page.getByRole('button', { name: 'Nota fiscal.pdf' }).click();
    await expect.poll(opened).toHaveLength(1);
    expect(opened()[0]).toMatchObject({ contentType: 'application/pdf' });
    expect(sandbox.received(FILE)[0]?.path).toContain('/get/file/FOL34/00000');

    await page.getByRole('button', { name: 'Planta da loja.dwg' }).click();
    await expect(page.getByText('Formato de arquivo inválido')).toBeVisible();
    expect(sandbox.received(FILE)).toHaveLength(1);
    await page.getByRole('button', { name: 'Digitalização.pdf' }).click();
    await expect(page.getByText('Arquivo corrompido!')).toBeVisible();
    sandbox.mockResponse(FILE, { status: 500 });
    await page.getByRole('button', { name: 'Recibo do táxi.png' }).click();
    await expect(page.getByText('Ocorreu um erro ao abrir o arquivo')).toBeVisible();
    expect(opened()).toHaveLength(1);
    expect(phone.analyticsEvents.filter((name) => name.endsWith('_OPEN_FILE'))).toHaveLength(4);
    // An attachment without a name is called "Arquivo".
    await expect(page.getByRole('button', { name: 'Arquivo', exact: true })).toBeVisible();
  });

  test('a large attachment arrives whole', async ({ page, phone, sandbox }) => {
    // So large that the app writes the file in several pieces.
    const data = Array.from({ length: 1_700_000 }, (_, place) => place % 251);
    sandbox.mockResponse(FILE, { body: { data } });
    await openKind(page, 'Prestação de Contas');
    await cardWith(page, REPORT).getByRole('button', { name: 'Ver detalhes' }).click();
    await page.getByRole('button', { name: 'Nota fiscal.pdf' }).click();
    await expect.poll(() => phone.calls('FileOpener.open')).toHaveLength(1);
    const pieces = [
      ...phone.calls('Filesystem.writeFile'),
      ...phone.calls('Filesystem.appendFile'),
    ];
    const written = Buffer.concat(pieces.map((piece) => Buffer.from(piece.data, 'base64')));
    expect(written.equals(Buffer.from(data))).toBe(true);

    // Until the viewer opens, no second tap gets through.
    phone.mockPlugin('Filesystem.writeFile', () => new Promise(() => {}));
    await page.getByRole('button', { name: 'Nota fiscal.pdf' }).click();
    await expect.poll(() => phone.calls('Filesystem.writeFile')).toHaveLength(2);
    await expect(page.getByText('Carregando...')).toBeVisible();
  });

  test('two attachments with the same name are two files, which the next start of the app deletes', async ({
    page,
    phone,
    sandbox,
  }) => {
    const fileName = 'NF 12.345 #2 (50%)';
    const file = (fileId: string) => ({ fileId, fileName, fileMime: 'pdf' });
    sandbox.mockResponse(FILES, { body: [file('FOL34/00000'), file('FOL34/00001')] });
    const cards = page.getByRole('button', { name: fileName });
    const opened = () => phone.calls('FileOpener.open').map(({ filePath }) => filePath);
    const isThere = () => opened().map((address) => phone.files.has(address));
    const visit = async () => {
      await openKind(page, 'Prestação de Contas');
      await cardWith(page, REPORT).getByRole('button', { name: 'Ver detalhes' }).click();
    };
    await visit();
    for (const at of [0, 1]) {
      await cards.nth(at).click();
      await expect.poll(isThere).toEqual(Array(at + 1).fill(true));
    }
    expect(new Set(opened()).size).toBe(2);
    for (const address of opened())
      expect(address).toMatch(/\/NF%2012\.345%20%232%20\(50%25\)\.pdf$/);

    await visit();
    await cards.first().click();
    await expect.poll(isThere).toEqual([false, false, true]);
  });
});

test.describe('on an iPhone', () => {
  test.use({ platform: 'ios' });

  test('if two files are tapped one after the other, both open, and the wait ends', async ({
    page,
    phone,
  }) => {
    await page.clock.install();
    await openKind(page, 'Prestação de Contas');
    await cardWith(page, REPORT).getByRole('button', { name: 'Ver detalhes' }).click();
    for (const name of ['Nota fiscal.pdf', 'Recibo do táxi.png']) {
      await page.getByRole('button', { name }).click();
    }
    await expect.poll(() => phone.calls('FileOpener.open')).toHaveLength(2);
    // An iPhone only answers once the viewer is closed. The wait ends before that.
    await page.clock.runFor(3000);
    await expect(page.getByText('Carregando...')).toHaveCount(0);
  });
});

for (const { title, kind, numberOf, unit, total } of [
  {
    title: 'Pedido Fico',
    kind: 'purchaseOrder',
    numberOf: 'orderId',
    unit: 'priceUnit',
    total: 'priceTotal',
  },
  {
    title: 'Pedido Retail',
    kind: 'retail',
    numberOf: 'order_id',
    unit: 'price_unit',
    total: 'price_total',
  },
] as const) {
  test(`${title}: a product shows the price of one piece and the total`, async ({
    page,
    sandbox,
  }) => {
    const order = sandbox.approvals('manager', kind)[0] ?? {};
    const [line] = order.items ?? order.products;
    const money = (value: number) => value.toLocaleString('pt-BR', { minimumFractionDigits: 2 });
    await openKind(page, title);
    const card = cardWith(page, `∙ ${Number(order[numberOf])}`);
    await card.getByRole('button', { name: 'Ver detalhes' }).click();
    const first = page.getByRole('listitem').first();
    await expect(first).toContainText(`R$ ${money(line[total])}`);
    const row = first.getByText('Valor unitário').locator('..');
    await expect(row).toContainText(`R$ ${money(line[unit])}`);
  });
}

test('the attachments are asked for by the numbers of the open document', async ({
  page,
  sandbox,
}) => {
  const report = sandbox.approvals('manager', 'accountability').at(-1);
  const invoice = sandbox.approvals('manager', 'fb60').at(-1);
  const requisition = sandbox.approvals('manager', 'purchaseRequisition')[1];
  const open = async (title: string, number: unknown) => {
    await openKind(page, title);
    const card = cardWith(page, `∙ ${Number(number)}`);
    await card.getByRole('button', { name: 'Ver detalhes' }).click();
    await expect(page.getByRole('heading', { name: `∙ ${Number(number)}` })).toBeVisible();
  };
  const asked = (call: Parameters<typeof sandbox.received>[0]) =>
    expect.poll(() => sandbox.received(call).map(({ body, path }) => body ?? path));

  await open('Prestação de Contas', report?.reinr);
  await asked(FILES).toEqual([{ pernr: report?.pernr, reinr: report?.reinr }]);
  await open('Contas a Pagar (FB60)', invoice?.orderId);
  const { companyDescription, documentId, exerciseYear } = invoice ?? {};
  const key = { companyDescription, documentId, exerciseYear };
  await asked('POST /fb60/list/files').toEqual([key]);
  await open('Requisição de Compra', requisition?.orderId);
  const call = 'GET /purchaseRequisition/list/files/*';
  await asked(call).toEqual([expect.stringMatching(`/${requisition?.orderId}$`)]);
});

test('a page whose attachments or notes could not be loaded says so, and can load them again', async ({
  page,
  sandbox,
}) => {
  sandbox.mockResponse(FILES, { status: 500, times: 1 });
  await openKind(page, 'Prestação de Contas');
  await cardWith(page, REPORT).getByRole('button', { name: 'Ver detalhes' }).click();
  await expect(page.getByText('Não foi possível carregar os anexos')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Nota fiscal.pdf')).toBeVisible();

  sandbox.mockResponse('GET /purchaseOrder/list/approvals/detail/*', { status: 500, times: 1 });
  await openKind(page, 'Pedido Fico');
  await cardWith(page, '4500081301').getByRole('button', { name: 'Ver detalhes' }).click();
  await expect(page.getByText('Não foi possível carregar os textos do pedido')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Pedido de reposição do trimestre')).toBeVisible();
});

test('a decision on the detail page leads back to the list, and a refused one stays on the page', async ({
  page,
  sandbox,
}) => {
  const count = sandbox.approvals('manager', 'purchaseMaintenance').length;
  await openKind(page, 'RC de Manutenção');
  // The service refuses any decision on this requisition.
  await cardWith(page, '71004114').getByRole('button', { name: 'Ver detalhes' }).click();
  await page.getByRole('button', { name: 'Rejeitar' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Rejeitar' }).click();
  const refusal = 'O usuário não possui a função necessária para executar esta ação.';
  await expect(page.getByText(refusal)).toBeVisible();
  await page.getByRole('button', { name: 'Aceitar' }).click();
  await expect(page.getByRole('heading', { name: 'Requisição ∙ 71004114' })).toBeVisible();
  await page.getByRole('button', { name: 'Tela anterior' }).click();

  await cardWith(page, '71004107').getByRole('button', { name: 'Ver detalhes' }).click();
  await expect(page.getByText('Revisão do gerador').first()).toBeVisible();
  const approve = page.getByRole('button', { name: 'Aprovar' });
  await approve.click();
  await page.evaluate(stepsTakeTime);
  await page.getByRole('dialog').getByRole('button', { name: 'Aprovar' }).click();
  await expect(page.getByText(/aprovada com sucesso$/)).toBeVisible();
  // This tap comes while the page is on its way out: it must not ask about the decided document again.
  await approve.click();
  await expect(page.getByRole('heading', { name: 'RC de Manutenção' })).toBeVisible();
  await expect(page.getByText(`${count - 1} itens por resolver`)).toBeVisible();
  await expect(cardWith(page, '71004107')).toBeHidden();
  await expect(page.getByRole('dialog')).toBeHidden();
});

/** As on a busy phone: a page that is left can still be tapped. */
function stepsTakeTime() {
  const go = history.go.bind(history);
  history.go = (steps) => void setTimeout(go, 1500, steps);
}

test('"Início" leads home from a detail, and the next visit loads the list again', async ({
  page,
  sandbox,
}) => {
  await openKind(page, 'Contas a Pagar (FB60)');
  await page.getByRole('button', { name: 'Ver detalhes' }).first().click();
  await page.getByRole('button', { name: 'Início' }).click();
  sandbox.mockResponse('GET /fb60/list/approvals/*', {
    transform: (found: object[]) => found.slice(0, 2),
  });
  await page.getByRole('button', { name: 'Central de Aprovações' }).click();
  await expect(page.getByRole('button', { name: 'Contas a Pagar (FB60)' })).toContainText('2');
  await page.getByRole('button', { name: 'Contas a Pagar (FB60)' }).click();
  await expect(page.getByText('2 itens por resolver')).toBeVisible();
});
