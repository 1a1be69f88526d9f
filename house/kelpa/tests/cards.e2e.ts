import type { Locator } from '@playwright/test';
import { button, expect, type Page, swipe, test } from '@sandbox/test';

/** What was tapped so far, as the gallery lists it. */
const taps = (page: Page) => page.getByLabel('Toques');

test.describe('cards', () => {
  test.beforeEach(({ page }) => page.goto('/gallery?so=cards'));

  test('a card is a button with its title as name; a disabled card takes no tap', async ({
    page,
  }) => {
    await button(page, 'Padaria').click();
    await button(page, 'Visualizar por').press('Enter');
    await expect(taps(page)).toHaveText('padaria, visualizar');
    await expect(button(page, 'Padaria')).toHaveAccessibleDescription('8');
    await expect(button(page, 'Abertura de Loja')).toBeDisabled();
    await button(page, 'Abertura de Loja').click({ force: true });
    await page.getByText('Fechamento de Loja').click();
    await button(page, 'Visualizar atividades').click();
    await expect(taps(page)).toHaveText('padaria, visualizar, atividades');
  });

  test('progress is written in whole percents, rounded down, and a screen reader gets the exact value', async ({
    page,
  }) => {
    const ring = page.getByRole('progressbar', { name: 'Progresso em suas tarefas' }).first();
    await expect(ring).toHaveText('62%');
    await expect(ring).toHaveAttribute('aria-valuenow', '62.5');
  });

  test('a decision marks the tapped answer, takes it back at a second tap, and reports each tap', async ({
    page,
  }) => {
    const question = page.getByRole('group', { name: 'O produto se encontra na gôndola ?' });
    const yes = question.getByRole('button', { name: 'Sim' });
    const no = question.getByRole('button', { name: 'Não' });
    await no.click();
    await yes.click();
    await expect(yes).toHaveAttribute('aria-pressed', 'true');
    await expect(no).toHaveAttribute('aria-pressed', 'false');
    await yes.click();
    await expect(yes).toHaveAttribute('aria-pressed', 'false');
    await expect(taps(page)).toHaveText('não, sim, sim');
  });

  test('an approval opens its detail by its link alone, not by a tap on the card', async ({
    page,
  }) => {
    const order = page.getByRole('article').filter({ hasText: '450012391' });
    await order.getByText('Padaria Central').click();
    await expect(taps(page)).toHaveText('');
    await order.getByRole('button', { name: 'Ver detalhes' }).click();
    await order.getByRole('button', { name: 'Aprovar' }).click();
    await expect(taps(page)).toHaveText('detalhes, aprovar');
    await order.getByRole('checkbox').click();
    await expect(order.getByRole('checkbox')).toBeChecked();
  });

  test('a folded card keeps what was typed in it', async ({ page }) => {
    const card = button(page, 'Reabastecer');
    const remark = page.getByRole('textbox', { name: 'Observação' });
    await expect(remark).toBeHidden();
    await card.click();
    await remark.fill('Ponta de gôndola vazia');
    await card.click();
    await expect(remark).toBeHidden();
    await card.click();
    await expect(remark).toHaveValue('Ponta de gôndola vazia');
  });

  test('a tap on a share unfolds its parts; a share without parts reports the tap', async ({
    page,
  }) => {
    await button(page, 'Varejo').click();
    await expect(page.getByRole('listitem').filter({ hasText: 'Cupom fiscal' })).toContainText(
      '48.5%',
    );
    await button(page, 'Garantia estendida').click();
    await expect(taps(page)).toHaveText('garantia');
  });
});

test.describe('media', () => {
  test.beforeEach(({ page }) => page.goto('/gallery?so=media'));

  /** Drags a finger from a place on the card. */
  async function pull(page: Page, dx: number, dy: number) {
    const box = await button(page, 'Centro').boundingBox();
    await swipe(page, { x: (box?.x ?? 0) + 60, y: (box?.y ?? 0) + 20 }, dx, dy);
  }

  test('a tap enlarges a picture, except in a row that has a use of its own for the tap', async ({
    page,
  }) => {
    await page.getByRole('button', { name: 'Ampliar foto' }).first().click();
    const dialog = page.getByRole('dialog');
    await expect(dialog.getByRole('img', { name: 'Foto ampliada' })).toBeVisible();
    await dialog.getByRole('button', { name: 'Dispensar' }).click();
    await expect(dialog).toBeHidden();
    const row = page.getByRole('button', { name: 'Pão de Forma Integral 500g' });
    await row.locator('img').click();
    await expect(taps(page)).toHaveText('produto');
    await expect(dialog).toBeHidden();
  });

  test('the stand-in shows where a picture does not load', async ({ page }) => {
    const pictures = page.locator('img');
    // The third picture has no address at all, and the address of the fourth leads nowhere.
    const standIn = (await pictures.nth(2).getAttribute('src')) ?? '';
    await expect(pictures.nth(3)).toHaveAttribute('src', standIn);
  });

  test('a pull from the top refreshes the content, and shows so until the answer is there', async ({
    page,
  }) => {
    await pull(page, 0, 220);
    await expect(page.locator('[aria-busy="true"]')).toBeVisible();
    await expect(page.getByText('Atualizado 1 vezes')).toBeVisible();
    await expect(page.locator('[aria-busy="true"]')).toBeHidden();
    await expect(taps(page)).toHaveText('');
  });

  test('a short pull, a sideways swipe and scrolling back up refresh nothing', async ({ page }) => {
    await pull(page, 0, 40);
    await pull(page, -200, 60);
    await page.evaluate(() => {
      document.body.style.paddingBottom = '1000px';
      window.scrollTo(0, 120);
    });
    await pull(page, 0, 220);
    await expect(page.locator('[aria-busy="true"]')).toBeHidden();
    await expect(page.getByText('Atualizado 0 vezes')).toBeVisible();
  });

  test('a pull by mouse works, too, and doesn’t end in a click', async ({ page }) => {
    const box = await button(page, 'Centro').boundingBox();
    const top = box?.y ?? 0;
    await page.mouse.move(200, top + 20);
    await page.mouse.down();
    await page.mouse.move(200, top + 220, { steps: 8 });
    await page.mouse.up();
    await expect(page.getByText('Atualizado 1 vezes')).toBeVisible();
    await expect(taps(page)).toHaveText('');
    await button(page, 'Centro').click();
    await expect(taps(page)).toHaveText('loja');
  });
});

test.describe('charts', () => {
  test('the ring of shares is one button', async ({ page }) => {
    await page.goto('/gallery?so=charts');
    const ring = button(page, 'Participação por tipo de venda').first();
    await expect(ring.getByText('R$ 184.320,00')).toBeVisible();
    await expect(ring).toContainText('Retira em lojaR$ 95.846,4052%');
    await ring.getByText('Entrega').click();
    await expect(taps(page)).toHaveText('1');
  });

  test('the bars of a goal say their currency once, and thousands by their word', async ({
    page,
  }) => {
    await page.goto('/gallery?so=charts');
    const card = page.getByText('Tendência de Venda Bruta (dia)').locator('..');
    await expect(card.locator('svg').last()).toHaveText(
      '221 mil166 mil111 mil55 milR$ 98.214,70R$ 104.880,00R$ 172.640,35',
    );
  });

  test('a chart that still loads takes as much room as it will need', async ({ page }) => {
    await page.goto('/gallery?so=charts');
    const height = async (of: Locator) => Math.round((await of.boundingBox())?.height ?? 0);
    const rings = button(page, 'Participação por tipo de venda');
    await expect(rings.first().getByText('Televendas')).toBeVisible();
    expect(await height(rings.last())).toBe(await height(rings.first()));
    const bars = page.getByText('Tendência de Margem (mês)').locator('..');
    expect(await height(page.locator('[aria-busy="true"]'))).toBe(await height(bars));
  });

  test('when a slice is switched off, the others fill the ring', async ({ page }) => {
    await page.goto('/gallery?so=charts');
    const ring = page.getByRole('region', { name: 'Pendências' });
    const slice = (name: string) => ring.getByRole('button', { name });
    await expect(slice('Até 24 horas')).toContainText('25%');
    await slice('De 24 a 48 horas').click();
    await expect(slice('Até 24 horas')).toContainText('100%');
    await expect(slice('De 24 a 48 horas')).not.toContainText('%');
    await expect(ring.locator('svg text').last()).toHaveText('10');
  });

  test('a line opens at its newest values', async ({ page }) => {
    await page.goto('/gallery?so=charts');
    await button(page, 'Variação Diária').scrollIntoViewIfNeeded();
    await expect(page.getByText('30/11')).toBeInViewport();
    await expect(page.getByText('01/11')).not.toBeInViewport();
  });

  test('when the series of the tapped dot is hidden, the other series shows its value of that day', async ({
    page,
  }) => {
    await page.goto('/gallery?so=charts');
    const average = page.locator('#text-1 text').last();
    const today = page.locator('#dots-0').getByRole('button').last();
    await today.click();
    await expect(today).toHaveAttribute('aria-pressed', 'true');
    await expect(average).toBeHidden();
    await button(page, 'Variação Diária').click();
    // The average is the only line now, so its number is 0.
    await expect(page.locator('#text-0 text:visible')).toHaveText(['209']);
  });

  test('a series hides by its legend, and the scale follows', async ({ page }) => {
    await page.goto('/gallery?so=charts');
    await button(page, 'Variação Diária').click();
    await expect(page.locator('#dots-0')).toBeHidden();
    await expect(page.getByText('209', { exact: true }).first()).toBeVisible();
    await button(page, 'Média 30d').click();
    for (const level of ['40', '30', '20', '10', '0']) {
      await expect(page.getByText(level, { exact: true }).last()).toBeVisible();
    }
  });

  test('a single value stands in the middle, over its label', async ({ page }) => {
    await page.goto('/gallery?so=charts&um');
    const dot = await page.locator('#dots-0 circle').last().boundingBox();
    const label = await page.getByText('Jan', { exact: true }).boundingBox();
    const middle = (box: typeof dot) => (box ? box.x + box.width / 2 : Number.NaN);
    expect(Math.abs(middle(dot) - middle(label))).toBeLessThan(1);
    expect(middle(dot)).toBeGreaterThan(150);
    expect(middle(dot)).toBeLessThan(250);
  });
});
