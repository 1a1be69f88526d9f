import { button, expect, type Page, test } from '@sandbox/test';

const open = async (page: Page) => {
  await page.goto('/gallery?so=camera');
  await page.getByRole('button', { name: 'Fotografar' }).click();
};
const calls = (page: Page) => page.getByRole('status', { name: 'Chamadas' });
const isSeeThrough = (page: Page) =>
  page.evaluate(() => getComputedStyle(document.body).backgroundColor === 'rgba(0, 0, 0, 0)');

test.describe('with a live preview', () => {
  test.use({ platform: 'android' });

  test('only the last of several shots is handed over', async ({ page, phone }) => {
    await open(page);
    await expect.poll(() => phone.calls('CameraPreview.start')).toHaveLength(1);
    expect(phone.calls('CameraPreview.start')[0]).toMatchObject({
      parent: 'content',
      position: 'rear',
      toBack: true,
    });
    expect(await isSeeThrough(page)).toBe(true);

    // The shots are the words "first" and "second" in Base64.
    phone.mockPlugin('CameraPreview.captureSample', { value: 'Zmlyc3Q=' });
    await button(page, 'Tirar foto').click();
    await expect(page.getByRole('img', { name: 'Foto tirada' })).toBeVisible();
    await expect.poll(() => isSeeThrough(page)).toBe(false);

    await button(page, 'Repetir').click();
    phone.mockPlugin('CameraPreview.captureSample', { value: 'c2Vjb25k' });
    await button(page, 'Tirar foto').click();
    await button(page, 'Confirmar').click();
    await expect(calls(page)).toHaveText('c2Vjb25k, voltar');
    expect(phone.calls('CameraPreview.captureSample')).toEqual([{ quality: 50 }, { quality: 50 }]);
    expect(await isSeeThrough(page)).toBe(false);
  });

  test('a shot that fails can be tried again', async ({ page, phone }) => {
    phone.mockPlugin('CameraPreview.captureSample', () => {
      throw new Error('Camera is busy');
    });
    await open(page);
    await button(page, 'Tirar foto').click();
    await expect(page.getByText('Erro ao capturar foto.')).toBeVisible();
    phone.mockPlugin('CameraPreview.captureSample', { value: 'c2Vjb25k' });
    await button(page, 'Tirar foto').click();
    await expect(button(page, 'Confirmar')).toBeVisible();
  });

  test('a phone that falls asleep during a shot can take it again, or leave', async ({
    page,
    phone,
  }) => {
    await page.clock.install();
    await open(page);
    phone.mockPlugin('CameraPreview.captureSample', () => new Promise(() => {}));
    await button(page, 'Tirar foto').click();
    await expect.poll(() => phone.calls('CameraPreview.captureSample')).toHaveLength(1);
    await page.clock.runFor(5000);
    await expect(page.getByText('Erro ao capturar foto.')).toBeVisible();
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await expect(calls(page)).toHaveText('voltar');
  });

  test('who leaves during a shot isn’t told that it failed', async ({ page, phone }) => {
    await page.clock.install();
    await open(page);
    phone.mockPlugin('CameraPreview.captureSample', () => new Promise(() => {}));
    await button(page, 'Tirar foto').click();
    await expect.poll(() => phone.calls('CameraPreview.captureSample')).toHaveLength(1);
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    // The camera closes once it gives up the shot.
    await page.clock.runFor(5000);
    await expect(calls(page)).toHaveText('voltar');
    // Counted once: a notice would soon go by itself.
    expect(await page.getByText('Erro ao capturar foto.').count()).toBe(0);
  });

  for (const [trouble, stops] of [
    // A part of the camera may be on.
    ['fails to start', 1],
    // A camera that isn't on must not be told to stop: from then on, Android would let the app turn with the phone.
    ['is refused', 0],
  ] as const) {
    test(`a camera that ${trouble} says so and closes; the phone is told to stop it ${stops} times`, async ({
      page,
      phone,
    }) => {
      phone.allowsCamera = stops > 0;
      phone.mockPlugin('CameraPreview.start', () => {
        throw new Error('No camera');
      });
      await open(page);
      await expect(page.getByText('Não foi possível iniciar a câmera.')).toBeVisible();
      await expect(calls(page)).toHaveText('voltar');
      expect(await isSeeThrough(page)).toBe(false);
      expect(phone.calls('CameraPreview.stop')).toHaveLength(stops);
    });
  }

  test('on a phone without a camera, the live picture is never started: it would end the app', async ({
    page,
    phone,
  }) => {
    phone.mockPlugin('BarcodeScanner.isSupported', { supported: false });
    await open(page);
    await expect(page.getByText('Não foi possível iniciar a câmera.')).toBeVisible();
    await expect(calls(page)).toHaveText('voltar');
    expect(phone.calls('CameraPreview.start')).toEqual([]);
  });

  test('the back button drops the still and stops the camera', async ({ page, phone }) => {
    phone.mockPlugin('CameraPreview.stop', () => {
      throw new Error('Camera is not running');
    });
    await open(page);
    await button(page, 'Tirar foto').click();
    await expect(button(page, 'Confirmar')).toBeVisible();
    await page.evaluate(() => {
      const register = (_: number, handler: () => void) => handler();
      document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
    });
    await expect(calls(page)).toHaveText('voltar');
    expect(phone.calls('CameraPreview.stop').length).toBeGreaterThan(0);
  });
});

test.describe('with the camera app of the system', () => {
  test.use({ platform: 'ios' });

  test('the photo of the camera app is handed over', async ({ page, phone }) => {
    phone.mockPlugin('Camera.getPhoto', { base64String: 'Zm90bw==' });
    await open(page);
    await expect(calls(page)).toHaveText('Zm90bw==, voltar');
    expect(phone.calls('Camera.getPhoto')).toEqual([
      {
        quality: 50,
        width: 1280,
        height: 1280,
        allowEditing: false,
        resultType: 'base64',
        source: 'CAMERA',
        promptLabelCancel: 'Voltar',
        promptLabelPhoto: 'Capturar',
        promptLabelPicture: 'Foto',
      },
    ]);
  });

  for (const [error, notices] of [
    ['User cancelled photos app', 0],
    ['No space left', 1],
  ] as const) {
    test(`after the error "${error}" the camera closes, with ${notices} notices`, async ({
      page,
      phone,
    }) => {
      phone.mockPlugin('Camera.getPhoto', () => {
        throw new Error(error);
      });
      await open(page);
      await expect(calls(page)).toHaveText('voltar');
      await expect(page.getByText('Erro ao capturar foto.')).toHaveCount(notices);
    });
  }
});
