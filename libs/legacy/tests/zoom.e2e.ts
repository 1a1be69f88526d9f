import { button, expect, test } from '@sandbox/test';

for (const [platform, scale] of [
  ['web', 2],
  ['ios', 1],
] as const) {
  test.describe(`two fingers apart (${platform})`, () => {
    test.use({ platform });

    test(`show the page at ${scale} times its size`, async ({ page, open }) => {
      await open();
      await expect(button(page, 'Central de Aprovações')).toBeVisible();
      const fingers = await page.context().newCDPSession(page);
      await fingers.send('Input.synthesizePinchGesture', { x: 195, y: 400, scaleFactor: 2 });
      expect(await page.evaluate(() => window.visualViewport?.scale)).toBeCloseTo(scale, 1);
    });
  });
}
