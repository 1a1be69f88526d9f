import { expect, test } from '@sandbox/test';

const TICKETS = 'GET /svc/veq/consulta';

test('the user finds a ticket and reads how it went', async ({ page, open, sandbox }) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Consulta VEQ' }).click();
  await expect(page.getByText(/^VEQ - \d+$/).first()).toHaveText('VEQ - 48209');
  await page.getByPlaceholder('Buscar').fill('CAIO');
  await expect(page.getByText(/^VEQ - \d+$/)).toHaveText(['VEQ - 48209', 'VEQ - 48198']);
  await page.getByRole('button', { name: 'Ver mais' }).first().click();

  await expect(page.getByRole('heading', { name: 'VEQ - 48209' })).toBeVisible();
  await expect(page.getByText('Marina Araújo').first()).toBeVisible();
  await page.getByRole('button', { name: 'Histórico' }).click();
  await expect(page.getByText('Em análise com o time de acessos.')).toBeVisible();
  await expect(page.getByRole('separator')).toHaveCount(2);

  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(page.getByPlaceholder('Buscar')).toHaveValue('');
  await expect(page.getByText('VEQ - 48204')).toBeVisible();
  expect(sandbox.received(TICKETS)).toHaveLength(1);
  expect(sandbox.received(TICKETS)[0]?.query).toEqual({ usuario: 'MARAUJO' });
});

test('coming back from a ticket finds the list where it was left', async ({ page, open }) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Consulta VEQ' }).click();
  const tickets = page.getByText(/^VEQ - \d+$/);
  await tickets.first().hover();
  await page.mouse.wheel(0, 5000);
  await expect(tickets.last()).toBeInViewport();
  const oldest = await tickets.last().innerText();
  await page.getByRole('button', { name: 'Ver mais' }).last().click();
  await expect(page.getByRole('heading', { name: oldest })).toBeVisible();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(tickets.last()).toBeInViewport();
  await expect(tickets.first()).not.toBeInViewport();
});

test('tickets that could not be loaded are not shown as none, and can be asked for again', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(TICKETS, { status: 500, times: 1 });
  await open('/my-profile');
  await page.getByRole('button', { name: 'Consulta VEQ' }).click();
  await expect(page.getByText('Erro ao buscar VEQs')).toBeVisible();
  await expect(page.getByText('Tudo em ordem')).toBeHidden();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('VEQ - 48209')).toBeVisible();
});

test.describe('for a user without tickets', () => {
  test.use({ person: 'newcomer' });

  test('the page says that there are none, and asks the service only once', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/my-profile');
    await page.getByRole('button', { name: 'Consulta VEQ' }).click();
    await expect(page.getByText('Nenhum VEQ encontrado')).toBeVisible();
    await expect(page.getByText('Buscando...')).toBeHidden();
    await page.getByPlaceholder('Buscar').fill('x');
    await expect(page.getByText('O termo pesquisado não encontrou nenhum resultado')).toBeVisible();
    expect(sandbox.received(TICKETS)).toHaveLength(1);
  });
});
