import { button, clickButton, expect, test, waitForIdle } from '@sandbox/test';

const PERMISSION = 'POST /v2/auth/permission';
const HOME = 'B031 ∙ Tambaú';

test.describe('without a store on the phone', () => {
  test.use({ settings: { STORE: null } });

  test('the user starts in their own store, with the rights that hold there', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/my-profile');
    await expect(page.getByRole('button', { name: HOME })).toBeVisible();
    await expect.poll(() => sandbox.received(PERMISSION).length).toBe(2);
    const asked = sandbox.received(PERMISSION).map(({ body }) => body.selectedStore?.id);
    expect(asked).toEqual([undefined, 'B031']);
  });

  test('rights that arrive late don’t replace the store that the user has chosen meanwhile', async ({
    page,
    open,
    sandbox,
  }) => {
    const held = sandbox.holdResponse(PERMISSION, ({ body }) => !body.selectedStore);
    await open('/my-profile');
    await held.arrived();
    await page.getByRole('button', { name: 'Selecionar loja' }).click();
    await page.getByRole('button', { name: 'Quenby' }).click();
    await page.getByRole('button', { name: 'B034' }).click();
    await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
    await expect(page.getByRole('button', { name: 'B034 ∙ Manaíra' })).toBeVisible();
    await expect.poll(() => sandbox.received(PERMISSION).length).toBe(2);

    const answered = page.waitForResponse((it) => !it.request().postDataJSON()?.selectedStore);
    held.release();
    await (await answered).finished();
    await expect(page.getByRole('button', { name: 'B034 ∙ Manaíra' })).toBeVisible();
    expect(sandbox.received(PERMISSION)).toHaveLength(2);
  });
});

test('a session that the service refuses ends at the welcome screen', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(PERMISSION, { status: 401 });
  await open('/my-profile');
  const expired = page.getByRole('dialog', { name: 'Sua sessão expirou!' });
  await expect(expired.getByRole('button', { name: 'Dispensar' })).toBeHidden();
  await expired.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Encerrando...')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  // The next user may have no right to the page on which this session ended.
  expect(new URL(page.url()).pathname).toBe('/');
});

test('a user whose token expires works on without noticing', async ({ page, open, sandbox }) => {
  await open('/my-profile');
  await expect(page.getByText('Marina Araújo')).toBeVisible();
  sandbox.expireTokens('access');
  await page.getByRole('button', { name: 'Meus descontos' }).click();
  await expect(page.getByText('R$ 487,00')).toBeVisible();
  expect(sandbox.received('GET /v2/auth/refresh')).toHaveLength(1);
});

test('the app comes to rest where a service refuses the token, and the token can’t be refreshed', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse('GET /v2/auth/refresh', { status: 401 });
  sandbox.mockResponse('POST /v1/fetch/tasks/*', { status: 401 });
  await open();
  await expect(page.getByText('Olá, Marina')).toBeVisible();
  await waitForIdle(page, sandbox);
});

test('neither a failure of the service nor the page of a hotspot in its place ends the session', async ({
  page,
  open,
  sandbox,
}) => {
  for (const fault of [{ status: 500 }, { body: '<html>Aceite os termos</html>' }]) {
    sandbox.mockResponse(PERMISSION, { ...fault, times: 1 });
    await open('/my-profile');
    await expect(page.getByText('Marina Araújo')).toBeVisible();
    await expect(page.getByText('Sua sessão expirou!')).toBeHidden();
  }
});

test('one unreadable entry among the rights locks nobody out', async ({ page, open, sandbox }) => {
  sandbox.mockResponse(PERMISSION, {
    transform({ payload, permissions }) {
      payload.meta_data.managerRegions = [null];
      return { payload, permissions: [null, ...permissions] };
    },
  });
  await open('/');
  await expect(page.getByRole('button', { name: 'Central de Tarefas' })).toBeVisible();
});

test.describe('after an update', () => {
  test.use({ settings: { VERSION: 'web - 2.40.5' } });

  test('the user is told once to sign in again', async ({ page, open }) => {
    await open('/my-profile');
    await expect(
      page.getByRole('dialog', { name: 'Você instalou uma nova versão!' }),
    ).toBeVisible();
    await page.reload();
    await expect(page.getByText('Marina Araújo')).toBeVisible();
    await expect(page.getByText('Você instalou uma nova versão!')).toBeHidden();
  });
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('an outdated app leads to the new version', async ({ page, open, phone, sandbox }) => {
    sandbox.mockResponse('GET /v2/auth/version/*', { transform: () => ({ isUpdated: false }) });
    await open('/my-profile');
    await page.getByRole('button', { name: 'Sim, instalar' }).click();
    await expect(page.getByText('Nova versão disponível')).toBeHidden();
    await expect
      .poll(() => phone.calls('InAppBrowser.openInExternalBrowser'))
      .toEqual([{ url: expect.stringContaining('play.google.com') }]);
    await expect.poll(() => phone.analyticsEvents).toContain('ZADUVORIVU_OPEN_UPDATE');
  });

  test('a session that ends in front of the camera turns it off', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    sandbox.mockResponse(PERMISSION, { status: 401 });
    const check = sandbox.holdResponse(PERMISSION);
    await open('/tools/order-store');
    await clickButton(page, 'Escanear produto');
    await expect.poll(() => phone.calls('BarcodeScanner.startScan').length).toBe(1);
    check.release();
    await clickButton(page, 'Continuar');
    await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
    expect(phone.calls('BarcodeScanner.stopScan')).toHaveLength(1);
    // The camera for photos was never on. If it were told to stop, the app would turn with the phone from then on.
    expect(phone.calls('CameraPreview.stop')).toEqual([]);
  });

  test('a lost connection is shown until it is back', async ({ page, open, phone }) => {
    await open('/my-profile');
    await expect(page.getByText('Marina Araújo')).toBeVisible();
    const offline = { connected: false, connectionType: 'none' };
    phone.mockPlugin('Network.getStatus', offline);
    await phone.emit('networkStatusChange', offline);
    await expect(page.getByText('Você não está conectado a internet')).toBeVisible();

    phone.mockPlugin('Network.getStatus', { connected: true, connectionType: 'wifi' });
    await expect(page.getByText('Conexão reestabelecida')).toBeVisible();
    await expect(page.getByText('Você não está conectado a internet')).toBeHidden();
    await expect(page.getByText('Conexão reestabelecida')).toBeHidden();
  });

  test('a Wi-Fi that the phone calls offline counts as online while the service answers', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    const offline = page.getByText('Você não está conectado a internet');
    phone.mockPlugin('Network.getStatus', { connected: false, connectionType: 'wifi' });
    // The browser calls the connection slow, so the app rates it as weak.
    await page.addInitScript(() =>
      Object.defineProperty(navigator, 'connection', { value: { effectiveType: '2g' } }),
    );
    await page.clock.install();
    await open('/my-profile');
    await expect.poll(() => sandbox.received(PERMISSION).length).toBeGreaterThan(0);
    await expect(offline).toBeHidden();

    await page.route('**/ping', (route) => route.abort());
    await page.clock.fastForward(10_000);
    await expect(offline).toBeVisible();
    await page.unroute('**/ping');
    await page.clock.fastForward(10_000);
    await expect(page.getByText('Conexão reestabelecida')).toBeVisible();
    await expect(offline).toBeHidden();
    // The page begins under both strips; the first soon goes.
    const weak = page.getByText('Você está utilizando uma conexão fraca');
    await expect(weak).toBeVisible();
    const back = await button(page, 'Tela anterior').boundingBox();
    const lowest = await weak.boundingBox();
    expect(back?.y).toBeGreaterThanOrEqual((lowest?.y ?? Infinity) + (lowest?.height ?? 0));
  });
});
