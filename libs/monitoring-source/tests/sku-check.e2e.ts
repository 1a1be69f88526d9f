import { expect, test } from '@sandbox/test';

const COUNTER = 'GET /br/v1/sku-vtex-janis/counter';

test('every page counts a check that misses something, and a failed refresh resets its figures', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.grant('manager', 'MONITORING');
  const body = { data: { sended: 200, received: 199 }, updated_at: '2026-03-02T01:30:00Z' };
  sandbox.mockResponse(COUNTER, { body });
  await open('/menu/monitoring');
  for (const name of ['E-commerce', 'SKU VTEX']) {
    const group = page.getByRole('button', { name });
    await expect(group).toHaveAccessibleDescription('1');
    await group.click();
  }
  await expect(page.getByText('Atualizado em: 01/03/2026 ∙ 22:30hrs')).toBeVisible();
  // 199 of 200: the text is rounded, the bar isn't.
  await expect(page.getByText('100%')).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '99.5');
  await page.getByText('Ver mais').click();
  await expect(page.getByText('Erros1')).toBeVisible();
  expect(sandbox.received(COUNTER)).toHaveLength(1);

  sandbox.mockResponse(COUNTER, { status: 500 });
  await page.mouse.move(200, 400);
  await page.mouse.down();
  await page.mouse.move(200, 700, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('Erro ao buscar dados do monitoramento de sku.')).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '100');
  await expect(page.getByText('Erros0')).toBeVisible();
});

test('without the right nothing is asked', async ({ page, open, sandbox }) => {
  await open('/menu/monitoring/ecommerce');
  await expect(page.getByText('Você não possui permissão!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'SKU VTEX' })).toBeVisible();
  expect(sandbox.received(COUNTER)).toEqual([]);
});
