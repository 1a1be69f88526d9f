import {
  clickButton,
  countStored,
  expect,
  type Page,
  prepareDatabaseLoss,
  swipe,
  test,
  waitForIdle,
} from '@sandbox/test';
import { setOnline } from './set-online';
import { setRoom } from './set-room';

const SEND = 'PUT /v1/daily/*';
const LIST = 'GET /v1/daily';
const PHOTO = 'POST /resolution/photo';
const WAITING = 'Itens pendentes de sincronização';

const choose = (page: Page, tab: string) => page.getByRole('tab', { name: tab }).click();

async function takePhoto(page: Page) {
  await clickButton(page, 'Tirar foto como prova');
  await clickButton(page, 'Tirar foto');
  await clickButton(page, 'Confirmar');
}

test.use({ person: 'checker', platform: 'android', now: '2026-03-02T08:10:00-03:00' });

test('answers are given without reception, outlive a restart, and join those of colleagues', async ({
  page,
  open,
  phone,
  sandbox,
}) => {
  await open();
  await page.getByRole('button', { name: 'Central de Checklist' }).click();
  await page.getByRole('button', { name: 'Abertura de Loja' }).click();
  await expect(page.getByText('8 de 15 tarefas')).toBeVisible();

  await choose(page, 'Equipe e segurança');
  await clickButton(page, /extintores/);
  await expect(page.getByText('3 de 4 itens neste setor')).toBeVisible();
  await clickButton(page, 'Não');
  await takePhoto(page);
  await expect.poll(() => countStored(page, 'cd_drafts', 'files')).toBe(1);
  // The battery dies before the answer is saved.
  await page.reload();
  await expect(page.getByRole('button', { name: 'Ampliar foto' })).toHaveCount(1);
  await setOnline(page, phone, false);
  const save = page.getByRole('button', { name: 'Salvar registro' });
  await expect(save).toBeDisabled();
  await page.getByLabel('Você sabe por que a tarefa não foi cumprida?').fill('Um está vencido');
  await save.click();
  await expect(page.getByText('9 de 15 tarefas')).toBeVisible();
  await expect(page.getByText(WAITING)).toBeVisible();

  // While the answer can't be sent, the phone shows its own copy, without the answers of colleagues.
  const mend = sandbox.mockResponse(SEND, { status: 500 });
  sandbox.colleague.answerChecklist({ activity: '1-1', answer: 'N/A' });
  sandbox.colleague.answerChecklist();
  await setOnline(page, phone, true);
  await page.reload();
  await expect(page.getByText('9 de 15 tarefas')).toBeVisible();
  mend();

  await expect(page.getByText('10 de 15 tarefas')).toBeVisible({ timeout: 20_000 });
  await expect(page.getByText(WAITING)).toBeHidden();
  const sent = sandbox.received(SEND).at(-1)?.body;
  expect(sent).toMatchObject({ completed: 10, pending: 5 });
  const answer = (id: string) => sent.resolutions.find((it: { id: string }) => it.id === id);
  expect(answer('1-1')).toMatchObject({ answers: ['N/A'], editor: 'Tainá Ribeiro' });
  expect(answer('3-3')).toMatchObject({
    answers: ['Não'],
    observation: 'Um está vencido',
    author: 'Diego Nascimento',
    images: [expect.stringMatching(/^checklist\/B031\/.+\.png$/)],
  });
});

test('an answer can be changed, also if it was opened by its address', async ({
  page,
  open,
  phone,
  sandbox,
}) => {
  // A photo is named by its content: two equal shots would count as one photo.
  let shots = 0;
  phone.mockPlugin('CameraPreview.captureSample', () => ({ value: `shot${++shots}` }));
  await open('/checklist/daily/b031-20260302-1/activity/2-2');
  const answers = page.getByRole('button', { pressed: true });
  await expect(answers).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'Ampliar foto' })).toHaveCount(1);
  await clickButton(page, 'Remover foto');
  await takePhoto(page);
  await takePhoto(page);
  await expect(page.getByRole('button', { name: 'Tirar foto como prova' })).toBeDisabled();
  await clickButton(page, 'Salvar registro');
  await expect.poll(() => sandbox.received('POST /v1/delete')).toHaveLength(1);
  const { resolutions } = sandbox.received(SEND).at(-1)?.body ?? {};
  expect(resolutions.at(-1)).toMatchObject({ id: '2-2', editor: 'Diego Nascimento' });
  expect(resolutions.at(-1).images).toHaveLength(2);
  expect(sandbox.received(PHOTO)).toHaveLength(2);
});

test('the app asks for the camera when a photo is to be taken, and says how to permit it after a refusal', async ({
  page,
  open,
  phone,
}) => {
  phone.allowsCamera = false;
  await open('/checklist/daily/b031-20260302-1/activity/2-2');
  await expect(page.getByRole('button', { pressed: true })).toHaveCount(1);
  expect(phone.calls('Camera.requestPermissions')).toEqual([]);
  await clickButton(page, 'Tirar foto como prova');
  await expect(page.getByText('Permita o uso da câmera')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Salvar registro' })).toBeVisible();
});

test('a phone without room shows the checklist, and keeps an answer on the screen', async ({
  page,
  open,
}) => {
  await open('/checklist');
  await setRoom(page, false);
  await clickButton(page, /^Abertura de Loja/);
  await expect(page.getByText('8 de 15 tarefas')).toBeVisible();
  await choose(page, 'Equipe e segurança');
  await clickButton(page, /câmeras/);
  await clickButton(page, 'Não');
  await clickButton(page, 'Tela anterior');
  await clickButton(page, /câmeras/);
  // If the page still had the first "Não", this tap would take it back.
  await clickButton(page, 'Não');
  await expect(page.getByRole('button', { pressed: true })).toHaveText('Não');
  await clickButton(page, 'Sim');
  await clickButton(page, 'Salvar registro');
  await expect(page.getByText('Libere espaço neste aparelho')).toBeVisible();
  await setRoom(page, true);
  await clickButton(page, 'Salvar registro');
  await expect(page.getByText('9 de 15 tarefas')).toBeVisible();
});

test.describe('on an iPhone', () => {
  test.use({ platform: 'ios' });

  test('answers are saved each time the phone has closed the databases while the app slept', async ({
    page,
    open,
  }) => {
    const loseDatabases = await prepareDatabaseLoss(page);
    await open('/checklist/daily/b031-20260302-1');
    await choose(page, 'Equipe e segurança');
    for (const [activity, count] of [
      [/câmeras/, 9],
      [/saídas de emergência/, 10],
    ] as const) {
      await clickButton(page, activity);
      await clickButton(page, 'Sim');
      await loseDatabases();
      await clickButton(page, 'Salvar registro');
      await expect(page.getByText(`${count} de 15 tarefas`)).toBeVisible();
    }
  });

  test('a swipe back while the phone still hands a photo over doesn’t lose it', async ({
    page,
    open,
    phone,
  }) => {
    let shoot = (_: object) => {};
    phone.mockPlugin('Camera.getPhoto', () => new Promise((resolve) => (shoot = resolve)));
    await open('/checklist/daily/b031-20260302-1');
    await choose(page, 'Equipe e segurança');
    await clickButton(page, /extintores/);
    await clickButton(page, 'Não');
    await clickButton(page, 'Tirar foto como prova');
    await expect.poll(() => phone.calls('Camera.getPhoto')).toHaveLength(1);
    await swipe(page, { x: 6, y: 400 }, 200);
    shoot({ base64String: 'photo' });
    await expect(page.getByRole('button', { name: 'Ampliar foto' })).toBeVisible();
  });
});

test.describe('shortly before the opening', () => {
  test.use({ now: '2026-03-02T04:59:00-03:00' });

  test('a checklist opens at its hour while the user looks at the list', async ({ page, open }) => {
    await open('/checklist');
    const opening = page.getByRole('button', { name: 'Abertura de Loja' });
    await expect(opening).toBeDisabled();
    await page.clock.runFor(60_000);
    await expect(opening).toBeEnabled();
  });
});

test.describe('shortly before midnight', () => {
  test.use({ now: '2026-03-02T23:58:00-03:00' });

  test('an answer can be saved though a picture never loads and a new day has begun', async ({
    page,
    open,
    sandbox,
  }) => {
    sandbox.mockResponse('POST /v1/download', { failure: 'no response' });
    await open('/checklist/daily/b031-20260302-1/activity/1-1');
    await clickButton(page, 'N/A');
    sandbox.clock.set('2026-03-03T00:01:00-03:00');
    await page.clock.fastForward(180_000);
    await clickButton(page, 'Salvar registro');
    await expect.poll(() => sandbox.received(SEND)).not.toHaveLength(0);
    const { resolutions } = sandbox.received(SEND).at(-1)?.body ?? {};
    expect(resolutions.at(-1)).toMatchObject({ answers: ['N/A'], images: [expect.any(String)] });
    await open('/checklist/daily/b031-20260302-1');
    await expect(page.getByText('O dia deste checklist terminou')).toBeVisible();
  });
});

test('a finished checklist goes to the managers', async ({ page, open, phone, sandbox }) => {
  // A colleague answers all open activities but one.
  for (let answers = 0; answers < 6; answers++) sandbox.colleague.answerChecklist();
  await open('/checklist');
  await page.getByRole('button', { name: 'Abertura de Loja' }).click();
  await expect(page.getByText('14 de 15 tarefas')).toBeVisible();
  const finish = page.getByRole('button', { name: 'Terminar abertura de loja' });
  await expect(finish).toBeDisabled();
  await choose(page, 'Equipe e segurança');
  await clickButton(page, /câmeras/);
  await clickButton(page, 'Sim');
  await clickButton(page, 'Salvar registro');
  await expect(finish).toBeEnabled();

  // Answers still arrive. Only the call that finishes the checklist fails: it has no activities in it.
  const mend = sandbox.mockResponse(SEND, { status: 500, when: ({ body }) => !body.categories });
  await finish.click();
  await expect(page.getByText('Falha ao tentar finalizar checklist')).toBeVisible();
  mend();
  await finish.click();
  await expect(page.getByText('Checklist finalizado com sucesso')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Central de Checklists' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeHidden();
  expect(sandbox.received(SEND).at(-1)?.body).toEqual({ state: 'REVISION' });
  await expect
    .poll(() => sandbox.received('POST /send/push').map(({ body }) => body))
    .toEqual([
      {
        managerStoreId: 'B031',
        title: 'Abertura de Loja',
        message: 'Olá, o processo de abertura de loja está pronto. Confira o resumo aqui',
        sendByAd: 'DNASCIMENTO',
      },
    ]);
  expect(phone.analyticsEvents).toEqual(
    expect.arrayContaining(['CHECKLIST_OPEN_ACTIVITY_COMPLET', 'CHECKLIST_OPEN_DAILY_COMPLET']),
  );
});

test.describe('in a browser, for a user who may only answer generic checklists', () => {
  test.use({ person: 'prevention', platform: 'web' });

  test('a checklist without photos can be answered and finished', async ({
    page,
    open,
    sandbox,
  }) => {
    // A colleague answers all open activities but one.
    for (let answers = 0; answers < 11; answers++) {
      sandbox.colleague.answerChecklist({ type: 'CUSTOM' });
    }
    await open();
    await page.getByRole('button', { name: 'Central de Checklist' }).click();
    await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeHidden();
    await page.getByRole('button', { name: 'Limpeza da loja' }).click();
    await choose(page, 'Depósito');
    await clickButton(page, /paletes/);
    await clickButton(page, 'N/A');
    await clickButton(page, 'Salvar registro');
    await clickButton(page, 'Terminar limpeza da loja');
    await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
    expect(sandbox.received(SEND).at(-1)?.body).toEqual({ state: 'FINISHED' });
  });
});

test('pulling the list down loads it again', async ({ page, open, sandbox }) => {
  await open('/checklist');
  await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeVisible();
  await waitForIdle(page, sandbox);
  // The clock stands still, since the list is also loaded again every few seconds.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  const asked = sandbox.received(LIST).length;
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 600, { steps: 5 });
  await page.mouse.up();
  await expect.poll(() => sandbox.received(LIST).length).toBeGreaterThan(asked);
});

test('checklists that could not be loaded don’t count as done', async ({ page, open, sandbox }) => {
  const mend = sandbox.mockResponse('GET /v1/daily', { status: 500 });
  await open('/checklist');
  await expect(page.getByText('Não foi possível carregar os checklists')).toBeVisible();
  await open('/checklist/daily/b031-20260302-1');
  await expect(page.getByText('Não foi possível carregar o checklist')).toBeVisible();
  // Once the rights are known, the app loads the checklist a second time, and then asks the directory for the user's
  // groups. The test waits for that request of both starts, so that the second load fails as well.
  await expect.poll(() => sandbox.received('GET /find_all/*')).toHaveLength(2);
  mend();
  await clickButton(page, 'Tentar novamente');
  await expect(page.getByText('8 de 15 tarefas')).toBeVisible();
});

test('a checklist opens on its first tab if it has fewer tabs than the one opened before', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse('GET /v1/daily/*', {
    when: ({ path }) => path.endsWith('-3'),
    transform: (daily) => ({ ...daily, categories: daily.categories.slice(0, 2) }),
  });
  await open('/checklist');
  await clickButton(page, /^Abertura de Loja/);
  await choose(page, 'Equipe e segurança');
  await clickButton(page, 'Tela anterior');
  await clickButton(page, /^Limpeza da loja/);
  await expect(page.getByRole('tab', { name: 'Área de vendas', selected: true })).toBeVisible();
  await expect(page.getByRole('main').getByRole('button')).toHaveCount(4);
});

test.describe('on a short phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('after an answer the list of activities is still where the user has left it', async ({
    page,
    open,
  }) => {
    await open('/checklist/daily/b031-20260302-1');
    await choose(page, 'Perecíveis');
    const last = page.getByRole('button', { name: /balanças/ });
    await expect(last).not.toBeInViewport();
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, 1000);
    await expect(last).toBeInViewport();
    await last.click();
    await clickButton(page, 'Sim');
    await clickButton(page, 'Salvar registro');
    await expect(last).toBeInViewport();
    await choose(page, 'Frente de loja');
    await expect(page.getByRole('button', { name: /fachada/ })).toBeInViewport();
  });
});
