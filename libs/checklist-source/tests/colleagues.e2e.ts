import type { Sandbox } from '@sandbox';
import { clickButton, countStored, expect, switchUser, test, waitForIdle } from '@sandbox/test';

const SEND = 'PUT /v1/daily/*';
const READ = 'GET /v1/daily/*';
const LISTS = 'GET /v1/daily';
const PUSH = 'POST /send/push';
const OPENING = '/checklist/daily/b031-20260302-1';

/** Activities of the opening that are open when a test begins. */
const OPEN_ACTIVITIES = 7;

/** A colleague answers all open activities of the opening. */
function answerAll({ colleague }: Sandbox) {
  for (let open = OPEN_ACTIVITIES; open > 0; open--) colleague.answerChecklist();
}

test.use({ person: 'checker', platform: 'android', now: '2026-03-02T08:10:00-03:00' });

test('a checklist that a colleague finishes while an answer is being sent stays finished', async ({
  page,
  open,
  sandbox,
}) => {
  await open(`${OPENING}/activity/3-4`);
  await clickButton(page, 'Sim');
  const read = sandbox.holdResponse(READ);
  await clickButton(page, 'Salvar registro');
  // The phone reads the checklist before it sends the answer. It gets to see it as it was before the finish.
  await read.arrived();
  sandbox.colleague.finishChecklist();
  read.release();
  await expect.poll(() => sandbox.received(SEND)).toHaveLength(1);
  await open('/checklist');
  await expect(page.getByRole('button', { name: 'Limpeza da loja' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeHidden();
});

test('a begun answer outlives a restart, even if a colleague’s answer has come meanwhile', async ({
  page,
  open,
  sandbox,
}) => {
  await open(OPENING);
  await expect(page.getByText(/ de 15 tarefas$/)).toBeVisible();
  sandbox.colleague.answerChecklist({ activity: '3-3', answer: 'Não' });
  const read = sandbox.holdResponse(READ);
  await open(`${OPENING}/activity/3-3`);
  await clickButton(page, 'Sim');
  await read.arrived();
  read.release();
  await clickButton(page, 'Tirar foto como prova');
  await clickButton(page, 'Tirar foto');
  await clickButton(page, 'Confirmar');
  await expect.poll(() => countStored(page, 'cd_drafts', 'files')).toBe(1);
  await waitForIdle(page, sandbox);
  // A newer answer of the colleague comes while the begun one is on the screen.
  sandbox.colleague.answerChecklist({ activity: '3-3', answer: 'N/A' });
  const late = sandbox.holdResponse(READ);
  await page.reload();
  const given = page.getByRole('button', { pressed: true });
  await expect(given).toHaveText('Sim');
  await late.arrived();
  late.release();
  await waitForIdle(page, sandbox);
  await expect(given).toHaveText('Sim');
  await expect(page.getByRole('button', { name: 'Ampliar foto' })).toHaveCount(1);
});

test('if the answer to a finish is lost, the second tap finds the checklist finished and tells the managers', async ({
  page,
  open,
  sandbox,
}) => {
  answerAll(sandbox);
  await open('/checklist');
  await clickButton(page, /^Abertura de Loja/);
  const finish = page.getByRole('button', { name: 'Terminar abertura de loja' });
  await expect(finish).toBeEnabled();
  const isSent = () => sandbox.received(SEND).length > 0;
  sandbox.mockResponse(SEND, { isProcessed: true, status: 500 });
  const mend = sandbox.mockResponse(READ, { status: 500, when: isSent });
  await finish.click();
  await expect(page.getByText('Falha ao tentar finalizar checklist')).toBeVisible();
  mend();
  // The list that is asked for now has the checklist open, and only comes after the finish.
  const lists = sandbox.holdResponse(LISTS, ({ query }) => query.filters.store !== undefined);
  await finish.click();
  await expect(page.getByText('Checklist finalizado com sucesso')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Limpeza da loja' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeHidden();
  lists.release();
  await expect.poll(() => sandbox.received(PUSH)).toHaveLength(1);
  expect(sandbox.received(SEND)).toHaveLength(1);
});

test('a finish sends again an answer that another phone has wiped', async ({
  page,
  open,
  sandbox,
}) => {
  answerAll(sandbox);
  await open(OPENING);
  const finish = page.getByRole('button', { name: 'Terminar abertura de loja' });
  await expect(finish).toBeEnabled();
  type Answered = { resolutions: object[] };
  const wiped = ({ resolutions, ...daily }: Answered) => ({
    ...daily,
    resolutions: resolutions.slice(1),
  });
  sandbox.mockResponse(READ, { transform: wiped, times: 1 });
  await finish.click();
  await expect(page.getByText('Checklist finalizado com sucesso')).toBeVisible();
  const sent = sandbox.received(SEND).map(({ body }) => body.state ?? body.resolutions.length);
  expect(sent).toEqual([15, 'REVISION']);
});

test('the next person on the phone doesn’t see an unsaved answer of the first, while the saved ones are still sent', async ({
  page,
  open,
  sandbox,
}) => {
  const mend = sandbox.mockResponse(SEND, { status: 500 });
  await open(`${OPENING}/activity/3-1`);
  await clickButton(page, 'Não');
  await expect.poll(() => countStored(page, 'cd_drafts', 'documents')).toBe(1);
  await open(`${OPENING}/activity/3-4`);
  await clickButton(page, 'Sim');
  await clickButton(page, 'Salvar registro');
  await expect(page.getByText('Olá, Diego')).toBeVisible();

  await switchUser(page, sandbox.world, 'manager');
  await open(`${OPENING}/activity/3-1`);
  const given = page.getByRole('button', { pressed: true });
  await expect(page.getByRole('button', { name: 'Sim' })).toBeVisible();
  await expect(given).toHaveCount(0);
  await open('/');
  mend();
  await expect
    .poll(() => sandbox.received(SEND).at(-1)?.body.resolutions.at(-1))
    .toMatchObject({ id: '3-4', author: 'Diego Nascimento' });
  await switchUser(page, sandbox.world, 'checker');
  await open(`${OPENING}/activity/3-1`);
  await expect(given).toHaveText('Não');
});
