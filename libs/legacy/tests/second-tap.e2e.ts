import type { Locator } from '@playwright/test';
import { button, expect, type Page, test } from '@sandbox/test';
import { LAST_DONATION } from '../../donnations-source/testing/last-donation';

/** As fast as a person does it: the next page is there before the second tap. */
const tapTwice = (page: Page, name: string) => button(page, name).dblclick({ delay: 60 });

/**
 * The second tap falls where the first one did, whatever is there by then. The page hears of it late, as it does on an
 * iPhone that is busy with a new page.
 */
async function tapTwiceByTouch(page: Page, control: Locator, isDone: () => Promise<void>) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await control.boundingBox()) ?? {};
  const middle = { x: x + width / 2, y: y + height / 2 };
  await page.touchscreen.tap(middle.x, middle.y);
  await isDone();
  const browser = await page.context().newCDPSession(page);
  await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [middle] });
  await page.clock.runFor(400);
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await browser.detach();
}

/** In a browser, `detail` is 2 for the second tap. */
const leaveTapsUnnumbered = (page: Page) =>
  page.addInitScript(() => Object.defineProperty(MouseEvent.prototype, 'detail', { value: 1 }));

test.use({ settings: { LAST_DONNATION: LAST_DONATION } });

test.describe('the second half of a double tap falls on no button of the next page', () => {
  test('a double tap on the way to a new donation chooses nothing on its page', async ({
    page,
    open,
  }) => {
    await open('/tools/donnations');
    await tapTwice(page, 'Nova doação');
    await expect(button(page, 'Pesquisar mercadoria')).toBeVisible();
    // A user who has seen the page can go on at once.
    await button(page, 'Pesquisar mercadoria').click();
    await expect(page.getByRole('heading', { name: 'Doações' })).toBeHidden();
  });

  test('no voucher is issued unread', async ({ page, sandbox, open }) => {
    await open('/exchange-currency');
    await page.getByPlaceholder('Digite o CPF do cliente').fill('52998224725');
    await page.getByRole('radio', { name: 'Cupom na próxima compra' }).click();
    await tapTwice(page, 'Continuar');
    await page.getByPlaceholder('Digite', { exact: true }).last().fill('100');
    await tapTwice(page, 'Salvar');
    await expect(page.getByText('Total cupom: R$ 102,00')).toBeVisible();
    await button(page, 'Confirmar').click();
    await expect(page.getByText('O cupom foi criado com sucesso')).toBeVisible();
    expect(sandbox.received('POST /svc/voucher/voucher')).toHaveLength(1);
  });
});

test('on a slow phone, the second half of a double tap opens nothing on a page that nobody has seen', async ({
  page,
  open,
}) => {
  await leaveTapsUnnumbered(page);
  await page.clock.install();
  await open('/approval-center');
  await expect(button(page, 'Requisição de Compra')).toBeVisible();
  // In place of the styles by which tests needn't wait for pages.
  const setStyles = (text: string) =>
    page.evaluate((text) => document.adoptedStyleSheets.at(-1)?.replaceSync(text), text);
  // As long as this animation runs, the page counts as not drawn yet.
  await setStyles(':root { --come-up: come-up 1ms 3600s }');
  let letPass = () => {};
  const isFree = new Promise<void>((resolve) => (letPass = resolve));
  await page.route('**/assets/*', (route) => isFree.then(() => route.continue()));
  // However busy the machine is, the page is as new as the clock says.
  await page.clock.pauseAt(Date.now() + 60_000);
  const { x = 0, y = 0 } = (await button(page, 'Requisição de Compra').boundingBox()) ?? {};
  // On the next page, "Ver detalhes" is in the same place.
  const tap = () => page.touchscreen.tap(x + 60, y + 35);
  await tap();
  await page.clock.runFor(1000);
  letPass();
  await expect(button(page, 'Ver detalhes').first()).toBeVisible();
  const title = page.getByRole('heading', { level: 1 });
  await tap();
  await page.clock.runFor(1000);
  await expect(title).toHaveText('Requisição de Compra');

  // It is drawn while it slides in. Ionic lets no tap through until it has come to rest.
  await setStyles('.ion-page { pointer-events: none }');
  await expect.poll(() => page.evaluate(() => document.getAnimations().length)).toBe(0);
  // The app hears of the end with the next frame, and this observer after it.
  await page.evaluate(
    () => new Promise((resolve) => new IntersectionObserver(resolve).observe(document.body)),
  );
  await setStyles('');
  await page.clock.runFor(100);
  await tap();
  await expect(title).toHaveText('Requisição de Compra');
  // Who knows the way taps as soon as the page is there, and means it.
  await page.clock.runFor(150);
  await tap();
  await page.clock.resume();
  await expect(title).toHaveText(/^Requisição ∙/);
});

test('the second half of a double tap brings up no keyboard', async ({ page, open }) => {
  await page.clock.install();
  await open();
  await expect(button(page, 'Central de Aprovações')).toBeVisible();
  // Such as a dialog that lies over a search field.
  await page.evaluate(() => {
    const cover = document.createElement('button');
    const field = document.createElement('input');
    for (const element of [field, cover]) {
      element.style.cssText = 'position: fixed; inset: 0; z-index: 9999; opacity: 0';
      document.body.append(element);
    }
    cover.addEventListener('click', () => cover.remove());
  });
  // However busy the machine is, the taps come at once.
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.touchscreen.tap(100, 100);
  await page.touchscreen.tap(100, 100);
  await expect(page.locator('body > input')).not.toBeFocused();
  // A finger that means it finds the field.
  await page.touchscreen.tap(200, 200);
  await expect(page.locator('body > input')).toBeFocused();
});

test('the second half of a double tap doesn’t undo the first one', async ({ page, open }) => {
  await open();
  await button(page, 'Central de Aprovações').click();
  await button(page, 'Pedido Retail').click();
  await tapTwice(page, 'Selecionar itens');
  await page.getByRole('checkbox').first().dblclick({ delay: 60 });
  await expect(page.getByRole('checkbox').first()).toBeChecked();
  await button(page, 'Cancelar').click();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
});

test('on a phone that doesn’t number taps, the second tap is recognised by its time and place', async ({
  page,
  open,
}) => {
  await leaveTapsUnnumbered(page);
  await page.clock.install();
  await open();
  await button(page, 'Central de Aprovações').click();
  await button(page, 'Pedido Retail').click();
  const choose = button(page, 'Selecionar itens');
  await expect(choose).toBeVisible();
  // However busy the machine is, all taps fall within a moment.
  await page.clock.pauseAt(Date.now() + 60_000);
  const [first, next] = [page.getByRole('checkbox').first(), page.getByRole('checkbox').nth(1)];
  await tapTwiceByTouch(page, choose, () => expect(first).toBeVisible());
  await tapTwiceByTouch(page, first, () => expect(first).toBeChecked());
  await next.tap();
  await expect(next).toBeChecked();
  await expect(first).toBeChecked();
});
