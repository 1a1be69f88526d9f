import { expect, goOfflineBriefly, type Page, test } from '@sandbox/test';

const PENDING = 'POST /v1/fetch/tasks/query';
const DAY = 'POST /v1/fetch/tasks/aggregation';

async function openCenter(page: Page) {
  await page.getByRole('button', { name: 'Central de Tarefas' }).click();
  await expect(page.getByRole('heading', { name: 'Central de Tarefas' })).toBeVisible();
}

/** What the center says is left, once it knows. */
async function leftToDo(page: Page): Promise<number> {
  const line = page.getByText(/^[1-9]\d* itens por resolver$/);
  return Number.parseInt((await line.textContent()) ?? '', 10);
}

const expectLeft = (page: Page, count: number) =>
  expect(page.getByText(`${count} itens por resolver`)).toBeVisible();

test.describe('after an hour offline', () => {
  test.use({ platform: 'android', now: '2026-03-02T09:30:00-03:00' });

  test('the center counts what was done meanwhile', async ({
    page,
    context,
    open,
    phone,
    sandbox,
  }) => {
    await open();
    await openCenter(page);
    const before = await leftToDo(page);

    const offline = { connected: false, connectionType: 'none' };
    phone.mockPlugin('Network.getStatus', offline);
    await context.setOffline(true);
    sandbox.socket.refuseConnections();
    await phone.emit('networkStatusChange', offline);
    const [first, second, third] = sandbox.tasks({ store: 'B031', type: 'rg', state: 'PENDING' });
    for (const task of [first, second, third]) if (task) sandbox.colleague.closeTask(task);
    sandbox.colleague.createTask('apv', { product: 'plain' });
    sandbox.clock.set('2026-03-02T10:30:00-03:00');
    await page.clock.fastForward('01:00:00');
    await expectLeft(page, before);

    const online = { connected: true, connectionType: 'wifi' };
    phone.mockPlugin('Network.getStatus', online);
    await context.setOffline(false);
    sandbox.socket.acceptConnections();
    await phone.emit('networkStatusChange', online);
    // Colleagues have closed three tasks, and there is one new.
    await expectLeft(page, before - 2);
  });
});

test('a connection that only the service lost comes back with the right counts', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await openCenter(page);
  const before = await leftToDo(page);
  await expect.poll(() => sandbox.socket.stores).toEqual(['B031']);
  sandbox.socket.refuseConnections();
  sandbox.colleague.createTask('apv', { product: 'plain' });
  sandbox.socket.acceptConnections();
  await expectLeft(page, before + 1);
});

test('a late answer about the store that the user left is not shown in the next one', async ({
  page,
  open,
  sandbox,
}) => {
  const ofFirst = sandbox.holdResponse(PENDING, ({ body }) => body.query.store === 'B031');
  await open('/my-profile');
  await ofFirst.arrived();
  await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
  await page.getByRole('button', { name: 'Quenby' }).click();
  await page.getByRole('button', { name: 'B034' }).click();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
  await expect.poll(() => sandbox.socket.stores).toEqual(['B034']);
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await openCenter(page);
  const count = await leftToDo(page);

  const answered = page.waitForResponse(
    (it) => it.request().postDataJSON()?.query?.store === 'B031',
  );
  ofFirst.release();
  await (await answered).finished();
  sandbox.colleague.createTask('apv', { store: 'B034', product: 'plain' });
  await expectLeft(page, count + 1);
});

test('the tasks in the center follow the user’s rights, and so does the live connection', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.revoke('manager', 'ASV_TASK');
  await open();
  await openCenter(page);
  const before = await leftToDo(page);
  await expect.poll(() => sandbox.socket.stores).toEqual(['B031']);

  sandbox.grant('manager', 'ASV_TASK');
  // Once the phone is online again, the app asks for the user's rights anew.
  await goOfflineBriefly(page);
  await expect.poll(() => leftToDo(page)).toBeGreaterThan(before);
  expect(sandbox.socket.stores).toEqual(['B031']);

  sandbox.revoke('manager', 'TASK_MANAGEMENT');
  await goOfflineBriefly(page);
  await expect.poll(() => sandbox.socket.stores).toEqual([]);
});

test('the last figures stay if the service fails', async ({ page, open, sandbox }) => {
  await open();
  await openCenter(page);
  const before = await leftToDo(page);
  sandbox.mockResponse(DAY, { status: 500 });
  const asked = sandbox.received(DAY).length;
  sandbox.socket.disconnectAll();
  await expect.poll(() => sandbox.received(DAY).length).toBe(asked + 1);
  await expectLeft(page, before);
});
