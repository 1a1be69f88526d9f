import { expect, test } from '@sandbox/test';

// Such a phone's web view tells the page, too, that a dark look is wanted.
test.use({ colorScheme: 'dark' });

test('a phone that darkens every app leaves this one as it is: its charts have black figures', async ({
  page,
  open,
}) => {
  await open();
  await expect(page.getByText('Olá, Marina')).toBeVisible();
  const paper = () => page.screenshot({ clip: { x: 0, y: 0, width: 8, height: 8 } });
  const before = await paper();
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  expect(before.equals(await paper())).toBe(true);
});
