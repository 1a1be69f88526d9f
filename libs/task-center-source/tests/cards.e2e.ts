import { expect, test } from '@sandbox/test';

test.use({ platform: 'android' });

for (const [title, event] of [
  ['Reabastecimento', 'TAREF_RG'],
  ['Alerta de Mercadoria sem Venda', 'TAREF_ASV'],
  ['Alerta Perda de Venda', 'TAREF_APV'],
  ['Alerta de Ruptura de E-commerce', 'TAREF_ARE'],
] as const) {
  test(`${title} opens with as many tasks as its card counts, and back leads to the center`, async ({
    page,
    open,
    phone,
  }) => {
    await open('/menu/task/center/taskcenter');
    const card = page.getByRole('button', { name: title });
    await expect(card).toHaveText(/\d+$/);
    const count = (await card.textContent())?.replace(title, '');
    await card.click();
    await expect(page.getByText(`${count} itens por resolver`)).toBeVisible();
    const opened = phone.calls('FirebaseAnalytics.logEvent').find(({ name }) => name === event);
    expect(opened.params).toMatchObject({ action: 'CLICK', store: 'B031' });

    await phone.emit('backButton');
    await expect(page.getByRole('heading', { name: 'Central de Tarefas' })).toBeVisible();
  });
}

test('in large letters on a small phone, no word on a card is broken in two', async ({
  page,
  open,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await open('/menu/task/center/taskcenter');
  const word = page.getByText('Reabastecimento', { exact: true });
  // A broken word would be two lines high in large letters.
  const { height: line } = (await word.boundingBox()) ?? {};
  await page.addStyleTag({ content: '[class*=card__title] { font-size: 19.5px !important }' });
  expect((await word.boundingBox())?.height).toBe(line);
});
