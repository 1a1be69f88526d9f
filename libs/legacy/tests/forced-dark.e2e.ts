import { expect, test } from '@sandbox/test';

// A phone that darkens every app also tells the page that a dark look is wanted.
test.use({ colorScheme: 'dark' });

test('a phone that darkens every app leaves this one as it is: its charts have black figures', async ({
  page,
  open,
}) => {
  await open();
  await expect(page.getByText('Olá, Marina')).toBeVisible();
  /** A corner of the page, where nothing but its background is seen. */
  const paper = () => page.screenshot({ clip: { x: 0, y: 0, width: 8, height: 8 } });
  const before = await paper();
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  expect(before.equals(await paper())).toBe(true);
});
