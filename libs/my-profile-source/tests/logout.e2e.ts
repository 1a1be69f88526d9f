import { expect, test } from '@sandbox/test';

test.use({ platform: 'android', settings: { VERSION: 'android - 2.40.6', ACTIVE_TAB: 'tools' } });

test('a logout removes the user from this phone and from the identity service', async ({
  page,
  open,
  phone,
}) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Fechar sessão' }).click();
  await page.getByRole('button', { name: 'Sim, fechar' }).click();
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  await expect(page).toHaveURL('/');

  expect(phone.analyticsEvents).toContain('LOGOUT_APP');
  expect(phone.calls('InAppBrowser.openInWebView')[0].url).toContain(
    '/saml/logout/marina.araujo%40murvanel.example?redirect_uri=',
  );
  expect(phone.calls('PushNotifications.unregister')).toHaveLength(1);
  const kept = await page.evaluate(() =>
    Object.fromEntries(
      ['settings', '@auth', '@session'].map((name) => [
        name,
        JSON.parse(localStorage.getItem(`CapacitorStorage.${name}`) ?? '{}'),
      ]),
    ),
  );
  expect(kept).toMatchObject({ '@auth': {}, '@session': {} });
  expect(kept.settings).toMatchObject({
    FIRST_TIME: true,
    USE_TERMS: false,
    VERSION: 'android - 2.40.6',
    ACTIVE_TAB: 'tools',
  });
  expect(JSON.stringify(kept)).not.toMatch(/MARAUJO|B031/);
});

test('the next user finds no documents of the last one, nor their customers', async ({
  page,
  open,
}) => {
  // The next two pages keep their documents on the phone.
  await open('/exchange-currency/approve');
  await expect(page.getByText('Cupom 30').first()).toBeVisible();
  await open('/approval-center');
  await expect(page.getByRole('button', { name: 'Pedido Fico' })).toBeVisible();
  await open('/my-profile');
  await page.getByRole('button', { name: 'Fechar sessão' }).click();
  await page.getByRole('button', { name: 'Sim, fechar' }).click();
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  const kept = (key: string) =>
    page.evaluate((key) => localStorage.getItem(`CapacitorStorage.${key}`), key);
  expect(JSON.parse((await kept('@approvalPomodule')) ?? '')).toEqual({ DISCARTED: [] });
  expect(await kept('@exCurrency')).toBeNull();
});

test('a logout that fails says so and can be tried again', async ({ page, open, phone }) => {
  phone.mockPlugin('InAppBrowser.openInWebView', () => {
    throw new Error('No browser');
  });
  await open('/my-profile');
  await page.getByRole('button', { name: 'Fechar sessão' }).click();
  await page.getByRole('button', { name: 'Sim, fechar' }).click();
  await expect(page.getByText('Erro ao encerrar sessão')).toBeVisible();
  await expect(page.getByText('Encerrando...')).toBeHidden();
});

test('the phone’s back button closes the question, and only then the page', async ({
  page,
  open,
  phone,
}) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Fechar sessão' }).click();
  const question = page.getByRole('dialog');
  await expect(question).toBeVisible();
  await phone.emit('backButton');
  await expect(question).toBeHidden();
  await expect(page).toHaveURL('/my-profile');
  await phone.emit('backButton');
  await expect(page).toHaveURL('/');
});

test('closing the question changes nothing', async ({ page, open }) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Fechar sessão' }).click();
  await page.getByRole('button', { name: 'Dispensar' }).click();
  await page.reload();
  await expect(page.getByText('Marina Araújo')).toBeVisible();
});
