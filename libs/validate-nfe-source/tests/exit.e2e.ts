import { expect, type Page, test } from '@sandbox/test';

/** The access key of an invoice whose goods are still in the store. */
const OPEN = '25261208812345000190550010002204101123456786';
/** The access key of an invoice whose goods have left. */
const GONE = '25261208812345000190550010002204111123456783';
const EXIT = 'POST /v1/validate-nfe/validation/validateByCode';
const RECORD = 'POST /v1/validate-nfe/create';

const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();

/** Opens an invoice by its access key. In a browser the scanner lets the user type the key at once. */
async function read(page: Page, key: string) {
  await page.goto('/menu/tools/goods-movement');
  await press(page, 'Valida NF-e');
  await page.getByPlaceholder('Digite o código da NF-e').fill(key);
  await page.keyboard.press('Enter');
}

async function fillInReceiver(page: Page) {
  const name = page.getByPlaceholder('Digite o nome do cliente');
  // No customer's name stays on the device.
  await expect(name).toHaveValue('');
  await name.fill('João');
  await page.getByPlaceholder('Digite o CPF ou CNPJ').fill('52998224725');
}

async function readWithReceiver(page: Page, key = OPEN) {
  await read(page, key);
  await fillInReceiver(page);
}

async function confirm(page: Page) {
  await press(page, 'Validar NF-e');
  await press(page, 'Confirmar');
}

test.beforeEach(({ open }) => open('/'));

test('goods leave once, and their receiver is recorded in the end', async ({ page, sandbox }) => {
  await read(page, OPEN);
  await expect(page.getByText('2526 1208 8123')).toBeVisible();
  await page.getByPlaceholder('Digite o nome do cliente').fill('João');
  await page.getByPlaceholder('Digite o CPF ou CNPJ').fill('529.982.247-26');
  await expect(page.getByText('Por favor, insira um dado válido')).toBeVisible();
  await page.getByPlaceholder('Digite o CPF ou CNPJ').fill('529.982.247-25');

  // The goods leave, though the answer gets lost. Their receiver is refused.
  sandbox.mockResponse(EXIT, { status: 504, isProcessed: true, times: 1 });
  const recover = sandbox.mockResponse(RECORD, { status: 500 });
  await confirm(page);
  await expect(page.getByText('Erro ao validar NF-e')).toBeVisible();
  recover();

  await press(page, 'Tela anterior');
  await expect(page.getByText('Movimentação de mercadorias')).toBeVisible();
  await readWithReceiver(page);
  // The refusal was clear, so the next try can't record anything twice.
  await press(page, 'Validar NF-e');
  await expect(page.getByText('A nota fiscal será enviada para o ERP')).toBeVisible();
  await press(page, 'Confirmar');
  await expect(page.getByText('Saída da nota validada com sucesso')).toBeVisible();
  await expect(page.getByText('Movimentação de mercadorias')).toBeVisible();
  expect(sandbox.received(EXIT)).toHaveLength(1);
  expect(sandbox.received(RECORD).at(-1)?.body).toMatchObject({
    receiver: 'João',
    cpf: '52998224725',
  });

  await read(page, OPEN);
  await expect(page.getByText('Essa nota fiscal já teve saída')).toBeVisible();
  await expect(page.getByPlaceholder('Digite o nome do cliente')).toBeHidden();
});

test('a receiver’s name is recorded as it was typed, even a blank one, and their document without punctuation', async ({
  page,
  sandbox,
}) => {
  await read(page, OPEN);
  await page.getByPlaceholder('Digite o nome do cliente').fill('  ');
  const document = page.getByPlaceholder('Digite o CPF ou CNPJ');
  await document.fill('11.222.333/0001-81');
  await document.fill('11.222.333/0001-819');
  await expect(document).toHaveValue('11222333000181');
  await confirm(page);
  await expect(page.getByText('Saída da nota validada com sucesso')).toBeVisible();
  expect(sandbox.received(RECORD)[0]?.body).toMatchObject({
    receiver: '  ',
    cpf: '11222333000181',
  });
});

test('an app that ends while the goods leave still asks for their receiver days later', async ({
  page,
  sandbox,
}) => {
  await readWithReceiver(page);
  const answer = sandbox.holdResponse(EXIT);
  await confirm(page);
  await answer.arrived();
  // No page is open while the days pass: a page that is closed while it renews its token would end the session.
  await page.goto('about:blank');
  answer.release();
  const threeDays = 3 * 24 * 60 * 60_000;
  await page.clock.setSystemTime(Date.now() + threeDays);
  sandbox.clock.set(new Date(Date.now() + threeDays));

  await readWithReceiver(page);
  // It could be a colleague's exit, who has recorded the receiver as well.
  await expect(page.getByText('Usuário saída')).toBeVisible();
  await expect(page.getByText('Falta registrar quem retirou a mercadoria')).toBeVisible();
  sandbox.mockResponse(RECORD, { status: 504, isProcessed: true, times: 1 });
  await confirm(page);
  await expect(page.getByText('Erro ao validar NF-e')).toBeVisible();
  await press(page, 'Validar NF-e');
  await expect(page.getByText('o recebedor já pode estar registrado')).toBeVisible();
  expect(sandbox.received(EXIT)).toHaveLength(1);
  expect(sandbox.received(RECORD)).toHaveLength(1);
});

test('a receiver who may be recorded already isn’t recorded again without a question', async ({
  page,
  context,
  sandbox,
}) => {
  await readWithReceiver(page);
  const answer = sandbox.holdResponse(RECORD);
  await confirm(page);
  await answer.arrived();
  // The process has to end: a page that is only closed would still notice the broken call, and note it.
  const process = await context.newCDPSession(page);
  const hasEnded = page.waitForEvent('crash');
  process.send('Page.crash').catch(() => undefined);
  await hasEnded;
  answer.release();

  const restarted = await context.newPage();
  await readWithReceiver(restarted);
  sandbox.mockResponse(RECORD, { status: 500, times: 1 });
  for (const outcome of ['Erro ao validar NF-e', 'Saída da nota validada com sucesso']) {
    await press(restarted, 'Validar NF-e');
    await expect(restarted.getByText('o recebedor já pode estar registrado')).toBeVisible();
    await press(restarted, 'Confirmar');
    await expect(restarted.getByText(outcome)).toBeVisible();
  }
});

test('two invoices are told apart when the ERP leaves out their access keys', async ({
  page,
  sandbox,
}) => {
  sandbox.mockResponse('POST /validation/findByCode', {
    transform: (invoice) => ({ ...invoice, I_ACESS_KEY: '', ET_CHECK_SAIDA: [] }),
  });
  sandbox.mockResponse(EXIT, { status: 200, body: {} });
  const recover = sandbox.mockResponse(RECORD, { status: 500 });
  await readWithReceiver(page);
  await confirm(page);
  await expect(page.getByText('Erro ao validar NF-e')).toBeVisible();
  recover();
  await readWithReceiver(page, GONE);
  await confirm(page);
  await expect(page.getByText('Saída da nota validada com sucesso')).toBeVisible();
  expect(sandbox.received(EXIT)).toHaveLength(2);
});

test('an exit that the ERP refuses is not reported as done', async ({ page, sandbox }) => {
  await readWithReceiver(page);
  sandbox.mockResponse(EXIT, { status: 409 });
  await confirm(page);
  await expect(page.getByText('Erro ao validar NF-e')).toBeVisible();
  await expect(page.getByPlaceholder('Digite o nome do cliente')).toHaveValue('João');
  expect(sandbox.received(RECORD)).toEqual([]);
  expect(sandbox.received('POST /validation/findByCode')).toHaveLength(1);
});

test('an invoice whose goods have left can only be read', async ({ page }) => {
  await read(page, '1');
  await expect(page.getByText('A nota fiscal não foi encontrada no ERP')).toBeVisible();
  await press(page, 'Repetir');
  await page.getByPlaceholder('Digite o código da NF-e').fill(GONE);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Diego Nascimento')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Validar NF-e' })).toBeDisabled();
});

test.describe('on an Android phone', () => {
  test.use({ platform: 'android' });

  test('goods that have left though the line broke still get their receiver', async ({
    page,
    phone,
    sandbox,
  }) => {
    await page.goto('/menu/tools/goods-movement');
    await press(page, 'Valida NF-e');
    await phone.scan(OPEN);
    await fillInReceiver(page);
    sandbox.mockResponse(EXIT, { failure: 'connection reset', isProcessed: true, times: 1 });
    await confirm(page);
    await expect(page.getByText('Saída da nota validada com sucesso')).toBeVisible();
    expect(sandbox.received(EXIT)).toHaveLength(1);
    expect(sandbox.received(RECORD)).toHaveLength(1);
  });
});
