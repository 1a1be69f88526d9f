import { clickButton, expect, test } from '@sandbox/test';
import { installFakeCamera } from '../app/fake-camera';

test.use({ person: 'checker', now: '2026-03-02T08:10:00-03:00' });

test('in the browser of `npm start`, an answer of a checklist is proved by two photos', async ({
  page,
  open,
  sandbox,
}) => {
  await page.addInitScript(installFakeCamera);
  await open('/checklist/daily/b031-20260302-1/activity/3-3');
  await clickButton(page, 'Sim');
  await page.getByPlaceholder('Escreva aqui').fill('Todos novos');
  for (const count of [1, 2]) {
    await clickButton(page, 'Tirar foto como prova');
    await clickButton(page, 'Tirar foto');
    await clickButton(page, 'Confirmar');
    await expect(page.getByRole('button', { name: 'Ampliar foto' })).toHaveCount(count);
  }
  await clickButton(page, 'Salvar registro');
  const answers = () => sandbox.received('PUT /v1/daily/*').at(-1)?.body.resolutions;
  await expect.poll(() => answers()?.at(-1)).toMatchObject({ id: '3-3', answers: ['Sim'] });
  expect(answers().at(-1).images).toHaveLength(2);
});
