import { countStored, expect, handOver, press, test } from '@sandbox/test';

const SEND = 'PUT /v1/daily/*';
const READ = 'GET /v1/daily/*';
const LISTS = 'GET /v1/daily';
const PUSH = 'POST /send/push';
const OPENING = '/checklist/daily/b031-20260302-1';

test.use({ person: 'checker', platform: 'android', now: '2026-03-02T08:10:00-03:00' });

test('an answer on its way does not open a checklist again that a colleague has finished meanwhile', async ({
  page,
  open,
  sandbox,
}) => {
  await open(`${OPENING}/activity/3-4`);
  await press(page, 'Sim');
  const read = sandbox.hold(READ);
  await press(page, 'Salvar registro');
  // The phone is told how the checklist stood a moment before.
  await read.arrived();
  sandbox.colleague.finishChecklist();
  read.release();
  await expect.poll(() => sandbox.received(SEND)).toHaveLength(1);
  await open('/checklist');
  await expect(page.getByRole('button', { name: 'Limpeza da loja' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeHidden();
});

test('who waits for the last answer of a colleague sees it come, and can finish', async ({
  page,
  open,
  sandbox,
}) => {
  for (let left = 7; left > 1; left--) sandbox.colleague.answerChecklist();
  await open(OPENING);
  await expect(page.getByText('14 de 15 tarefas')).toBeVisible();
  const reads = sandbox.received(READ).length;
  sandbox.colleague.answerChecklist();
  sandbox.on(READ, { status: 500, times: 1 });
  await page.clock.runFor(15_000);
  await expect.poll(() => sandbox.received(READ).length).toBeGreaterThan(reads);
  await page.clock.runFor(15_000);
  await expect(page.getByText('15 de 15 tarefas')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Terminar abertura de loja' })).toBeEnabled();
});

test('on a slow line the last answer of a colleague comes as well', async ({
  page,
  open,
  sandbox,
}) => {
  for (let left = 7; left > 1; left--) sandbox.colleague.answerChecklist();
  await open(OPENING);
  await expect(page.getByText('14 de 15 tarefas')).toBeVisible();
  // A start asks for it once more.
  await page.waitForLoadState('networkidle');
  sandbox.colleague.answerChecklist();
  const read = sandbox.hold(READ);
  await page.clock.runFor(15_000);
  await read.arrived();
  // The page looks again meanwhile, more than once.
  await page.clock.runFor(35_000);
  read.release(0);
  await expect(page.getByText('15 de 15 tarefas')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Terminar abertura de loja' })).toBeEnabled();
});

test('who goes and looks comes back to what a colleague has answered meanwhile', async ({
  page,
  open,
  sandbox,
}) => {
  await open(`${OPENING}/activity/3-3`);
  await expect(page.getByRole('button', { name: 'Sim' })).toBeVisible();
  await page.waitForLoadState('networkidle');
  sandbox.colleague.answerChecklist({ activity: '3-3', answer: 'Não' });
  await page.clock.pauseAt('2026-03-02T08:12:00-03:00');
  const chosen = page.getByRole('button', { pressed: true });
  await expect(async () => {
    await page.clock.runFor(700);
    await expect(chosen).toHaveText('Não', { timeout: 200 });
  }).toPass({ intervals: [0] });

  // Whoever was about to say the same has tapped a moment too late.
  await press(page, 'Não');
  await expect(chosen).toHaveText('Não');
  await page.clock.runFor(2000);
  await press(page, 'Não');
  await expect(chosen).toBeHidden();
});

test('an answer that was begun outlives a restart, though a colleague has answered meanwhile', async ({
  page,
  open,
  sandbox,
}) => {
  await open(`${OPENING}/activity/3-3`);
  await press(page, 'Sim');
  await expect.poll(() => countStored(page, 'cd_drafts', 'documents')).toBe(1);
  sandbox.colleague.answerChecklist({ activity: '3-3', answer: 'Não' });
  const asked = sandbox.received(LISTS).length;
  await page.clock.runFor(15_000);
  await expect.poll(() => sandbox.received(LISTS).length).toBeGreaterThan(asked);
  await page.clock.runFor(15_000);
  await press(page, 'Tirar foto como prova');
  await press(page, 'Tirar foto');
  await press(page, 'Confirmar');
  await expect.poll(() => countStored(page, 'cd_drafts', 'files')).toBe(1);
  // After the restart the device's own copy comes first.
  sandbox.hold(READ);
  await page.reload();
  await expect(page.getByRole('button', { pressed: true })).toHaveText('Sim');
  await expect(page.getByRole('button', { name: 'Ampliar foto' })).toHaveCount(1);
});

test('a finish whose answer was lost is known at the second tap, to the managers and in the list', async ({
  page,
  open,
  sandbox,
}) => {
  for (let left = 7; left > 0; left--) sandbox.colleague.answerChecklist();
  await open('/checklist');
  await press(page, /^Abertura de Loja/);
  const finish = page.getByRole('button', { name: 'Terminar abertura de loja' });
  await expect(finish).toBeEnabled();
  const isSent = () => sandbox.received(SEND).length > 0;
  sandbox.on(SEND, { afterWork: true, status: 500 });
  const lookUp = sandbox.on(READ, { status: 500, when: isSent });
  await finish.click();
  await expect(page.getByText('Falha ao tentar finalizar checklist')).toBeVisible();
  lookUp();
  // The list that is asked for now still has it open, and comes after it was finished.
  const lists = sandbox.hold(LISTS, ({ query }) => query.filters.store !== undefined);
  await finish.click();
  await expect(page.getByText('Checklist finalizado com sucesso')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Limpeza da loja' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeHidden();
  lists.release();
  await expect.poll(() => sandbox.received(PUSH)).toHaveLength(1);
  expect(sandbox.received(SEND)).toHaveLength(1);
});

test('an answer that another phone has wiped since is handed on as well', async ({
  page,
  open,
  sandbox,
}) => {
  for (let left = 7; left > 0; left--) sandbox.colleague.answerChecklist();
  await open(OPENING);
  const finish = page.getByRole('button', { name: 'Terminar abertura de loja' });
  await expect(finish).toBeEnabled();
  type Answered = { resolutions: object[] };
  const wiped = ({ resolutions, ...daily }: Answered) => ({
    ...daily,
    resolutions: resolutions.slice(1),
  });
  sandbox.on(READ, { change: wiped, times: 1 });
  await finish.click();
  await expect(page.getByText('Checklist finalizado com sucesso')).toBeVisible();
  const sent = sandbox.received(SEND).map(({ body }) => body.state ?? body.resolutions.length);
  expect(sent).toEqual([15, 'REVISION']);
});

test('whoever takes the phone next finds no half-given answer, and sends those that were saved', async ({
  page,
  open,
  sandbox,
}) => {
  const refusal = sandbox.on(SEND, { status: 500 });
  await open(`${OPENING}/activity/3-1`);
  await press(page, 'Não');
  await expect.poll(() => countStored(page, 'cd_drafts', 'documents')).toBe(1);
  await open(`${OPENING}/activity/3-4`);
  await press(page, 'Sim');
  await press(page, 'Salvar registro');
  await expect(page.getByText('Olá, Diego')).toBeVisible();

  await handOver(page, sandbox.world, 'manager');
  await open(`${OPENING}/activity/3-1`);
  const given = page.getByRole('button', { pressed: true });
  await expect(page.getByRole('button', { name: 'Sim' })).toBeVisible();
  await expect(given).toHaveCount(0);
  await open('/');
  refusal();
  await expect
    .poll(() => sandbox.received(SEND).at(-1)?.body.resolutions.at(-1))
    .toMatchObject({ id: '3-4', author: 'Diego Nascimento' });
  await handOver(page, sandbox.world, 'checker');
  await open(`${OPENING}/activity/3-1`);
  await expect(given).toHaveText('Não');
});
