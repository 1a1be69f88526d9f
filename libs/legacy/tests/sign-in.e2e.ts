import { expect, type Page, type Phone, swipe, test } from '@sandbox/test';

test.use({
  person: null,
  settings: { FIRST_TIME: false, USE_TERMS: true, PRIVACY_TERMS: true },
});

const signIn = (page: Page) => page.getByRole('button', { name: 'Entrar com Murvanel' });

async function openPopup(page: Page): Promise<Page> {
  const popup = page.waitForEvent('popup');
  await signIn(page).click();
  return popup;
}

const TRY_AGAIN = 'Não foi possível entrar. Verifique sua conexão e tente novamente.';
const NO_ACCESS = 'Sua conta ainda não tem acesso ao app. Peça a liberação ao seu gestor.';

for (const [refusal, pattern, fault, notice] of [
  ['an unknown user', 'POST /v1/oauth2/session', { status: 404 }, NO_ACCESS],
  ['a user without registration', 'POST /v1/oauth2/session', { status: 206 }, NO_ACCESS],
  ['a failing sign-on', 'POST /v1/oauth2/session', { status: 500 }, TRY_AGAIN],
  ['a lost connection', 'POST /v1/oauth2/session', { failure: 'interrupted response' }, TRY_AGAIN],
  ["a refusal by the app's own service", 'GET /v2/auth/login', { status: 401 }, TRY_AGAIN],
] as const) {
  test(`${refusal} doesn’t open the app, not even after a restart`, async ({
    page,
    open,
    sandbox,
  }) => {
    const mend = sandbox.mockResponse(pattern, fault);
    await open();
    await (await openPopup(page)).getByText('Marina Araújo').click();
    await expect(page.getByText(notice)).toBeVisible();
    await page.reload();
    await expect(signIn(page)).toBeVisible();
    mend();

    await (await openPopup(page)).getByText('Marina Araújo').click();
    await expect(signIn(page)).toBeHidden();
  });
}

test('a token from any window but the popup is not taken', async ({ page, open, sandbox }) => {
  await open();
  const popup = await openPopup(page);
  await page.evaluate(() => {
    const token = { access_token: 'forged', token_type: 'Bearer', expires_in: '3600' };
    window.postMessage({ origin: location.origin, ...token }, '*');
  });
  await popup.getByText('Marina Araújo').click();
  await expect(signIn(page)).toBeHidden();
  expect(sandbox.received('POST /v1/oauth2/session')).toHaveLength(1);
});

test('a second sign-in page left open does not end the session', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  const [first, second] = [await openPopup(page), await openPopup(page)];
  await first.getByText('Marina Araújo').click();
  await expect(page.getByText('Olá, Marina')).toBeVisible();
  sandbox.mockResponse('GET /v2/auth/login', { status: 500 });
  await second.getByText('Diego Nascimento').click();
  await expect.poll(() => page.context().pages().length, 'it closes itself too').toBe(1);
  await page.reload();
  await expect(page.getByText('Central de Tarefas')).toBeVisible();
});

test('a second try to sign in works while the first one hangs', async ({ page, open, sandbox }) => {
  await open();
  const [first, second] = [await openPopup(page), await openPopup(page)];
  const hanging = sandbox.holdResponse('GET /v2/auth/login');
  await first.getByText('Marina Araújo').click();
  await hanging.arrived();
  await second.getByText('Diego Nascimento').click();
  await hanging.arrived(2);
  // Only the second try gets its answer.
  hanging.releaseOne(1);
  await expect(page.getByText('Olá, Diego')).toBeVisible();
  hanging.release();
  await page.reload();
  await expect(page.getByText('Olá, Diego')).toBeVisible();
});

test.describe('after an update', () => {
  test.use({
    settings: { FIRST_TIME: false, USE_TERMS: true, PRIVACY_TERMS: true, VERSION: 'web - 2.40.5' },
  });

  test('a user who has just signed in is not told to sign in again', async ({
    page,
    open,
    sandbox,
  }) => {
    await open();
    await (await openPopup(page)).getByText('Marina Araújo').click();
    await expect(page.getByText('Olá, Marina')).toBeVisible();
    await expect.poll(() => sandbox.received('GET /v2/auth/version/*').length).toBeGreaterThan(0);
    await expect(page.getByText('Você instalou uma nova versão!')).toBeHidden();
  });
});

test('a visitor sees the banners and comes back to the sign-in page', async ({ page, open }) => {
  await open();
  await page.getByRole('button', { name: 'Entrar como visitante' }).click();
  await expect(page.getByRole('heading', { name: 'Conheça a nossa rede de lojas' })).toBeVisible();

  await page.context().route('https://*.example/**', (route) => route.fulfill({ body: 'Loja' }));
  for (const banner of ['Quenby', 'Jemb']) {
    const site = page.context().waitForEvent('page');
    await page.getByRole('button', { name: banner }).click();
    await expect(await site).toHaveURL(`https://www.${banner.toLowerCase()}.example`);
  }

  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(signIn(page)).toBeVisible();
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  async function openBrowser(page: Page, phone: Phone, tap: 'click' | 'dblclick' = 'click') {
    await signIn(page)[tap]();
    await expect.poll(() => phone.browser?.url()).toContain('/authorize/microsoft_saml');
  }

  test('the user signs in over the app, and the phone is known to the push service', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    const lines: string[] = [];
    page.on('console', (line) => lines.push(line.text()));
    phone.pushToken = 'push-token-of-this-phone';
    await open();
    await openBrowser(page, phone);
    await phone.browser?.close();
    await openBrowser(page, phone, 'dblclick');

    // A token in the address of a foreign page must not count.
    const elsewhere = 'https://elsewhere.example/#access_token=forged';
    await phone.emit('browserPageNavigationCompleted', { url: elsewhere });
    await phone.browser?.getByText('Marina Araújo').click();
    await expect(signIn(page)).toBeHidden();
    await expect.poll(() => phone.browser).toBeUndefined();
    expect(phone.calls('InAppBrowser.openInWebView'), 'a double tap opens one').toHaveLength(2);
    expect(sandbox.received('POST /v1/oauth2/session')).toHaveLength(1);
    await expect.poll(() => phone.analyticsEvents.filter((it) => it === 'LOGIN_')).toHaveLength(1);

    await expect
      .poll(() => page.evaluate(() => localStorage.getItem('CapacitorStorage.settings')))
      .toContain('push-token-of-this-phone');
    expect(lines.join()).not.toContain('push-token-of-this-phone');
  });

  test('a notice tells at once of a failed sign-in, and only a successful one is counted', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    phone.mockPlugin('PushNotifications.checkPermissions', { receive: 'prompt' });
    phone.mockPlugin('PushNotifications.requestPermissions', () => new Promise(() => {}));
    sandbox.mockResponse('GET /v2/auth/login', { status: 500, times: 1 });
    await open();
    await openBrowser(page, phone);
    await phone.browser?.getByText('Marina Araújo').click();
    await expect.poll(() => phone.browser).toBeUndefined();
    await expect(page.getByText(TRY_AGAIN)).toBeVisible();

    phone.mockPlugin('PushNotifications.requestPermissions', { receive: 'granted' });
    await openBrowser(page, phone);
    await phone.browser?.getByText('Marina Araújo').click();
    await expect(page.getByText('Olá, Marina')).toBeVisible();
    expect(phone.analyticsEvents.filter((name) => name === 'LOGIN_')).toHaveLength(1);
  });

  test('the page for the sign-in closes before the question about notifications is answered', async ({
    page,
    open,
    phone,
  }) => {
    phone.mockPlugin('PushNotifications.checkPermissions', { receive: 'prompt' });
    // Android hands the answer over once the app is on top again.
    phone.mockPlugin('PushNotifications.requestPermissions', async () => {
      await phone.browser?.waitForEvent('close', { timeout: 0 });
      return { receive: 'granted' };
    });
    await open();
    await openBrowser(page, phone);
    await phone.browser?.getByText('Marina Araújo').click();
    await expect.poll(() => phone.browser).toBeUndefined();
    await expect(page.getByText('Olá, Marina')).toBeVisible();
    await expect.poll(() => phone.calls('PushNotifications.register')).toHaveLength(1);
  });

  test.describe('on an iPhone', () => {
    test.use({ platform: 'ios' });
    test('the app stays awake under the page for the sign-in, and closes it', async ({
      page,
      open,
      phone,
    }) => {
      await open();
      await openBrowser(page, phone);
      // If the page took the app's place, an iPhone would put the app to sleep, and nobody would read the token.
      await phone.browser?.getByText('Marina Araújo').click();
      await expect(signIn(page)).toBeHidden();
      await expect.poll(() => phone.browser).toBeUndefined();
    });
  });

  test('a user who refuses notifications can still sign in', async ({ page, open, phone }) => {
    phone.mockPlugin('PushNotifications.checkPermissions', { receive: 'denied' });
    await open();
    await openBrowser(page, phone);
    await phone.browser?.getByText('Marina Araújo').click();
    await expect(signIn(page)).toBeHidden();
    await expect.poll(() => phone.browser).toBeUndefined();
    expect(phone.calls('PushNotifications.register')).toHaveLength(0);
  });
});

for (const [platform, way, goBack] of [
  ['android', 'the back button', (_: Page, phone: Phone) => phone.emit('backButton')],
  ['ios', 'a swipe from the edge', (page: Page) => swipe(page, { x: 6, y: 400 }, 200)],
] as const) {
  test.describe(`on a phone with ${platform}`, () => {
    test.use({ platform });

    test(`${way} leads from the banners to the sign-in page`, async ({ page, open, phone }) => {
      await open();
      await page.getByRole('button', { name: 'Entrar como visitante' }).click();
      await expect(page.getByRole('heading', { name: 'Conheça a nossa rede' })).toBeVisible();
      await goBack(page, phone);
      await expect(signIn(page)).toBeVisible();
    });
  });
}
