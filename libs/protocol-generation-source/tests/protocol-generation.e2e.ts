import { clickButton, expect, test } from '@sandbox/test';

const INVOICE = { number: '90177', series: '1' };
const BY_KEY = 'GET /v1/protocol/getNfByKey';
const BY_NUMBER = 'GET /v1/protocol/getNfByNumber';
const found = [{ nu_notafiscal: '90177', nu_serie: '1', fl_status: 'Validada' }, { nu_serie: '2' }];

test('in a browser invoices are typed, and the fields stay filled when none is found', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/tools/protocol-generation');
  await clickButton(page, 'Escanear');
  const add = page.getByRole('button', { name: 'Adicionar' });
  await page.getByLabel('Número da nota').fill(INVOICE.number);
  await page.getByLabel('Série').fill(INVOICE.series);
  await expect(add).toBeDisabled();
  const supplier = page.getByLabel('CPF/CNPJ do fornecedor');
  await supplier.fill('11111111111');
  await add.click();
  await expect(page.getByText('CPF/CNPJ inválido')).toBeVisible();
  await expect(page.getByText('A nota fiscal não foi encontrada.')).toBeHidden();
  await supplier.fill('11.222.333/0001-81');
  sandbox.mockResponse(BY_NUMBER, { status: 504, times: 1 });
  await add.click();
  await expect(page.getByText('Erro ao consultar nota fiscal!')).toBeVisible();
  await expect(page.getByText('A nota fiscal não foi encontrada.')).toBeHidden();
  await add.click();
  await expect(page.getByText('A nota fiscal não foi encontrada.')).toBeVisible();
  await expect(supplier).toHaveValue('11.222.333/0001-81');

  sandbox.mockResponse(BY_NUMBER, { body: found });
  await page.getByLabel('Número da nota').fill('000.090.177');
  await page.getByLabel('Série').fill('001');
  const slow = sandbox.holdResponse(BY_NUMBER);
  await add.click();
  await expect(page.getByText('Buscando...')).toBeVisible();
  slow.release();
  await expect(page.getByText('Nota 90177')).toHaveCount(1);
  expect(sandbox.received(BY_NUMBER).at(-1)?.query).toEqual({
    nu_notafiscal: '000.090.177',
    nuSerie: '001',
    nuCnpjFornecedor: '11.222.333/0001-81',
  });
  await expect(page.getByText('Protocolo -')).toBeVisible();
  await page.goBack();
  await expect(supplier).toHaveValue('');
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });
  test('an invoice is found by its access key, which must be one', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    const key = '3'.repeat(44);
    sandbox.mockResponse(BY_KEY, { body: found });
    await open('/tools/protocol-generation');
    await clickButton(page, 'Escanear');
    await phone.scan(key.slice(1));
    await expect(page.getByText('A chave de acesso deve ter 44 dígitos.')).toBeVisible();
    const dialog = page.getByRole('dialog', { name: 'Não encontrado' });
    await expect(dialog).toContainText(key.slice(1));
    await clickButton(page, 'Repetir');
    await expect.poll(() => phone.calls('BarcodeScanner.startScan')).toHaveLength(2);
    await phone.scan(`A${key.slice(1)}`);
    await expect(page.getByText('A chave deve conter apenas números')).toBeVisible();
    expect(sandbox.received(BY_KEY)).toEqual([]);
    await clickButton(page, 'Repetir');
    await expect.poll(() => phone.calls('BarcodeScanner.startScan')).toHaveLength(3);
    sandbox.mockResponse(BY_KEY, { status: 504, times: 1 });
    await phone.scan(key);
    await expect(page.getByText('Erro ao consultar nota fiscal')).toBeVisible();
    await clickButton(page, 'Repetir');
    await expect.poll(() => phone.calls('BarcodeScanner.startScan')).toHaveLength(4);
    await phone.scan(key);
    await expect(page.getByText('Nota 90177')).toBeVisible();
  });
});
