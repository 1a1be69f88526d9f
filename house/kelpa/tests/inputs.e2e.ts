import { expect, type Page, smallestFontSize, test } from '@sandbox/test';

test.beforeEach(({ page }) => page.goto('/gallery?so=inputs'));

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const caretIn = (page: Page, name: string) =>
  field(page, name).evaluate((input: HTMLInputElement) => input.selectionStart);

test('a number stays as typed, and what the screen refuses vanishes', async ({ page }) => {
  const price = field(page, 'Preço sugerido');
  await price.pressSequentially('12,');
  await expect(price).toHaveValue('12,');
  await price.pressSequentially('34');
  await expect(price).toHaveValue('12,34');
  await price.pressSequentially('5a');
  await expect(price).toHaveValue('12,34');
});

test('the caret stays where a keystroke was refused', async ({ page }) => {
  const reading = field(page, 'Leitura do hidrômetro');
  await reading.press('Home');
  await reading.press('ArrowRight');
  await reading.press('x');
  await expect(reading).toHaveValue('1234');
  expect(await caretIn(page, 'Leitura do hidrômetro')).toBe(1);
  await reading.press('9');
  await expect(reading).toHaveValue('19234');
  expect(await caretIn(page, 'Leitura do hidrômetro')).toBe(2);
});

test('a field without a value keeps its own text, up to its limit', async ({ page }) => {
  await field(page, 'Código interno').pressSequentially('ABC-1234567');
  await expect(field(page, 'Código interno')).toHaveValue('ABC-1234');
});

test('a field says what is wrong with it', async ({ page }) => {
  const amount = field(page, 'Quantidade na gôndola');
  await expect(amount).toHaveAccessibleDescription('Informe uma quantidade maior que zero.');
  await expect(amount).toHaveAttribute('aria-invalid', 'true');
});

test('a code is typed and looked up with Enter, or scanned', async ({ page }) => {
  const code = field(page, 'Digite o código...');
  await code.fill('78a9');
  await expect(code).toHaveValue('789');
  await code.press('Enter');
  await expect(page.getByText('Pesquisado: 789')).toBeVisible();
  await page.getByRole('button', { name: 'Escanear código' }).first().click();
  await expect(code).toHaveValue('7896004400020');
});

test('a choice counts once it is confirmed, and a second tap on it clears it', async ({ page }) => {
  const reason = page.getByRole('button', { name: 'Motivo', exact: false }).first();
  const dialog = page.getByRole('dialog', { name: 'Motivo' });
  await reason.click();
  await expect(dialog.getByRole('radio', { name: 'Preço da concorrência' })).toBeChecked();
  await dialog.getByText('Outro motivo').click();
  await dialog.getByRole('button', { name: 'Dispensar' }).click();
  await expect(reason).toHaveText('Preço da concorrência');

  await reason.click();
  await dialog.getByText('Outro motivo').click();
  await dialog.getByRole('button', { name: 'Continuar' }).click();
  await expect(reason).toHaveText('Outro motivo');

  await reason.click();
  await dialog.getByText('Outro motivo').click();
  await dialog.getByRole('button', { name: 'Continuar' }).click();
  await expect(reason).toHaveText('Selecione o motivo');
});

test('an empty value chooses the option that has it', async ({ page }) => {
  const state = page.getByRole('button', { name: 'Qualquer' });
  await state.click();
  await expect(page.getByRole('radio', { name: 'Qualquer' })).toBeChecked();
});

test('several choices are reported together', async ({ page }) => {
  const wrong = page.getByRole('button', { name: 'Qual preço está errado?' });
  await expect(wrong).toContainText('2');
  await wrong.click();
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('checkbox', { name: 'Etiqueta da gôndola' }).click();
  await expect(wrong).toContainText('Etiqueta da gôndola');
  await dialog.getByRole('button', { name: 'Aplicar' }).click();
  await expect(wrong).toHaveText(/^Encarte da semana1$/);
});

test('a press on the chosen option is reported, too, so that the choice can be taken back', async ({
  page,
}) => {
  const option = page.getByRole('radio', { name: 'Outro motivo' });
  await option.press('Space');
  await expect(option).toBeChecked();
  await option.click();
  await expect(option).not.toBeChecked();
});

test('a checkbox in a tappable card toggles once, wherever the tap lands', async ({ page }) => {
  const own = page.getByRole('checkbox', { name: 'Selecionar pedido 450012387' });
  await own.click();
  await expect(own).not.toBeChecked();
  await page.getByText('Pedido · 450012387').click();
  await expect(own).toBeChecked();

  const mark = page.getByRole('checkbox', { name: 'Pedido marcado' });
  await mark.click();
  await expect(mark).toBeChecked();
});

test('a switch without a value starts off and stays where it was tapped', async ({ page }) => {
  const sum = page.getByRole('switch', { name: 'Vendas acumuladas' });
  await expect(sum).not.toBeChecked();
  // Tapped twice out of habit, as in the app.
  await sum.dblclick();
  await expect(sum).toBeChecked();
});

test('a day is chosen in a calendar, confirmed and cleared', async ({ page }) => {
  const expiry = page.getByRole('button', { name: 'Data de validade' });
  const dialog = page.getByRole('dialog', { name: 'Data de Validade' });
  await expiry.click();
  await dialog.getByRole('button', { name: 'Ir para o próximo mês' }).click();
  await expect(dialog.getByText('Janeiro de 2027')).toBeVisible();
  await dialog.getByText('8', { exact: true }).click();
  await expect(expiry).toHaveText('20/12/2026');
  await dialog.getByRole('button', { name: 'Confirmar' }).click();
  await expect(expiry).toHaveText('08/01/2027');
  await page.getByRole('button', { name: 'Limpar data' }).click();
  await expect(expiry).toHaveText('dd/mm/aaaa');
});

test('a range of days is tapped in any order', async ({ page }) => {
  const period = page.getByRole('button', { name: 'dd/mm/aaaa - dd/mm/aaaa' });
  const dialog = page.getByRole('dialog', { name: 'Selecione intervalo de datas' });
  await page.clock.setFixedTime(new Date(2026, 11, 20, 10));
  await period.click();
  await expect(dialog.getByRole('button', { name: 'Aplicar' })).toBeDisabled();
  await dialog.getByText('18', { exact: true }).click();
  await dialog.getByText('14', { exact: true }).click();
  await dialog.getByRole('button', { name: 'Aplicar' }).click();
  await expect(page.getByText('14/12/2026 - 18/12/2026')).toBeVisible();
});

test('a count is stepped, typed with decimals, and emptied to nothing', async ({ page }) => {
  const weight = field(page, 'Quantidade (KG)');
  const card = page.getByRole('group', { name: 'Quantidade (KG)' });
  await weight.fill('0,');
  await weight.press('5');
  await expect(weight).toHaveValue('0,5');
  await card.getByRole('button', { name: 'Aumentar' }).click();
  await expect(weight).toHaveValue('1,5');
  await weight.press('End');
  // Only three decimals are taken.
  await weight.pressSequentially('2345');
  await expect(weight).toHaveValue('1,523');
  await card.getByRole('button', { name: 'Remover' }).click();
  await expect(weight).toHaveValue('0');
});

test('a count of pieces takes no fraction, and no digit beyond its limit', async ({ page }) => {
  const labels = field(page, 'Etiquetas');
  await labels.pressSequentially('12,5');
  await expect(labels).toHaveValue('12,');
  await labels.blur();
  await expect(labels).toHaveValue('12');
  await labels.press('End');
  await labels.pressSequentially('34');
  await expect(labels).toHaveValue('123');
  await labels.fill('');
  await labels.pressSequentially('999');
  await expect(labels).toHaveValue('999');
});

test('a photo is removed and taken again', async ({ page }) => {
  const photos = page.getByRole('region', { name: 'Carregue uma foto (opcional)' });
  await photos.getByRole('button', { name: 'Remover' }).click();
  await expect(photos.getByRole('img', { name: 'Foto' })).toHaveCount(0);
  await photos.getByRole('button', { name: 'Selecione' }).click();
  await photos.getByRole('button', { name: 'Tirar foto' }).click();
  await expect(photos.getByRole('img', { name: 'Foto' })).toBeVisible();
});

test('the letters of every field are as large as an iPhone wants them', async ({ page }) => {
  // An iPhone enlarges the whole page when the user taps a field with smaller letters.
  expect(await smallestFontSize(page)).toBeGreaterThanOrEqual(16);
});

test.describe('on an iPhone, which puts words that it knows in place of others', () => {
  test.use({ platform: 'ios' });

  test('names and codes stay as typed; only longer texts are corrected', async ({ page }) => {
    // The test phone knows no "Ueslei": it writes "Eu sei" instead.
    for (const [name, text] of [
      ['Buscar por pedido ou fornecedor', 'Ueslei'],
      ['Concorrente', 'Ueslei'],
      ['Número do pedido', 'Ueslei'],
      ['Comentário (opcional)', 'Eu sei'],
    ] as const) {
      await field(page, name).fill('Ueslei');
      await field(page, name).blur();
      await expect(field(page, name)).toHaveValue(text);
    }
  });
});
