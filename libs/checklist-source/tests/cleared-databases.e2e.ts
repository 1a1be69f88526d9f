import {
  clearDatabases,
  clickButton,
  countStored,
  expect,
  type Page,
  test,
  waitForIdle,
} from '@sandbox/test';
import { setOnline } from './set-online';

const CHECKLIST = '/checklist/daily/b031-20260302-1';
const SEND = 'PUT /v1/daily/*';
const PHOTO = 'POST /resolution/photo';

async function answerWithPhoto(page: Page) {
  await clickButton(page, 'Não');
  await clickButton(page, 'Tirar foto como prova');
  await clickButton(page, 'Tirar foto');
  await clickButton(page, 'Confirmar');
  await page.getByLabel('Você sabe por que a tarefa não foi cumprida?').fill('Um está vencido');
}

test.use({ person: 'checker', platform: 'android', now: '2026-03-02T08:10:00-03:00' });

for (const hasSignedOut of [false, true]) {
  const user = hasSignedOut ? 'a user who has signed out' : 'the signed-in user';
  test(`unsent answers and photos of ${user} outlive a phone that clears its databases`, async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    await open(CHECKLIST);
    await page.getByRole('tab', { name: 'Equipe e segurança' }).click();
    await clickButton(page, /extintores/);
    await answerWithPhoto(page);
    await setOnline(page, phone, false);
    await clickButton(page, 'Salvar registro');
    await expect(page.getByText('9 de 15 tarefas')).toBeVisible();
    if (hasSignedOut) {
      await page.context().setOffline(false);
      // Until the logout the photo can't be sent, and the answer waits for it.
      const mend = sandbox.mockResponse(PHOTO, { status: 500 });
      await open('/my-profile');
      await clickButton(page, 'Fechar sessão');
      await clickButton(page, 'Sim, fechar');
      await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
      mend();
      // A minute after its start, the app reads what it has to put back after a loss.
      await page.clock.fastForward(61_000);
      await waitForIdle(page, sandbox);
    }
    expect(sandbox.received(SEND)).toEqual([]);
    await clearDatabases(page);
    await expect.poll(() => countStored(page, 'cd_daily', 'files')).toBe(1);
    // The app ends, and begins for somebody who has just signed in.
    await page.context().setOffline(false);
    await page.evaluate(() => localStorage.clear());
    await open(CHECKLIST);
    await setOnline(page, phone, true);
    await expect(page.getByText('9 de 15 tarefas')).toBeVisible();
    await expect.poll(() => sandbox.received(SEND)).not.toHaveLength(0);
    const { resolutions } = sandbox.received(SEND).at(-1)?.body ?? {};
    expect(resolutions.find(({ id }: { id: string }) => id === '3-3')).toMatchObject({
      answers: ['Não'],
      observation: 'Um está vencido',
      images: [expect.stringMatching(/^checklist\/B031\/.+\.png$/)],
    });
  });
}

test('an unsaved answer outlives a phone that clears its databases, also after the app has ended', async ({
  page,
  open,
  sandbox,
}) => {
  const photo = page.getByRole('button', { name: 'Ampliar foto' });
  await open(`${CHECKLIST}/activity/3-3`);
  await answerWithPhoto(page);
  await expect.poll(() => countStored(page, 'cd_drafts', 'files')).toBe(1);
  await page.reload();
  await expect(photo).toHaveCount(1);
  // A minute after its start, the app reads what it has to put back after a loss.
  await page.clock.fastForward(61_000);
  await waitForIdle(page, sandbox);
  // A phone without room clears the databases every half hour.
  for (let times = 0; times < 2; times++) {
    await clearDatabases(page);
    await expect.poll(() => countStored(page, 'cd_drafts', 'files')).toBe(1);
  }
  await page.reload();
  await expect(photo).toHaveCount(1);
});
