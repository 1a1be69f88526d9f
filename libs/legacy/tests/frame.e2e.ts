import {
  clickButton,
  dragFinger,
  expect,
  type Page,
  swipe,
  test,
  waitForIdle,
} from '@sandbox/test';

test('a returning user sees neither the terms nor the sign-in page, not even for a moment', async ({
  page,
  open,
}) => {
  await page.addInitScript(() => {
    const seen: string[] = [];
    Object.assign(window, { seen });
    new MutationObserver(() => seen.push(document.body?.textContent ?? '')).observe(document, {
      childList: true,
      subtree: true,
    });
  });
  await open('/my-profile');
  await expect(page.getByText('Marina Araújo')).toBeVisible();
  const seen = await page.evaluate(() => (window as unknown as { seen: string[] }).seen.join());
  expect(seen).not.toMatch(/Começar|Aceitar|Entrar com Murvanel/);
});

for (const address of ['/caminho/que/nao/existe', '/receive-protocol/x']) {
  test(`${address}, an address that does not exist, leads home`, async ({ page, open }) => {
    await open(address);
    await expect(page.getByText('Página não encontrada')).toBeVisible();
    await page.getByRole('button', { name: 'Ir para o início' }).click();
    await expect(page).toHaveURL('/');
  });
}

test('back from a page that was opened by its address leads home', async ({ page, open }) => {
  await open('/my-profile/veq/consult');
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(page).toHaveURL('/');
  await expect(page.getByText('Olá, Marina')).toBeVisible();
});

test('after each page change, a screen reader goes on from the new heading', async ({
  page,
  open,
}) => {
  const heading = (name: string | RegExp) => page.getByRole('heading', { name, level: 1 });
  // iPhones lack `checkVisibility` before iOS 17.4.
  await page.addInitScript(() => Reflect.deleteProperty(Element.prototype, 'checkVisibility'));
  await open();
  await page.getByRole('button', { name: 'Central de Tarefas' }).click();
  await expect(heading('Central de Tarefas')).toBeFocused();
  await page.getByRole('button', { name: 'Reabastecimento' }).click();
  await expect(heading('Reabastecimento')).toBeFocused();
  await page.getByRole('button', { name: 'Padaria' }).click();
  await expect(heading('Padaria')).toBeFocused();
  await page.goBack();
  await expect(heading('Reabastecimento')).toBeFocused();
  await page.goBack();
  await expect(heading('Central de Tarefas')).toBeFocused();
  await page.goBack();
  await expect(heading(/^Olá/)).toBeFocused();
});

test.describe('on an iPhone', () => {
  test.use({ platform: 'ios' });

  test('a swipe from the left edge leads one page back, wherever the user is', async ({
    page,
    open,
  }) => {
    const heading = (name: string | RegExp) => page.getByRole('heading', { name, level: 1 });
    const swipeBack = () => swipe(page, { x: 6, y: 400 }, 200, 30);
    await open();
    await clickButton(page, /^Central de Tarefas/);
    await clickButton(page, /^Reabastecimento/);
    await clickButton(page, /^Padaria/);
    await expect(heading('Padaria')).toBeVisible();
    await swipeBack();
    await expect(heading('Reabastecimento')).toBeVisible();
    // Scrolling, or a swipe in the middle of the page, is no way back.
    await swipe(page, { x: 6, y: 600 }, 100, -300);
    await swipe(page, { x: 120, y: 400 }, 200);
    await expect(heading('Reabastecimento')).toBeVisible();
    await swipeBack();
    await expect(heading('Central de Tarefas')).toBeVisible();
    await swipeBack();
    await expect(heading(/^Olá/)).toBeVisible();
  });

  test('a thumb that scrolls there and back, or marks a text, leaves the page in place', async ({
    page,
    open,
    sandbox,
  }) => {
    const [start, end] = [
      { x: 20, y: 400 },
      { x: 110, y: 410 },
    ];
    await open('/menu/task/center/taskcenter');
    const heading = page.getByRole('heading', { name: 'Central de Tarefas', level: 1 });
    // What is touched must still be there when the finger lifts.
    await waitForIdle(page, sandbox);
    await dragFinger(page, start, { x: 70, y: 200 }, end);
    await waitForIdle(page, sandbox);
    await expect(heading).toBeVisible();
    await heading.evaluate((it) => {
      const markText = () => getSelection()?.selectAllChildren(it);
      document.addEventListener('touchmove', markText, { once: true });
    });
    await dragFinger(page, start, end);
    await waitForIdle(page, sandbox);
    await expect(heading).toBeVisible();
    // As a swipe, the same way leads back.
    await dragFinger(page, start, end);
    await expect(heading).toBeHidden();
  });
});

test.describe('with moving pages', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('Ionic’s own swipe back, which would skip a module’s own pages, is off', async ({
    page,
    open,
  }) => {
    await open();
    const home = page.getByText('Olá, Marina');
    await clickButton(page, 'Meu perfil');
    await expect(home).toBeHidden();
    await swipe(page, { x: 4, y: 400 }, 340);
    // The home would come into sight as soon as the swipe begins.
    await expect(home).toBeHidden();
  });

  test('a step back while a page still opens causes no crash', async ({ page, open }) => {
    // Other tests switch off the movement between pages by this object.
    await page.addInitScript(() => Object.assign(window, { Ionic: undefined }));
    const errors: string[] = [];
    page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
    await open('/menu/task/center/taskcenter');
    const card = page.getByRole('button', { name: 'Reabastecimento' });
    // Each time, the step back comes a little later in the opening of the page.
    for (let wait = 0; wait <= 50; wait += 10) {
      await card.evaluate(async (it: HTMLElement, wait) => {
        it.click();
        await new Promise((resolve) => setTimeout(resolve, wait));
        history.back();
      }, wait);
    }
    await expect(card).toBeVisible();
    expect(errors).toEqual([]);
  });
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('a screen that breaks is reported and leads home', async ({ page, open, phone }) => {
    const broken = 'export default () => { throw new Error("broken screen"); }';
    await page.route('**/assets/Flow-*.js', (route) =>
      route.fulfill({ contentType: 'text/javascript', body: broken }),
    );
    await open('/my-profile');
    await expect(page.getByText('Esta tela parou de funcionar')).toBeVisible();
    await expect
      .poll(() => phone.calls('FirebaseCrashlytics.recordException'))
      .toContainEqual(expect.objectContaining({ message: expect.stringContaining('broken') }));
    expect(phone.calls('FirebaseCrashlytics.setCustomKey')).toContainEqual(
      // This app's name at the group's services.
      expect.objectContaining({ key: 'domain', value: 'zaduvorivu' }),
    );
    await page.getByRole('button', { name: 'Ir para o início' }).click();
    await expect(page).toHaveURL('/');
  });

  test('an error that nothing catches is reported', async ({ page, open, phone }) => {
    await open();
    await page.evaluate(() => {
      window.dispatchEvent(new ErrorEvent('error', { error: new Error('stray') }));
    });
    await expect
      .poll(() => phone.calls('FirebaseCrashlytics.recordException'))
      .toContainEqual(expect.objectContaining({ message: expect.stringContaining('stray') }));
  });

  test('each start of the app is counted once', async ({ open, phone }) => {
    await open('/my-profile');
    await expect.poll(() => phone.analyticsEvents).toContain('OPEN_ONDRA');
    expect(phone.analyticsEvents.filter((name) => name === 'OPEN_ONDRA')).toHaveLength(1);
  });
});

/** Plays Safari: a script that it once failed to load fails every time, until the file is asked for in another way. */
async function loseFile(page: Page, file: string) {
  let isLost = true;
  await page.route(file, (route) => {
    if (route.request().resourceType() === 'fetch') isLost = false;
    return isLost ? route.abort() : route.continue();
  });
}

test('an app that could not be loaded offers to try again', async ({ page, open }) => {
  await loseFile(page, '**/assets/App-*.js');
  await open('/my-profile');
  await expect(page.getByText('Algo deu errado')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Marina Araújo')).toBeVisible();
});

test('a screen whose code could not be loaded offers to try again', async ({ page, open }) => {
  await open();
  await loseFile(page, '**/assets/Flow-*.js');
  await page.getByRole('button', { name: 'Meu perfil' }).click();
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Marina Araújo')).toBeVisible();
});
