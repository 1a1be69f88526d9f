import {
  countApprovals,
  expect,
  goOfflineBriefly,
  type Page,
  test,
  waitForIdle,
} from '@sandbox/test';

const COUNT = 'POST /v1/fetch/tasks/aggregation';

const center = (page: Page, name: string) => page.getByRole('button', { name });

/** The number on a center's card: how much waits there. */
const countOf = (page: Page, name: string) => center(page, name).getByText(/^\d+$/);

/** How many tasks the day's card says are left. */
async function pendingOf(page: Page): Promise<number> {
  const text = await page.getByText(/^\d+ tarefas pendentes$/).textContent();
  return Number.parseInt(text ?? '', 10);
}

test.describe('for a user who approves, but does no tasks', () => {
  test.use({ person: 'director' });

  test('the home counts the approvals before their center is opened', async ({
    page,
    open,
    sandbox,
  }) => {
    const orders = sandbox.holdResponse('POST /approvals/*/list');
    const documents = sandbox.holdResponse('GET /list/approvals/*');
    await open();
    await Promise.all([orders.arrived(), documents.arrived()]);
    await expect(page.getByText('Ainda não carregadas')).toBeVisible();
    orders.release();
    documents.release();
    await expect(page.getByText(/^\d+ tarefas pendentes$/)).toBeVisible();
    await expect(center(page, 'Central de Aprovações')).toHaveText(/Aprovações\d+/);
  });
});

test.describe('for a user who only answers checklists', () => {
  test.use({ person: 'checker' });

  test('the home doesn’t say that nothing is left before the checklists are loaded', async ({
    page,
    open,
    sandbox,
  }) => {
    sandbox.revoke('checker', 'TASK_MANAGEMENT');
    const checklists = sandbox.holdResponse('GET /v1/daily');
    await open();
    await checklists.arrived();
    await expect(page.getByText('Ainda não carregadas')).toBeVisible();
    checklists.release();
    await expect(page.getByText(/^\d+ tarefas pendentes$/)).toBeVisible();
  });
});

test('tasks that colleagues raise and close are counted at once', async ({
  page,
  open,
  sandbox,
}) => {
  // Approvals that come a moment later would change the number.
  sandbox.revoke('manager', 'APPROVAL_MANAGEMENT');
  await open();
  const pending = await pendingOf(page);
  const task = sandbox.colleague.createTask('apv', { product: 'plain' });
  await expect(page.getByText(`${pending + 1} tarefas pendentes`)).toBeVisible();
  sandbox.colleague.closeTask(task);
  await expect(page.getByText(`${pending} tarefas pendentes`)).toBeVisible();
});

/** The sum of the numbers on a center's cards. */
async function sumOfCards(page: Page): Promise<number> {
  const cards = await page.getByRole('main').getByRole('button').allTextContents();
  return cards.reduce((all, text) => all + Number(/\d*$/.exec(text)?.[0]), 0);
}

test('the numbers on the home are the sums of the cards in each center', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  await center(page, 'Central de Aprovações').click();
  await expect(page.getByRole('button', { name: 'RC de Manutenção' })).toBeVisible();
  await waitForIdle(page, sandbox);
  let found = await sumOfCards(page);
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  for (const name of ['Central de Tarefas', 'Central de Auditorias']) {
    await center(page, name).click();
    await expect(page.getByRole('heading', { name })).toBeVisible();
    const left = (await page.getByText(/por resolver$/).textContent()) ?? '';
    const sum = await sumOfCards(page);
    expect(sum, name).toBe(Number.parseInt(left, 10));
    found += sum;
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect(center(page, name).getByText(`${sum}`, { exact: true })).toBeVisible();
  }
  expect(await pendingOf(page)).toBe(found);
});

test('after a change of store, the approvals of the former store don’t count as done', async ({
  page,
  open,
  sandbox,
}) => {
  const here = countApprovals(sandbox, 'B031');
  const there = countApprovals(sandbox, 'B034');
  expect(there).toBeLessThan(here);
  await open();
  const approvals = center(page, 'Central de Aprovações');
  const count = countOf(page, 'Central de Aprovações');
  await expect(count).toHaveText(`${here}`);
  await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
  await page.getByRole('button', { name: 'Quenby' }).click();
  await page.getByRole('button', { name: 'B034' }).click();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
  await expect(count).toHaveText(`${there}`);
  await expect(approvals.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '0');
});

test('approvals that were decided since the morning count as done', async ({
  page,
  open,
  sandbox,
}) => {
  const all = countApprovals(sandbox);
  await open();
  const approvals = center(page, 'Central de Aprovações');
  const count = countOf(page, 'Central de Aprovações');
  const done = approvals.getByRole('progressbar');
  await expect(count).toHaveText(`${all}`);
  await expect(done).toHaveAttribute('aria-valuenow', '0');
  // Meanwhile somebody has decided on one document.
  sandbox.mockResponse('GET /list/approvals/*', { transform: (documents) => documents.slice(1) });
  await approvals.click();
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(count).not.toHaveText(`${all}`);
  await expect(done).not.toHaveAttribute('aria-valuenow', '0');
});

test.describe('without a store', () => {
  test.use({ person: 'director', settings: { STORE: null } });

  test('approvals that wait are not shown as done', async ({ page, open, sandbox }) => {
    sandbox.person('director').defaultStore = undefined;
    await open();
    const approvals = center(page, 'Central de Aprovações');
    await expect(approvals).toHaveText(/Aprovações\d+/);
    await expect(approvals.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '0');
  });
});

test('approvals and tasks disappear when the user loses the rights to them', async ({
  page,
  open,
  sandbox,
}) => {
  const approvals = countApprovals(sandbox);
  await open();
  await expect(countOf(page, 'Central de Aprovações')).toHaveText(`${approvals}`);
  const pending = await pendingOf(page);
  sandbox.revoke('manager', 'APPROVAL_MANAGEMENT');
  // Once the phone is online again, the app asks for the user's rights again.
  await goOfflineBriefly(page);
  await expect(center(page, 'Central de Aprovações')).toBeHidden();
  await expect(page.getByText(`${pending - approvals} tarefas pendentes`)).toBeVisible();

  await center(page, 'Central de Tarefas').click();
  const card = page.getByRole('button', { name: 'Reabastecimento' });
  await expect(card).toBeVisible();
  sandbox.revoke('manager', 'TASK_MANAGEMENT');
  await goOfflineBriefly(page);
  await expect(card).toBeHidden();
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
});

test('known approvals are shown at once, however long the tasks take', async ({
  page,
  open,
  sandbox,
}) => {
  const tasks = sandbox.holdResponse('POST /v1/fetch/tasks/*');
  await open();
  await tasks.arrived();
  await expect(center(page, 'Central de Aprovações')).toHaveText(/Aprovações\d+/);
  await expect(center(page, 'Central de Tarefas')).toBeHidden();
  tasks.release();
  await expect(center(page, 'Central de Tarefas')).toHaveText(/Tarefas\d+/);
});

test.describe('in large letters', () => {
  test.use({ person: 'checker' });

  test('no card moves when the tasks above it come', async ({ page, open, sandbox }) => {
    const tasks = sandbox.holdResponse('POST /v1/fetch/tasks/*');
    await open();
    await page.addStyleTag({ content: '[class*=card__title] { font-size: 21px !important }' });
    const checklists = center(page, 'Central de Checklist');
    await expect(checklists).toBeVisible();
    const before = await checklists.boundingBox();
    tasks.release();
    await expect(center(page, 'Central de Tarefas')).toBeVisible();
    expect(await checklists.boundingBox()).toEqual(before);
  });
});

test('the home doesn’t say that all is done before it knows the user’s rights', async ({
  page,
  open,
  sandbox,
}) => {
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  await open();
  await expect(page.getByText('Olá, Marina')).toBeVisible();
  await rights.arrived();
  await expect(page.getByText('Progresso em suas tarefas')).toBeHidden();
  await expect(center(page, 'Central de Tarefas')).toBeHidden();
  rights.release();
  await expect(center(page, 'Central de Tarefas')).toBeVisible();
  expect(await pendingOf(page)).toBeGreaterThan(0);
});

test('tasks that could not be loaded are not shown as done', async ({ page, open, sandbox }) => {
  const tasks = 'POST /v1/fetch/tasks/query';
  sandbox.mockResponse(tasks, { status: 500 });
  await open();
  await expect.poll(() => sandbox.received(tasks)).not.toHaveLength(0);
  await expect(page.getByText('Ainda não carregadas')).toBeVisible();
});

test('pulling the tab down counts the tasks again, and the last figures stay if that fails', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  const tasks = center(page, 'Central de Tarefas');
  const figures = (await tasks.textContent()) ?? '';
  const counted = sandbox.received(COUNT).length;
  sandbox.mockResponse(COUNT, { status: 500 });
  await page.mouse.move(200, 260);
  await page.mouse.down();
  await page.mouse.move(200, 500, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('Atualizando...')).toBeVisible();
  await expect.poll(() => sandbox.received(COUNT).length).toBe(counted + 1);
  await expect(tasks).toHaveText(figures);
});

test.describe('on a connection that fails now and then', () => {
  test.use({ now: '2026-03-02T09:30:00-03:00' });

  test.afterEach(({ sandbox }) => sandbox.socket.acceptConnections());

  /** Long enough for the app to say so. */
  async function goOffline(page: Page): Promise<void> {
    const notice = page.getByText('Você não está conectado a internet');
    await page.evaluate(() => window.dispatchEvent(new Event('offline')));
    await expect(notice).toBeVisible();
    await page.evaluate(() => window.dispatchEvent(new Event('online')));
    await expect(notice).toBeHidden();
  }

  for (const [when, tryAgain] of [
    ['at the next start', (page: Page) => page.reload()],
    ['once the line is back', goOffline],
  ] as const) {
    test(`approvals that did not come are counted ${when}`, async ({ page, open, sandbox }) => {
      const all = countApprovals(sandbox);
      const mend = sandbox.mockResponse('GET /list/approvals/*', { status: 500 });
      await open();
      await waitForIdle(page, sandbox);
      const failed = sandbox.received('GET /list/approvals/*').length;
      await tryAgain(page);
      await expect
        .poll(() => sandbox.received('GET /list/approvals/*').length)
        .toBeGreaterThan(failed);
      await waitForIdle(page, sandbox);
      await expect(countOf(page, 'Central de Aprovações')).not.toHaveText(`${all}`);
      // The next try comes at once as well, although the last one was seconds ago.
      mend();
      await tryAgain(page);
      await expect(countOf(page, 'Central de Aprovações')).toHaveText(`${all}`);
    });
  }

  test('tasks that did not come are counted a minute later', async ({ page, open, sandbox }) => {
    const mend = sandbox.mockResponse('POST /v1/fetch/tasks/query', { status: 500 });
    // The live connection would ask for the tasks at once. So would the approvals, since some of them are tasks.
    sandbox.socket.refuseConnections();
    sandbox.revoke('manager', 'APPROVAL_MANAGEMENT');
    await open();
    const tasks = center(page, 'Central de Tarefas');
    await expect(tasks).toHaveText(/Tarefas\s*$/);
    mend();
    await page.clock.runFor(61_000);
    await expect(tasks).toHaveText(/Tarefas\d+/);
  });
});

test.describe('while nothing happens', () => {
  test.use({ now: '2026-03-02T09:30:00-03:00' });

  test('the home redraws nothing', async ({ page, open, sandbox }) => {
    sandbox.revoke('manager', 'APPROVAL_MANAGEMENT');
    await open();
    await pendingOf(page);
    const screen = page.getByRole('main').locator('..');
    await screen.evaluate((element) => {
      const changes: string[] = [];
      Object.assign(window, { changes });
      const note = ({ type, target }: MutationRecord) => changes.push(`${type} ${target.nodeName}`);
      new MutationObserver((all) => all.forEach(note)).observe(element, {
        subtree: true,
        childList: true,
        attributes: true,
        characterData: true,
      });
    });
    // The pings show that the app goes on working while its screen stays as it is.
    const pings = sandbox.received('HEAD /ping').length;
    await page.clock.runFor(20_000);
    await expect.poll(() => sandbox.received('HEAD /ping').length).toBeGreaterThan(pings);
    expect(await page.evaluate('changes')).toEqual([]);
  });
});

for (const [person, titles] of [
  ['checker', ['Central de Tarefas', 'Central de Auditorias']],
  ['commercial', []],
  ['newcomer', []],
] as const) {
  test.describe(() => {
    test.use({ person });

    test(`the tasks tab offers the person "${person}" ${titles.join(' and ') || 'no center'}`, async ({
      page,
      open,
      sandbox,
    }) => {
      await open();
      await expect.poll(() => sandbox.received('POST /v2/auth/permission')).not.toHaveLength(0);
      for (const title of titles) await expect(center(page, title)).toBeVisible();
      if (!titles.length) {
        await expect(page.getByText('Nenhuma tarefa pendente')).toBeVisible();
        await expect(center(page, 'Central de Tarefas')).toBeHidden();
      }
    });
  });
}

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('the back button leads from a center to the home, which is as it was', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    sandbox.revoke('manager', 'APPROVAL_MANAGEMENT');
    await open();
    const pending = await pendingOf(page);
    await center(page, 'Central de Auditorias').click();
    await expect(page.getByRole('heading', { name: 'Central de Auditorias' })).toBeVisible();
    const opened = phone
      .calls('FirebaseAnalytics.logEvent')
      .find(({ name }) => name === 'AUDIT_CENTER');
    expect(opened.params).toMatchObject({ action: 'CLICK' });
    expect(opened.params.store).toBeUndefined();
    await phone.emit('backButton');
    await expect(page.getByText(`${pending} tarefas pendentes`)).toBeVisible();
  });
});
