import { button, expect, test } from '@sandbox/test';

// In a browser people may enlarge the page. The app on a phone always keeps its size.
for (const [platform, scale] of [
  ['web', 2],
  ['ios', 1],
] as const) {
  test.describe(() => {
    test.use({ platform });

    test(`spreading two fingers shows the page at ${scale} times its size (${platform})`, async ({
      page,
      open,
    }) => {
      await open();
      await expect(button(page, 'Central de Aprovações')).toBeVisible();
      const fingers = await page.context().newCDPSession(page);
      await fingers.send('Input.synthesizePinchGesture', { x: 195, y: 400, scaleFactor: 2 });
      expect(await page.evaluate(() => window.visualViewport?.scale)).toBeCloseTo(scale, 1);
    });
  });
}
