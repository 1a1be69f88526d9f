import { expect, type Page, sleepUntil, test } from '@sandbox/test';
import { openManagement } from './open-management';
import { button, press, wine } from './screens';

const QUERY = 'POST /v1/fetch/tasks/query';
const FAILED = 'Houve um erro ao localizar os alertas de ajuste de estoque. Tente novamente.';

test.use({ now: '2026-03-20T09:30:00-03:00' });

const period = (page: Page) => page.getByRole('button', { name: 'dd/mm/aaaa - dd/mm/aaaa' });
const listed = (page: Page) => page.getByRole('listitem');

async function choosePeriod(page: Page, ...days: string[]) {
  await period(page).click();
  const dialog = page.getByRole('dialog', { name: 'Relatório' });
  for (const day of days) await dialog.getByText(day, { exact: true }).click();
  await dialog.getByRole('button', { name: 'Aplicar' }).click();
}

async function filterBy(page: Page, group: string, ...options: string[]) {
  await press(page, 'Abrir filtros');
  await page.getByRole('button', { name: group }).click();
  for (const name of options) await page.getByRole('checkbox', { name }).click();
  await press(page, 'Guardar');
  await press(page, 'Aplicar Filtros');
}

for (const person of ['manager', 'regional', 'office'] as const) {
  test.describe(`the ${person}`, () => {
    test.use({ person });

    test('can open an adjustment from the home, and change nothing in it', async ({
      page,
      sandbox,
    }) => {
      sandbox.colleague.createTask('ae', {
        ...wine,
        internal_status: 'TO_MANAGER_APPROVAL',
        current_count_sales_hall: 3,
        current_count_deposit: 4,
      });
      await openManagement(page);
      await page.getByRole('button', { name: 'Adega' }).click();
      await expect(listed(page)).toContainText('Quantidade Total 7 UN');
      await expect(listed(page)).toContainText('Gerente de loja');
      await page.getByRole('button', { name: 'Vinho Tinto' }).click();
      await expect(page.getByRole('banner').getByText('Gestão')).toBeVisible();
      await expect(page.getByText('Contagem de itens')).toBeVisible();
      await expect(page.getByRole('button', { name: /Rejeitar|Enviar|Solicitar/ })).toBeHidden();
    });
  });
}

test.describe('a checker', () => {
  test.use({ person: 'checker' });

  test('has nothing to manage', async ({ page, open }) => {
    await open();
    await expect(page.getByRole('tab', { name: 'Ferramentas' })).toBeVisible();
    await expect(page.getByRole('tab', { name: 'Gestão' })).toBeHidden();
  });
});

test('the user can list the adjustments of other days, also from within a section', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('ae', { ...wine, created_at: '2026-03-02T23:00:00-03:00' });
  await openManagement(page);
  await expect(page.getByRole('button', { name: 'Adega' })).toBeHidden();
  await choosePeriod(page, '1', '2');
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  await page.getByRole('button', { name: 'Adega' }).click();
  await expect(period(page)).toHaveText('01/03/2026 - 02/03/2026');

  await choosePeriod(page, '3', '4');
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  await press(page, 'Tela anterior');
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  await press(page, 'Limpar data');
  await expect(period(page)).toHaveText('13/03/2026 - 20/03/2026');
  await expect(page.getByRole('button', { name: 'Cervejas' })).toBeVisible();
});

test('if the app stays open for days, the listed period moves on', async ({ page }) => {
  await openManagement(page);
  await press(page, 'Tela anterior');
  await page.clock.setSystemTime('2026-03-23T09:30:00-03:00');
  await page.getByRole('button', { name: 'Ajuste de Estoque' }).click();
  await expect(period(page)).toHaveText('16/03/2026 - 23/03/2026');
});

test('a user who opens the management view on a dead line can go back, and try again', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await page.getByRole('tab', { name: 'Gestão' }).click();
  const card = page.getByRole('button', { name: 'Ajuste de Estoque' });
  await expect(card).toBeVisible();
  const mend = sandbox.mockResponse(QUERY, { failure: 'no response' });
  await card.click();
  await expect(period(page)).toBeVisible();
  await press(page, 'Tela anterior');
  await card.click();
  await expect(period(page)).toBeVisible();
  // A call without an answer fails after a minute.
  await page.clock.fastForward(61_000);
  mend();
  await press(page, 'Tentar novamente');
  await expect(page.getByRole('button', { name: 'Cervejas' })).toBeVisible();
});

test('a period with only a first day reaches up to today', async ({ page, sandbox }) => {
  sandbox.colleague.createTask('ae', { ...wine, created_at: '2026-03-05T10:00:00-03:00' });
  await openManagement(page);
  await choosePeriod(page, '4');
  await expect(page.getByRole('button', { name: 'Adega' })).toBeVisible();
  await expect(period(page)).toHaveText('04/03/2026 - 20/03/2026');
});

test('if other days can’t be loaded, the list stays with its own days, also when it is refreshed', async ({
  page,
  sandbox,
}) => {
  await openManagement(page);
  sandbox.mockResponse(QUERY, { status: 500, times: 1 });
  await choosePeriod(page, '1', '2');
  await expect(page.getByText(FAILED)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cervejas' })).toBeVisible();
  await expect(period(page)).toHaveText('13/03/2026 - 20/03/2026');
  sandbox.colleague.createTask('ae', wine);
  await sleepUntil(page, sandbox.clock, '2026-03-20T10:30:00-03:00');
  await expect(page.getByRole('button', { name: 'Adega' })).toBeVisible();
  await expect(period(page)).toHaveText('13/03/2026 - 20/03/2026');
});

test('the list can be filtered by the responsible role and by the state of a task', async ({
  page,
  sandbox,
}) => {
  const tasks = [
    ['CONFERENTE', { internal_status: 'TO_CHECKER' }],
    ['GERENTE', { internal_status: 'TO_MANAGER_APPROVAL' }],
    ['DECISÃO', { internal_status: 'AWAIT_DECISION' }],
    ['PREVENÇÃO', { internal_status: 'TO_PREVENTION' }],
    ['DESCARTADO', { internal_status: 'DISCARTED', state: 'DISCARTED' }],
  ] as const;
  for (const [product_name, fields] of tasks) {
    sandbox.colleague.createTask('ae', { ...wine, product_name, ...fields });
  }
  await openManagement(page);
  await page.getByRole('button', { name: 'Adega' }).click();
  await expect(listed(page)).toHaveCount(5);
  await expect(page.getByText('5 itens por resolver')).toBeVisible();
  await filterBy(page, 'Responsável', 'Conferente', 'Gerente de loja');
  await expect(listed(page)).toContainText(['Conferente', 'Gerente', 'Decisão']);

  await press(page, 'Abrir filtros');
  await press(page, 'Limpar');
  await filterBy(page, 'Situação', 'Excluido');
  await expect(listed(page)).toHaveText(/^Descartado/);
  await expect(page.getByText('1 item por resolver')).toBeVisible();
});

test('products are listed in the chosen order', async ({ page, sandbox }) => {
  for (const product_name of ['ESPUMANTE', 'VINHO', 'CAVA']) {
    sandbox.colleague.createTask('ae', { ...wine, product_name });
  }
  await openManagement(page);
  await page.getByRole('button', { name: 'Adega' }).click();
  await press(page, 'Abrir filtros');
  await button(page, 'Ordernar por').click();
  await page.getByRole('dialog').getByText('Alfabético Z-A').click();
  await press(page, 'Aplicar Filtros');
  await expect(listed(page)).toContainText(['Vinho', 'Espumante', 'Cava']);
});

test.describe('somebody without a store', () => {
  test.use({ person: 'newcomer' });

  test('has no adjustments to wait for', async ({ page, open }) => {
    await open('/task/ae/management/list/sections');
    await expect(page.getByText('Não há alertas pendentes')).toBeVisible();
  });
});
