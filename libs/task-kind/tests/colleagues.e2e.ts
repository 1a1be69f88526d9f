import type { Sandbox } from '@sandbox';
import { expect, type Page, test, waitForIdle } from '@sandbox/test';
import { COMPLETE, clickButton, confirm, INJECT, openOurs, ours, steps } from './shelf-alert';

const HANDLED = 'Outra pessoa já tratou esta tarefa. Nada foi enviado.';

async function answerNo(page: Page): Promise<void> {
  await clickButton(page, 'Não');
  await clickButton(page, 'Finalizar');
  await confirm(page);
}

/** Calls work, but nobody tells the phone of changes. */
const silence = (sandbox: Sandbox) => sandbox.socket.refuseConnections();

test.afterEach(({ sandbox }) => sandbox.socket.acceptConnections());

// A line that has died unnoticed is still connected, but each event is sent zero times.
for (const [line, breaks] of [
  ['with a live connection', () => {}],
  ['without a live connection', silence],
  [
    'on a live connection that has died unnoticed',
    (sandbox: Sandbox) => sandbox.setEventDelivery({ copies: 0 }),
  ],
] as const) {
  test(`${line}, an alert that a colleague has answered is left as it is`, async ({
    page,
    sandbox,
  }) => {
    breaks(sandbox);
    const task = sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
    await openOurs(page, 'Alerta Perda de Venda');
    sandbox.colleague.closeTask(task, { reason: 'EAN errado' });
    await answerNo(page);
    await expect(page.getByText(HANDLED)).toBeVisible();
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    expect(steps(sandbox)).toBe('');
    expect(sandbox.tasks({ hash: task.hash })[0]).toMatchObject({ reason: 'EAN errado' });
  });
}

test('an alert that a colleague has just answered is left as it is, though the service’s search still has it open', async ({
  page,
  sandbox,
}) => {
  const task = sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  await openOurs(page, 'Alerta Perda de Venda');
  await expect.poll(() => sandbox.socket.stores).toEqual(['B031']);
  sandbox.mockResponse('POST /v1/fetch/tasks/query', { body: { result: [task], maxLength: 1 } });
  sandbox.colleague.closeTask(task, { reason: 'EAN errado' });
  await answerNo(page);
  await expect(page.getByText(HANDLED)).toBeVisible();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  expect(steps(sandbox)).toBe('');
});

test('an alert is found and closed, though its SKU came as a number and not as a text', async ({
  page,
  sandbox,
}) => {
  const transform = ({ result, ...page }: { result: { sku: string }[] }) => ({
    ...page,
    result: result.map((task) => ({ ...task, sku: Number(task.sku) })),
  });
  sandbox.mockResponse('POST /v1/fetch/tasks/query', { transform });
  const task = sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  await openOurs(page, 'Alerta Perda de Venda');
  await answerNo(page);
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  await expect(page.getByText(HANDLED)).toBeHidden();
  expect(sandbox.tasks({ hash: task.hash })[0]).toMatchObject({ state: 'COMPLETED' });
});

test('without a live connection, a list shows the user’s own answer at once, and a colleague’s when it opens again', async ({
  page,
  sandbox,
}) => {
  silence(sandbox);
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  const other = sandbox.colleague.createTask('apv', { ...ours, product_name: 'VINHO BRANCO' });
  await openOurs(page, 'Alerta Perda de Venda');
  // An earlier load could still be on its way, and would count as the reload.
  await waitForIdle(page, sandbox);
  sandbox.colleague.closeTask(other);
  const reload = sandbox.holdResponse('POST /v1/fetch/tasks/aggregation');
  await answerNo(page);
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  await reload.arrived();
  reload.release();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
});

test('the follow-up of a closed task is raised at the next start, if the app ended before', async ({
  page,
  sandbox,
}) => {
  const { sku } = sandbox.colleague.createTask('rg', { ...ours, product: 'plain' });
  sandbox.mockResponse(INJECT, { status: 500, times: 1 });
  const lost = sandbox.holdResponse(INJECT);
  await openOurs(page, 'Reabastecimento');
  await clickButton(page, 'Problema com o produto ?');
  await page.getByRole('radio', { name: 'Estoque virtual' }).click();
  await confirm(page);
  await lost.arrived();
  expect(sandbox.received(COMPLETE)).toHaveLength(1);
  await page.goto('about:blank');
  lost.release();

  await page.goto('/');
  await expect.poll(() => sandbox.received(INJECT).length).toBe(2);
  expect(sandbox.received(INJECT)[1]?.body).toMatchObject({ type: 'ae', sku, origin: 'RG' });
  // The app takes a moment to note the answer.
  const left = () => page.evaluate(() => localStorage.getItem('CapacitorStorage.@taskFollowUps'));
  await expect.poll(left).toBe('[]');
  await page.goto('/task/rg/list/sections');
  await expect(page.getByText(/por resolver/)).toBeVisible();
  expect(sandbox.received(INJECT)).toHaveLength(2);
});
