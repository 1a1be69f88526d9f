import { expect, test } from '@sandbox/test';
import { button, openServices } from './steps';

const SERVICES = 'POST /daily/store';

test.use({ now: '2026-03-10T19:20:00Z' });

test('another period loads as soon as it is chosen, even if the dialog is dismissed', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/online-services/participation/stores/storeId=31');
  const card = button(page, 'Furto E Roubo');
  const ofDay = await card.innerText();
  await button(page, 'Visualizar por').click();
  await expect(page.getByText('Hoje, ter - 10 de março de 2026')).toBeVisible();
  await page.getByRole('radio', { name: 'Informações acumulada do mês' }).click();
  await expect(page.getByText('Março - 2026')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Dispensar' }).click();
  await expect(card).not.toHaveText(ofDay, { useInnerText: true });
  const from = sandbox.received(SERVICES).map(({ body }) => body.filter.sales_date.$gte);
  expect(from).toEqual([20260310, 20260301]);
});

test("while the month's figures load, none are shown; after a minute the user can try again", async ({
  page,
  open,
  sandbox,
}) => {
  await openServices(page, open);
  const ring = button(page, 'Participação por tipo de serviço');
  await expect(ring).toContainText('R$');
  const ofDay = await ring.innerText();
  const mend = sandbox.mockResponse(SERVICES, { failure: 'no response' });
  await button(page, 'Visualizar por').click();
  await page.getByRole('radio', { name: 'Informações acumulada do mês' }).click();
  await button(page, 'Aplicar').click();
  await expect(page.getByText('R$')).toHaveCount(0);
  await page.clock.runFor(61_000);
  mend();
  await button(page, 'Tentar novamente').click();
  await expect(ring).toContainText('R$');
  await expect(ring).not.toHaveText(ofDay, { useInnerText: true });
});

test('two services of the same name have a slice each, and amounts that came as texts count', async ({
  page,
  open,
  sandbox,
}) => {
  const row = (service_id: string, gross: unknown) => ({
    service_id,
    service_name: 'GARANTIA',
    gross,
    qtdy: '1',
    total_gross: '2000.00',
    info: { _lastUpdate: '2026-03-10T18:00:00Z' },
  });
  sandbox.mockResponse(SERVICES, { status: 200, body: [row('GE', '300.50'), row('GX', 100)] });
  await openServices(page, open);
  const ring = button(page, 'Participação por tipo de serviço');
  await expect(ring).toContainText(
    /Garantia\s*R\$\s300,50\s*75.03%\s*Garantia\s*R\$\s100,00\s*24.97%/,
  );
  await expect(page.getByText('20.0%')).toBeVisible();
  await button(page, 'Atualizar').click();
  await expect(ring).toContainText('24.97%');
  // Still two slices, and "100%" in the middle.
  expect((await ring.innerText()).match(/%/g)).toHaveLength(3);
});

test('after a failure the page says so, and the user can try again', async ({
  page,
  open,
  sandbox,
}) => {
  const mend = sandbox.mockResponse(SERVICES, { status: 500 });
  await openServices(page, open);
  await expect(button(page, 'Tentar novamente')).toBeVisible();
  await expect(page.getByText('Não há nada')).toBeHidden();
  mend();
  const second = sandbox.holdResponse(SERVICES);
  await button(page, 'Tentar novamente').click();
  await second.arrived();
  await expect(button(page, 'Tentar novamente')).toBeHidden();
  await expect(page.getByText('Não há nada')).toBeHidden();
  second.release();
  await expect(page.getByText('Total serviços')).toBeVisible();
});

test('the ring shows reais, whatever measure was chosen in the online sales', async ({
  page,
  open,
}) => {
  await page.addInitScript(() => {
    // In the online sales, the user has chosen to see the number of clients (7).
    const stores = { seeBy: 7, orderBy: 3, storeBy: 1 };
    const filters = [{ by: 'MARAUJO', all: { ufs: ['PB'] }, stores }];
    const key = 'CapacitorStorage.@onlineSalesStorage/setupFilters';
    localStorage.setItem(key, JSON.stringify(filters));
  });
  await openServices(page, open);
  const ring = button(page, 'Participação por tipo de serviço');
  await expect(ring).toContainText('R$');
  await expect(ring).not.toContainText(/Clientes|Valor/);
});

test.describe('in a store that sells no services', () => {
  test.use({ store: 'B070' });
  test('the page says so, and offers another period', async ({ page, open }) => {
    await openServices(page, open);
    await expect(page.getByText('Não há nada')).toBeVisible();
    await expect(button(page, 'Visualizar por')).toBeVisible();
  });
});
