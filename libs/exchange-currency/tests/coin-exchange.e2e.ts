import { expect, type Page, test } from '@sandbox/test';

const TYPES = 'GET /svc/voucher/voucher/types';
const ISSUE = 'POST /svc/voucher/voucher';
const LIST = 'GET /svc/voucher/voucher';
const CPF = '52998224725';

const press = (page: Page, name: string) => page.getByRole('button', { name }).tap();

test('types that come late are still chosen, and a lost answer issues no second voucher', async ({
  page,
  sandbox,
  open,
}) => {
  const types = sandbox.hold(TYPES);
  await open('/exchange-currency');
  await page.getByPlaceholder('Digite o CPF do cliente').fill(CPF);
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  types.release();
  await page.getByRole('radio', { name: 'Cupom na próxima compra' }).tap();
  await press(page, 'Continuar');
  await page.getByPlaceholder('Digite').last().fill('100');
  await press(page, 'Salvar');
  await expect(page.getByText('Total cupom: R$ 102,00')).toBeVisible();
  sandbox.on(ISSUE, { status: 504, afterWork: true });
  await press(page, 'Confirmar');
  await expect(page.getByText('O cupom foi criado com sucesso')).toBeVisible();
  await expect(page.getByPlaceholder('Digite o CPF do cliente')).toHaveValue('');
  const [issued, second] = sandbox.received(ISSUE);
  expect(second).toBeUndefined();
  expect(issued?.body).toMatchObject({ cpf: CPF, store: 'B031', totalVoucherValue: '102.00' });

  // Issued a moment ago: today belongs to the period.
  await open('/exchange-currency/management');
  await expect(page.getByText('R$ 102,00')).toBeVisible();
});

test('a slow search fills no newer one, and a failed list keeps what was stored', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/exchange-currency/approve');
  await expect(page.getByText('Cupom 30').first()).toBeVisible();
  const slow = sandbox.hold(LIST, ({ query }) => query.search === '3');
  await page.getByPlaceholder('Buscar').fill('3');
  await page.getByPlaceholder('Buscar').fill('30495');
  await expect(page.getByText('1 resultado encontrado')).toBeVisible();
  slow.release();
  await expect(page.getByText('1 resultado encontrado')).toBeVisible();
  sandbox.on(LIST, { status: 500 });
  await open('/exchange-currency/approve');
  await expect(page.getByText('Cupom 30495')).toBeVisible();
  await open('/exchange-currency/management');
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
});
