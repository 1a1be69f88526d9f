import type { Locator } from '@playwright/test';
import { button, expect, test } from '@sandbox/test';

test.describe('dialogs', () => {
  test.beforeEach(({ page }) => page.goto('/gallery?so=feedback'));

  test('a dialog takes the focus, keeps it, and gives it back', async ({ page }) => {
    const reason = page.getByRole('dialog', { name: 'Qual é o motivo?' });
    await button(page, 'Motivo').click();
    await expect(reason).toBeFocused();
    for (const name of ['Dispensar', 'Confirmar', 'Perguntar']) {
      await expect(reason.getByRole('button', { name })).toBeVisible();
    }
    for (let tabs = 0; tabs < 12; tabs++) {
      await page.keyboard.press('Tab');
      // The dialog stands beside `#root`, which holds the page below it.
      const outside = await page.evaluate(
        () => document.activeElement?.closest('#root') !== null && document.hasFocus(),
      );
      expect(outside).toBe(false);
    }
    await page.keyboard.press('Escape');
    await expect(reason).toBeHidden();
    await expect(button(page, 'Motivo')).toBeFocused();
  });

  test('a dialog reports the tapped action, and stays open until its screen closes it', async ({
    page,
  }) => {
    const question = page.getByRole('dialog', { name: 'Deseja finalizar esse alerta?' });
    await button(page, 'Pergunta').click();
    await question.getByRole('button', { name: 'Finalizar' }).click();
    // Beside the dialog.
    await page.mouse.click(100, 20);
    await expect(question).toBeVisible();
    await expect(page.getByLabel('Respostas')).toHaveText('no,continue');
    await question.getByRole('button', { name: 'Dispensar' }).click();
    await expect(question).toBeHidden();
  });

  test('a dialog that has just come up takes no tap', async ({ page }) => {
    const setStyles = (styles: string) =>
      page.evaluate((text) => {
        const sheet = new CSSStyleSheet();
        sheet.replaceSync(text);
        // In place of the one by which tests needn't wait for dialogs.
        document.adoptedStyleSheets = [sheet];
      }, styles);
    await setStyles('[role=dialog] > * { animation-delay: 0s, 3600s }');
    await button(page, 'Pergunta').click();
    const answer = page.getByRole('button', { name: 'Finalizar' });
    const { x = 0, y = 0 } = (await answer.boundingBox()) ?? {};
    await page.touchscreen.tap(x + 10, y + 10);
    await expect(page.getByLabel('Respostas')).toHaveText('');
    await setStyles('');
    await answer.click();
    await expect(page.getByLabel('Respostas')).toHaveText('no,continue');
  });

  test('Escape closes the newer of two dialogs, and no dialog that has to be answered', async ({
    page,
  }) => {
    const reason = page.getByRole('dialog', { name: 'Qual é o motivo?' });
    const question = page.getByRole('dialog', { name: 'Deseja finalizar esse alerta?' });
    await button(page, 'Motivo').click();
    await reason.getByRole('button', { name: 'Perguntar' }).click();
    await expect(question).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(question).toBeHidden();
    await expect(reason.getByRole('button', { name: 'Perguntar' })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(reason).toBeHidden();

    const session = page.getByRole('dialog', { name: 'Sua sessão expirou!' });
    await button(page, 'Sessão').click();
    await expect(session).toBeVisible();
    await expect(session.getByRole('button', { name: 'Dispensar' })).toHaveCount(0);
    await page.keyboard.press('Escape');
    await session.getByRole('button', { name: 'Continuar' }).click();
    await expect(page.getByLabel('Respostas')).toHaveText('');
  });
});

test('a dialog is hidden with the page that it belongs to, and comes back with it', async ({
  page,
}) => {
  await page.goto('/gallery?so=frame');
  await button(page, 'Encerrar').click();
  const dialog = page.getByRole('dialog', { name: 'Quer encerrar?' });
  await expect(dialog).toBeVisible();
  const hide = (display: string) =>
    page.locator('.ion-page').evaluate((element, value) => {
      element.style.display = value;
    }, display);
  await hide('none');
  await expect(dialog).toBeHidden();
  await page.keyboard.press('Escape');
  await hide('');
  await expect(dialog).toBeVisible();
});

test.describe('notices', () => {
  test.beforeEach(async ({ page }) => {
    await page.clock.install();
    await page.goto('/gallery?so=feedback');
  });

  test('a notice goes away by itself, and stays longer when it is said again', async ({ page }) => {
    // A notice stands for 5 seconds.
    const saved = page.getByRole('status').filter({ hasText: 'Resposta salva com sucesso.' });
    await button(page, 'Sucesso').click();
    await expect(saved).toBeVisible();
    await page.clock.runFor(4000);
    await button(page, 'Sucesso').click();
    await page.clock.runFor(4000);
    await expect(saved).toHaveCount(1);
    await page.clock.runFor(1500);
    await expect(saved).toHaveCount(0);
  });

  test('a notice doesn’t lie over a question that comes up after it', async ({ page }) => {
    const saved = page.getByRole('status').filter({ hasText: 'Resposta salva com sucesso.' });
    const question = page.getByRole('heading', { name: 'Deseja finalizar esse alerta?' });
    const top = async (it: Locator) => (await it.boundingBox())?.y ?? 0;
    await button(page, 'Sucesso').click();
    await button(page, 'Pergunta').click();
    await expect.poll(async () => (await top(question)) - (await top(saved))).toBeGreaterThan(50);
    const raised = await top(saved);
    await button(page, 'Dispensar').last().click();
    await expect(question).toBeHidden();
    await expect.poll(() => top(saved)).toBeGreaterThan(raised + 50);
  });

  test('a notice that has made way for a field stays in its new place while a button is tapped', async ({
    page,
  }) => {
    await button(page, 'Informação').click();
    await button(page, 'Fornecedor').click();
    const notice = page.getByText('Nova versão disponível.');
    const search = page.getByPlaceholder('Pesquisar');
    await search.click();
    await search.pressSequentially('4');
    const { y = 0, height = 0 } = (await search.boundingBox()) ?? {};
    await expect.poll(async () => (await notice.boundingBox())?.y).toBeGreaterThan(y + height);
    await button(page, 'Dispensar').tap();
    await expect(page.getByRole('dialog')).toBeHidden();
  });

  test('the result takes the place of "Processando..."', async ({ page }) => {
    await button(page, 'Processando').click();
    const busy = page.getByText('Processando...');
    await expect(busy).toBeVisible();
    await button(page, 'Erro').click();
    await expect(page.getByRole('alert').filter({ hasText: 'Sem conexão.' })).toBeVisible();
    await expect(busy).toBeHidden();
  });

  test('the overlay takes all taps, changes its text, and gives the focus back', async ({
    page,
  }) => {
    await button(page, 'Aguardar').click();
    const overlay = page.getByRole('status').and(page.locator('[aria-busy=true]'));
    await expect(overlay).toHaveText('Removendo...');
    await expect(overlay).toBeFocused();
    await page.clock.runFor(1000);
    await expect(overlay).toHaveText('Quase lá...');
    await page.clock.runFor(1000);
    await expect(overlay).toBeHidden();
    await expect(button(page, 'Aguardar')).toBeFocused();
  });
});
