import { clickButton, expect, test, waitForIdle } from '@sandbox/test';

test.use({ person: 'checker', platform: 'android', now: '2026-03-02T08:10:00-03:00' });

const CARD = 'Central de Checklist';

test('the checklists are loaded even if the directory, which knows the user’s groups, is silent', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse('GET /find_all/*', { failure: 'no response' });
  await open();
  await expect.poll(() => sandbox.received('GET /find_all/*')).toHaveLength(1);
  await page.clock.runFor(5000);
  await clickButton(page, CARD);
  await expect(page.getByRole('button', { name: 'Abertura de Loja' })).toBeVisible();
});

test('a user whom the directory doesn’t know is told that all is in order on a day without checklists', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse('GET /v1/daily', { body: [] });
  const mend = sandbox.mockResponse('GET /find_all/*', { body: { status: false, users: [] } });
  await open('/checklist');
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  // If the directory fails, nobody knows whether there are checklists for the user's groups.
  mend();
  sandbox.mockResponse('GET /find_all/*', { status: 500 });
  await open('/checklist');
  await expect(page.getByText('Não foi possível carregar os checklists')).toBeVisible();
});

test('while the service is silent, the phone shows its own copy at once', async ({
  page,
  open,
  sandbox,
}) => {
  const opening = page.getByRole('button', { name: 'Abertura de Loja' });
  await open('/checklist');
  await opening.click();
  await expect(page.getByRole('tab', { name: 'Perecíveis' })).toBeVisible();
  sandbox.mockResponse('* /v1/daily', { failure: 'no response' });
  sandbox.mockResponse('POST /v1/download', { failure: 'no response' });
  await open();
  await clickButton(page, CARD);
  await opening.click();
  await expect(page.getByText('8 de 15 tarefas')).toBeVisible();
  await page.getByRole('tab', { name: 'Perecíveis' }).click();
  await clickButton(page, /frutas e verduras/);
  await expect(page.getByRole('button', { name: 'Ampliar foto' })).toHaveCount(1);
  await clickButton(page, 'Sim');
  await clickButton(page, 'Salvar registro');
  await expect(page.getByText('8 de 15 tarefas')).toBeVisible();
});

test('an activity that was opened from the phone’s old copy shows a colleague’s answer once it has loaded', async ({
  page,
  open,
  sandbox,
}) => {
  const opening = '/checklist/daily/b031-20260302-1';
  await open(opening);
  await expect(page.getByRole('tab', { name: 'Perecíveis' })).toBeVisible();
  sandbox.colleague.answerChecklist({ activity: '3-2', answer: 'Não' });
  const read = sandbox.holdResponse('GET /v1/daily/*');
  await open(`${opening}/activity/3-2`);
  await read.arrived();
  await expect(page.getByRole('button', { name: 'Sim' })).toBeVisible();
  read.release();
  await expect(page.getByRole('button', { pressed: true })).toHaveText('Não');
});

test('an activity shows what a colleague has answered while the list of activities stood open', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/checklist/daily/b031-20260302-1');
  await page.getByRole('tab', { name: 'Equipe e segurança' }).click();
  await waitForIdle(page, sandbox);
  sandbox.colleague.answerChecklist({ activity: '3-3', answer: 'Não' });
  await clickButton(page, /extintores/);
  await expect(page.getByRole('button', { pressed: true })).toHaveText('Não');
});

test.describe('on an iPhone', () => {
  test.use({ platform: 'ios' });

  test('a photo joins the colleague’s answer that has come while the camera was open', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    const activity = '/checklist/daily/b031-20260302-1/activity/2-2';
    const given = page.getByRole('button', { pressed: true });
    let shoot: (photo: object) => void = () => {};
    const photo = new Promise((resolve) => {
      shoot = resolve;
    });
    phone.mockPlugin('Camera.getPhoto', () => photo);
    await open(activity);
    await expect(given).toHaveText('N/A');
    await waitForIdle(page, sandbox);
    sandbox.colleague.answerChecklist({ activity: '2-2', answer: 'Não' });
    const read = sandbox.holdResponse('GET /v1/daily/*');
    await open(activity);
    await read.arrived();
    await clickButton(page, 'Tirar foto como prova');
    await expect.poll(() => phone.calls('Camera.getPhoto')).toHaveLength(1);
    read.release();
    await waitForIdle(page, sandbox);
    shoot({ base64String: 'photo' });
    await expect(given).toHaveText('Não');
    await expect(page.getByRole('button', { name: 'Ampliar foto' })).toHaveCount(2);
  });
});

test('an open activity stays as it is when a colleague’s answer loads late', async ({
  page,
  open,
  sandbox,
}) => {
  const opening = '/checklist/daily/b031-20260302-1';
  const given = page.getByRole('button', { pressed: true });
  await open(opening);
  await expect(page.getByRole('tab', { name: 'Perecíveis' })).toBeVisible();
  sandbox.colleague.answerChecklist({ activity: '3-2', answer: 'Não' });
  const read = sandbox.holdResponse('GET /v1/daily/*');
  await open(`${opening}/activity/3-2`);
  await read.arrived();
  await clickButton(page, 'Sim');
  const answered = page.waitForResponse(/b031-20260302-1/);
  read.release();
  await (await answered).finished();
  await expect(given).toHaveText('Sim');
  await clickButton(page, 'Salvar registro');
  await expect
    .poll(() => sandbox.received('PUT /v1/daily/*')[0]?.body.resolutions.at(-1))
    .toMatchObject({ id: '3-2', answers: ['Sim'] });
});

test('the notice about unsent answers stands above the activities, and moves none while the app tries again', async ({
  page,
  open,
  sandbox,
}) => {
  const mend = sandbox.mockResponse('PUT /v1/daily/*', { status: 500 });
  await open('/checklist/daily/b031-20260302-1');
  await page.getByRole('tab', { name: 'Equipe e segurança' }).click();
  await clickButton(page, /câmeras/);
  await clickButton(page, 'Sim');
  await clickButton(page, 'Salvar registro');
  const notice = page.getByText('Itens pendentes de sincronização');
  await expect(notice).toBeVisible();
  await expect(page.getByRole('main')).toHaveText(/^Itens pendentes de sincronização/);
  await waitForIdle(page, sandbox);
  /** How far below the header the activities stand. The shell's notice of a weak connection may move both. */
  const distance = () =>
    page.getByRole('main').evaluate((main) => {
      const list = main.querySelector('ul') ?? main;
      return Math.round(list.getBoundingClientRect().y - main.getBoundingClientRect().y);
    });
  const before = await distance();
  const sending = sandbox.holdResponse('PUT /v1/daily/*');
  await page.clock.runFor(10_000);
  await sending.arrived();
  await expect(notice).toBeHidden();
  expect(await distance()).toBe(before);
  mend();
  sending.release();
  await expect.poll(distance).toBeLessThan(before);
});
