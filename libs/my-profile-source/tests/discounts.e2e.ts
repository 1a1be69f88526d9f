import { expect, goOfflineBriefly, type Page, test } from '@sandbox/test';

const DISCOUNTS = 'GET /getByCpf/*';

async function choose(page: Page, banner: string) {
  await page.getByRole('button', { name: 'Quenby' }).click();
  await page.getByRole('radio', { name: banner, exact: true }).click();
  await page.getByRole('button', { name: 'Selecionar' }).click();
}

test('the user reads balances and purchases, a banner at a time', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Meus descontos' }).click();
  await expect(page.getByText('R$ 487,00')).toBeVisible();
  await expect(page.getByText('B031 | PDV 1')).toBeVisible();

  await choose(page, 'Farmácia');
  await expect(page.getByText('R$ 300,00')).toHaveCount(2);
  await expect(page.getByText(/^O023 \| PDV/)).toHaveCount(2);
  expect(sandbox.received(DISCOUNTS)).toHaveLength(1);
});

test('a check of the rights puts the page back on the banner of the user’s own store', async ({
  page,
  open,
}) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Meus descontos' }).click();
  await choose(page, 'Vorn');
  await expect(page.getByText('Nenhuma compra efetuada no período atual')).toBeVisible();
  // When the phone is online again, the app asks for the user's rights again.
  await goOfflineBriefly(page);
  await expect(page.getByRole('button', { name: 'Quenby' })).toBeVisible();
  await expect(page.getByText('B031 | PDV 1')).toBeVisible();
});

for (const [name, failure] of Object.entries({
  'a failure': { status: 500 },
  'an answer without any list': { body: { message: 'Em manutenção' } },
}))
  test(`${name} is not shown as zeros, and can be tried again`, async ({ page, open, sandbox }) => {
    sandbox.mockResponse(DISCOUNTS, { ...failure, times: 1 });
    await open('/my-profile');
    await page.getByRole('button', { name: 'Meus descontos' }).click();
    await expect(page.getByText('Erro ao buscar descontos')).toBeVisible();
    await expect(page.getByText('R$ 0,00')).toBeHidden();
    await page.getByRole('button', { name: 'Tentar novamente' }).click();
    await expect(page.getByText('R$ 487,00')).toBeVisible();
  });

test('only the purchases of the chosen banner are shown, even if the service lists them twice', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(DISCOUNTS, {
    transform: ({ discounts, sales }) => ({ discounts, sales: [...sales, ...sales] }),
  });
  await open('/my-profile/discount');
  await expect(page.getByText(/^B031 \| PDV/).first()).toBeVisible();
  await choose(page, 'Farmácia');
  await expect(page.getByText(/^O023 \| PDV/)).toHaveCount(4);
  await expect(page.getByText(/ \| PDV /)).toHaveCount(4);
});

for (const { missing, balance, purchases } of [
  { missing: 'sales', balance: 'R$ 487,00', purchases: 'Nenhuma compra efetuada no período atual' },
  { missing: 'discounts', balance: 'R$ 0,00', purchases: 'B031 | PDV 1' },
])
  test(`an answer without ${missing} counts them as none`, async ({ page, open, sandbox }) => {
    sandbox.mockResponse(DISCOUNTS, { transform: (lists) => ({ ...lists, [missing]: undefined }) });
    await open('/my-profile/discount');
    await expect(page.getByText(balance).first()).toBeVisible();
    await expect(page.getByText(purchases)).toBeVisible();
  });
