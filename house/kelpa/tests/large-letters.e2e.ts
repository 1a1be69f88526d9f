import { expect, test } from '@sandbox/test';

test.use({ viewport: { width: 320, height: 640 } });

test('in the largest letters a quantity is read whole, and no button leaves its card', async ({
  page,
}) => {
  await page.goto('/gallery?so=inputs');
  const card = page.getByRole('group', { name: 'Quantidade (KG)' });
  const place = async () => (await card.getByRole('button', { name: 'Aumentar' }).boundingBox())?.x;
  const before = await place();
  // Android's web view enlarges the letters alone, and what is measured by them.
  await page.addStyleTag({ content: '* { text-size-adjust: 200% !important }' });
  const field = card.getByRole('textbox');
  await field.fill('1200');
  const [room = 0, needs] = await field.evaluate((it) => [it.clientWidth, it.scrollWidth]);
  expect(needs).toBeLessThanOrEqual(room);
  expect(await place()).toBeCloseTo(before ?? 0, 0);
});
