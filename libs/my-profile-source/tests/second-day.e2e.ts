import { expect, type Page, sleepUntil, test, waitForIdle } from '@sandbox/test';

test.use({ now: '2026-03-02T19:00:00-03:00' });

const tasksLeft = async (page: Page) =>
  Number.parseInt((await page.getByText(/^\d+ itens por resolver$/).textContent()) ?? '', 10);

/** After a night, the service says of every request ticket that it was given back to its author. */
const GIVEN_BACK = {
  transform: (tickets: { ConsultaVEQ: object }[]) =>
    tickets.map(({ ConsultaVEQ }) => ({
      ConsultaVEQ: { ...ConsultaVEQ, status: 'Devolvido ao autor' },
    })),
};

test('a phone that was left on over night is told of new tasks in the morning', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/menu/task/center/taskcenter');
  await expect.poll(() => sandbox.socket.stores).toEqual(['B031']);
  const before = await tasksLeft(page);
  sandbox.socket.disconnectAll();
  await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
  await expect.poll(() => sandbox.socket.stores).toEqual(['B031']);
  sandbox.colleague.createTask('apv', { product: 'plain' });
  await expect.poll(() => tasksLeft(page)).toBe(before + 1);
  expect(sandbox.received('GET /v2/auth/refresh')).toHaveLength(1);
});

test('the session goes on if the token can’t be refreshed at first in the morning', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/menu/task/center/taskcenter');
  await expect.poll(() => sandbox.socket.stores).toEqual(['B031']);
  const mend = sandbox.mockResponse('GET /v2/auth/refresh', { status: 503 });
  sandbox.socket.disconnectAll();
  await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
  await expect.poll(() => sandbox.received('GET /v2/auth/refresh').length).toBeGreaterThan(1);
  await expect(page.getByRole('dialog')).toBeHidden();
  // A refusal that is still on its way would also end the next try.
  await waitForIdle(page, sandbox);
  mend();
  // The app tries again every minute.
  await page.clock.runFor(61_000);
  await expect.poll(() => sandbox.socket.stores).toEqual(['B031']);
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a request ticket that was left open over night shows its new status in the morning, and so does the list', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Consulta VEQ' }).click();
  await page.getByRole('button', { name: 'Ver mais' }).first().click();
  await expect(page.getByRole('heading', { name: 'VEQ - 48209' })).toBeVisible();
  sandbox.mockResponse('GET /svc/veq/consulta', GIVEN_BACK);
  await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
  await expect(page.getByText('Devolvido ao autor')).toBeVisible();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(page.getByText('Devolvido ao autor').first()).toBeVisible();
});

test.describe('past midnight', () => {
  test.use({ now: '2026-03-02T23:58:00-03:00' });

  test('a page that is in use at midnight is refreshed for the new day', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/my-profile');
    await page.getByRole('button', { name: 'Consulta VEQ' }).click();
    await expect(page.getByRole('button', { name: 'Ver mais' }).first()).toBeVisible();
    sandbox.mockResponse('GET /svc/veq/consulta', GIVEN_BACK);
    await page.clock.pauseAt('2026-03-02T23:59:59-03:00');
    // Second by second: in a longer run the services would seem to answer too late.
    const isSeen = async () => {
      await page.clock.runFor(1_000);
      return page.getByText('Devolvido ao autor').first().isVisible();
    };
    await expect.poll(isSeen, { intervals: [200] }).toBe(true);
  });
});
