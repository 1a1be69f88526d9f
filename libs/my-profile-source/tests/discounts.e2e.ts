import { expect, loseLine, type Page, test } from '@sandbox/test';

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
  expect(sandbox.received('GET /getByCpf/*')).toHaveLength(1);
});

test('the chosen banner stays when the rights are checked anew', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Meus descontos' }).click();
  await choose(page, 'Vorn');
  await expect(page.getByText('Nenhuma compra efetuada no período atual')).toBeVisible();
  const checks = sandbox.received('POST /v2/auth/permission').length;
  await loseLine(page);
  await expect
    .poll(() => sandbox.received('POST /v2/auth/permission').length)
    .toBeGreaterThan(checks);
  await expect(page.getByRole('button', { name: 'Vorn' })).toBeVisible();
  await expect(page.getByText('B031 | PDV 1')).toBeHidden();
});

test('a failure is not shown as zeros, and can be tried again', async ({ page, open, sandbox }) => {
  sandbox.on('GET /getByCpf/*', { status: 500, times: 1 });
  await open('/my-profile');
  await page.getByRole('button', { name: 'Meus descontos' }).click();
  await expect(page.getByText('Erro ao buscar descontos')).toBeVisible();
  await expect(page.getByText('R$ 0,00')).toBeHidden();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('R$ 487,00')).toBeVisible();
});
