import { expect, type Page, type Phone, test, waitForIdle } from '@sandbox/test';

test.use({ platform: 'android' });

const UPLOAD = 'POST /v2/upload';
const DELETE = 'POST /v2/delete';
/** The field whose photo is stored while the user goes on with the form. */
const AT_ONCE = 'Enviada na hora';
/** The field whose photo is stored when the form is sent. */
const LATER = 'Enviada com o formulário';

const open = (page: Page) => page.goto('/gallery?so=photo-field');
const field = (page: Page, title: string) => page.getByRole('region', { name: title, exact: true });
const photo = (page: Page, title: string) => field(page, title).getByRole('img', { name: 'Foto' });
const button = (page: Page, title: string, name: string) =>
  field(page, title).getByRole('button', { name });
const send = (page: Page, title: string) =>
  page.getByRole('button', { name: `Enviar: ${title}`, exact: true });
const sent = (page: Page, title: string) => page.getByLabel(`Recebido: ${title}`);

/**
 * Takes a photo. The field's button opens the camera, which covers the page and has a button of the same name.
 * @param meanwhile runs between the shot and its confirmation
 */
async function take(page: Page, title: string, meanwhile?: () => void) {
  await field(page, title).getByRole('button', { name: 'Tirar foto' }).click();
  await expect(field(page, title)).toBeHidden();
  await page.getByRole('button', { name: 'Tirar foto', exact: true }).first().click();
  meanwhile?.();
  await page.getByRole('button', { name: 'Confirmar' }).click();
}

test('a photo is stored while the user goes on, and the form can be sent only after that', async ({
  page,
  sandbox,
}) => {
  await open(page);
  const late = sandbox.holdResponse(UPLOAD);
  await take(page, AT_ONCE);
  await expect(photo(page, AT_ONCE)).toHaveAttribute('src', /^blob:/);
  await expect(send(page, AT_ONCE)).toBeDisabled();
  late.release();
  await send(page, AT_ONCE).click();
  await expect(sent(page, AT_ONCE)).toHaveText(/^agora\/789_\d+\.jpeg$/);
});

test('a photo that is removed while it is stored does not come back, and is deleted from the storage', async ({
  page,
  sandbox,
}) => {
  await open(page);
  const late = sandbox.holdResponse(UPLOAD);
  await take(page, AT_ONCE);
  await late.arrived();
  await field(page, AT_ONCE).getByRole('button', { name: 'Remover' }).click();
  late.release();
  await expect.poll(() => sandbox.received(DELETE).length).toBe(1);
  await expect(photo(page, AT_ONCE)).toBeHidden();
  expect(sandbox.received(DELETE)[0]?.body.filename).toMatch(/^agora\/789_/);
});

test('a photo that can not be stored is dropped, and leaves the one before it', async ({
  page,
  sandbox,
}) => {
  const failure = page.getByText('Não foi possível salvar a foto. Tente novamente.');
  const stored = () => sandbox.received(UPLOAD).at(-1)?.body.filename;
  await open(page);
  sandbox.mockResponse(UPLOAD, { status: 500, times: 1 });
  await take(page, AT_ONCE);
  await expect(failure).toBeVisible();
  await expect(photo(page, AT_ONCE)).toBeHidden();

  // A second photo takes the place of the first, which is deleted.
  await take(page, AT_ONCE);
  await expect(send(page, AT_ONCE)).toBeEnabled();
  const first = stored();
  await take(page, AT_ONCE);
  await expect.poll(() => sandbox.received(DELETE).length).toBe(1);
  expect(sandbox.received(DELETE)[0]?.body.filename).toContain(first);

  // The third photo can't be stored: the form keeps the second.
  const second = stored();
  sandbox.mockResponse(UPLOAD, { status: 500 });
  await take(page, AT_ONCE);
  await expect.poll(() => sandbox.received(UPLOAD).length).toBe(4);
  await send(page, AT_ONCE).click();
  await expect(sent(page, AT_ONCE)).toContainText(second);
  // A picture that could not be loaded has no width.
  const width = () => photo(page, AT_ONCE).evaluate((it: HTMLImageElement) => it.naturalWidth);
  await expect.poll(width).toBeGreaterThan(0);

  // The user removes the fourth while it is being stored: the second comes into sight again.
  const late = sandbox.holdResponse(UPLOAD);
  await take(page, AT_ONCE);
  await late.arrived();
  await button(page, AT_ONCE, 'Remover').click();
  await expect(send(page, AT_ONCE)).toBeEnabled();
  await expect.poll(width).toBeGreaterThan(0);
  expect(sandbox.received(DELETE)).toHaveLength(1);
});

for (const title of [AT_ONCE, LATER]) {
  test(`a photo that is removed before the phone has read it leaves the one before it: ${title}`, async ({
    page,
    sandbox,
  }) => {
    await open(page);
    await button(page, title, 'Selecione').click();
    await expect(send(page, title)).toBeEnabled();
    // The phone never ends reading the next picture.
    await page.evaluate(() => {
      window.createImageBitmap = () => new Promise(() => {});
    });
    await button(page, title, 'Selecione').click();
    await expect(photo(page, title)).toBeHidden();
    await button(page, title, 'Remover').click();
    await expect(photo(page, title)).toBeVisible();
    await send(page, title).click();
    await expect(sent(page, title)).toHaveText(/789_/);
    expect(sandbox.received(DELETE)).toEqual([]);
  });
}

test('a large picture of the library is sent smaller, with the rest of the form', async ({
  page,
  phone,
  sandbox,
}) => {
  await open(page);
  const large = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 3200, height: 2400 });
    canvas.getContext('2d')?.fillRect(0, 0, 1000, 1000);
    return canvas.toDataURL('image/png').split(',')[1];
  });
  phone.mockPlugin('Filesystem.readFile', { data: large });
  await field(page, LATER).getByRole('button', { name: 'Selecione' }).click();
  await expect(photo(page, LATER)).toBeVisible();
  expect(sandbox.received(UPLOAD)).toHaveLength(0);
  await send(page, LATER).click();
  await expect(sent(page, LATER)).toHaveText(/^depois\/789_/);
  const size = await page.evaluate(async (file) => {
    const picture = await createImageBitmap(await (await fetch(file)).blob());
    return [picture.width, picture.height];
  }, sandbox.received(UPLOAD)[0]?.body.file);
  expect(size).toEqual([1600, 1200]);
});

test('the user is told when the photo library can’t be opened, but not when they have closed it', async ({
  page,
  phone,
}) => {
  const refuse = (reason: string) =>
    phone.mockPlugin('Camera.getPhoto', () => {
      throw new Error(reason);
    });
  const pick = (title: string) =>
    field(page, title).getByRole('button', { name: 'Selecione' }).click();
  const failure = page.getByText('Erro ao coletar a foto.');
  await open(page);
  refuse('User cancelled photos app');
  await pick(LATER);
  await expect.poll(() => phone.calls('Camera.getPhoto')).toHaveLength(1);
  phone.mockPlugin('Camera.getPhoto', { path: 'picked.png' });
  await pick(LATER);
  await expect(photo(page, LATER)).toBeVisible();
  await expect(failure).toBeHidden();

  refuse('User denied access to photos');
  await pick(AT_ONCE);
  await expect(failure).toBeVisible();
});

for (const [platform, camera, options] of [
  ['android', 'CameraPreview.start', { position: 'rear' }],
  ['ios', 'Camera.getPhoto', { source: 'CAMERA' }],
] as const) {
  test.describe(`on ${platform}`, () => {
    test.use({ platform });

    test('a user who has refused the camera is told how to allow it, and can still choose photos', async ({
      page,
      phone,
    }) => {
      phone.allowsCamera = false;
      await open(page);
      await button(page, LATER, 'Selecione').click();
      await expect(photo(page, LATER)).toBeVisible();
      expect(phone.calls('Camera.requestPermissions')).toEqual([]);
      await button(page, AT_ONCE, 'Tirar foto').click();
      await expect(
        page.getByText('Permita o uso da câmera nas configurações do aparelho.'),
      ).toBeVisible();
      phone.allowsCamera = true;
      await button(page, AT_ONCE, 'Tirar foto').click();
      await expect.poll(() => phone.calls(camera).at(-1)).toMatchObject(options);
    });
  });
}

test('after a double tap on the camera button, Android asks for the permission only once', async ({
  page,
  phone,
  sandbox,
}) => {
  const asked: ((answer: unknown) => void)[] = [];
  phone.mockPlugin('Camera.requestPermissions', () => {
    const answer = new Promise((resolve) => asked.push(resolve));
    // The second question ends at once, and its answer goes to the first.
    if (asked.length > 1) asked.shift()?.({ camera: 'prompt' });
    return answer;
  });
  await open(page);
  await button(page, LATER, 'Tirar foto').dblclick();
  await expect.poll(() => asked.length).toBe(1);
  await waitForIdle(page, sandbox);
  // `toBeHidden` would wait until the notice goes away by itself.
  expect(await page.getByText('Permita o uso da câmera').isVisible()).toBe(false);
  asked.shift()?.({ camera: 'granted' });
  await expect.poll(() => phone.calls('CameraPreview.start')).toHaveLength(1);
});

test.describe('a picture that an iPhone first has to fetch from the cloud', () => {
  test.use({ platform: 'ios' });

  /** Begins to choose a picture. Gives a function by which the phone hands the picture over. */
  async function pickLate(page: Page, phone: Phone, title: string) {
    let settle = (_: unknown) => {};
    phone.mockPlugin('Camera.getPhoto', () => new Promise((resolve) => (settle = resolve)));
    const before = phone.calls('Camera.getPhoto').length;
    await button(page, title, 'Selecione').click();
    await expect.poll(() => phone.calls('Camera.getPhoto')).toHaveLength(before + 1);
    await expect(send(page, title)).toBeDisabled();
    return (answer: unknown) => settle(answer);
  }
  const PICTURE = { path: 'picked.png' };
  const SHOT = 'c2hvdA==';

  for (const title of [AT_ONCE, LATER]) {
    test(`the form waits for the picture: ${title}`, async ({ page, phone, sandbox }) => {
      await open(page);
      const answer = await pickLate(page, phone, title);
      // An iPhone would give the late picture to whatever is asked for next.
      for (const way of ['Tirar foto', 'Selecione']) {
        await expect(button(page, title, way)).toBeDisabled();
      }
      answer(PICTURE);
      await send(page, title).click();
      await expect(sent(page, title)).toHaveText(/789_/);
      expect(sandbox.received(UPLOAD)).toHaveLength(1);
    });

    test(`the user gives the picture up and keeps the photo before it: ${title}`, async ({
      page,
      phone,
      sandbox,
    }) => {
      await open(page);
      await button(page, title, 'Selecione').click();
      await expect(send(page, title)).toBeEnabled();
      const before = await photo(page, title).getAttribute('src');
      const answer = await pickLate(page, phone, title);
      await button(page, title, 'Remover').click();
      answer(PICTURE);
      await expect.poll(() => phone.calls('Filesystem.readFile')).toHaveLength(2);
      await send(page, title).click();
      await expect(sent(page, title)).toHaveText(/789_/);
      await expect(photo(page, title)).toHaveAttribute('src', String(before));
      expect(sandbox.received(UPLOAD)).toHaveLength(1);
      expect(sandbox.received(DELETE)).toEqual([]);
    });
  }

  test('a picture that was given up does not replace a photo that was taken instead', async ({
    page,
    phone,
    sandbox,
  }) => {
    await open(page);
    const answer = await pickLate(page, phone, AT_ONCE);
    await button(page, AT_ONCE, 'Remover').click();
    // The phone still fetches the picture. Until it has come, the app's own camera takes the photos.
    phone.mockPlugin('CameraPreview.captureSample', { value: SHOT });
    await take(page, AT_ONCE, () => answer(PICTURE));
    await send(page, AT_ONCE).click();
    await expect(sent(page, AT_ONCE)).toHaveText(/789_/);
    expect(sandbox.received(UPLOAD)[0]?.body.file).toContain(SHOT);

    // After that, photos are taken with the camera of the iPhone again.
    await button(page, AT_ONCE, 'Tirar foto').click();
    await expect.poll(() => phone.calls('Camera.getPhoto').at(-1)?.source).toBe('CAMERA');
  });

  test('a picture that never comes gives a message, and the photo before it stays', async ({
    page,
    phone,
  }) => {
    await open(page);
    await button(page, LATER, 'Selecione').click();
    await expect(send(page, LATER)).toBeEnabled();
    const answer = await pickLate(page, phone, LATER);
    answer(Promise.reject(new Error('Error loading image')));
    await expect(
      page.getByText('A foto ainda não está neste aparelho. Tente novamente em instantes.'),
    ).toBeVisible();
    await expect(photo(page, LATER)).toBeVisible();
    await expect(send(page, LATER)).toBeEnabled();
  });
});

test.describe('in a browser', () => {
  test.use({ platform: 'web' });

  test('no photo is taken', async ({ page }) => {
    await open(page);
    await field(page, AT_ONCE).getByRole('button', { name: 'Tirar foto' }).click();
    await field(page, AT_ONCE).getByRole('button', { name: 'Selecione' }).click();
    await expect(field(page, AT_ONCE)).toBeVisible();
    await expect(photo(page, AT_ONCE)).toBeHidden();
  });
});
