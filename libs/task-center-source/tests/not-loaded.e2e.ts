import { expect, type Page, test } from '@sandbox/test';

const PENDING = 'POST /v1/fetch/tasks/query';

const failure = (page: Page) => page.getByText('Não foi possível carregar as tarefas');
const tryAgain = (page: Page) => page.getByRole('button', { name: 'Tentar novamente' });

for (const [screen, address, tasks] of [
  ['task center', '/menu/task/center/taskcenter', 'Reabastecimento'],
  ['list of alerts', '/task/rg/list/sections', 'Biscoitos'],
  ['list of orders to look into', '/task/are/list/ecommerce', 'Uber'],
  ['list of approvals', '/task/ae/approval/list/sections', 'Carnes'],
] as const) {
  test(`the ${screen} doesn’t say that all is done when its tasks failed to load`, async ({
    page,
    open,
    sandbox,
  }) => {
    const recover = sandbox.mockResponse(PENDING, { status: 500 });
    await open(address);
    await expect(failure(page)).toBeVisible();
    await expect(page.getByText(/tudo em ordem|por resolver/)).toBeHidden();
    await tryAgain(page).click();
    await expect(failure(page)).toBeVisible();
    recover();
    await tryAgain(page).click();
    await expect(page.getByRole('button', { name: tasks })).toBeVisible();
    await expect(page.getByText(/^\d+ itens por resolver$/)).toBeVisible();
  });
}

test('a start without reception says so, and the tasks come with the reception', async ({
  page,
  open,
  sandbox,
}) => {
  const recover = sandbox.mockResponse('* /svc', { failure: 'interrupted response' });
  sandbox.socket.refuseConnections();
  await open('/menu/task/center/taskcenter');
  await expect(failure(page)).toBeVisible();
  recover();
  sandbox.socket.acceptConnections();
  await expect(page.getByText(/^\d+ itens por resolver$/)).toBeVisible();
});

test.describe('a manager who approves, but has no right to tasks', () => {
  test.use({ person: 'office' });

  test('finds the approvals loaded', async ({ page, open }) => {
    await open('/task/ae/approval/list/sections');
    await expect(page.getByRole('button', { name: 'Carnes' })).toBeVisible();
  });
});
