import { readFile } from 'node:fs/promises';
import { expect, test } from '@sandbox/test';

const TUTORIAL = 'GET /v2/auth/veqTutorial';
const WARNING = 'Você não possui uma loja principal cadastrada.';

test('a user who has a store is not told to ask for one', async ({ page, open, sandbox }) => {
  await open();
  await expect.poll(() => sandbox.received('POST /v2/auth/permission')).toHaveLength(1);
  await expect(page.getByRole('tab', { name: 'Gestão' })).toBeVisible();
  await expect(page.getByText(WARNING)).toBeHidden();
});

test.describe('for a newcomer without a store', () => {
  test.use({ person: 'newcomer' });

  test('the home offers a tutorial on how to get one', async ({ page, open }) => {
    await open();
    await expect(page.getByText(WARNING)).toBeVisible();
    await expect(page.getByRole('button', { name: 'Selecionar loja' })).toBeVisible();
    const download = page.waitForEvent('download');
    await page.getByRole('button', { name: 'Baixar Tutorial' }).click();
    expect((await download).suggestedFilename()).toBe('tutorial_veq.pdf');
    expect(String(await readFile(await (await download).path()))).toContain('%PDF');
    await expect(page.getByText('Baixando...')).toBeHidden();
  });

  test('a tutorial that doesn’t come holds up nothing', async ({ page, open, sandbox }) => {
    sandbox.mockResponse(TUTORIAL, { status: 500 });
    await open();
    await page.getByRole('button', { name: 'Baixar Tutorial' }).click();
    await expect.poll(() => sandbox.received(TUTORIAL)).toHaveLength(1);
    await expect(page.getByText('Baixando...')).toBeHidden();
    const held = sandbox.holdResponse(TUTORIAL);
    await page.getByRole('button', { name: 'Baixar Tutorial' }).click();
    await held.arrived();
    await page.getByRole('button', { name: 'Selecionar loja' }).click();
    await expect(page.getByText('Selecione a bandeira')).toBeVisible();
  });

  test.describe('on a phone', () => {
    test.use({ platform: 'android' });

    test("the tutorial opens in the phone's own viewer", async ({ page, open, phone }) => {
      await open();
      await page.getByRole('button', { name: 'Baixar Tutorial' }).click();
      await expect
        .poll(() => phone.calls('FileOpener.open'))
        .toEqual([
          expect.objectContaining({
            filePath: expect.stringMatching(/\/tutorial_veq\.pdf$/),
            contentType: 'application/pdf',
          }),
        ]);
    });
  });
});
