import { expect, sleepUntil, test } from '@sandbox/test';

test.use({ platform: 'android', now: '2026-03-02T19:00:00-03:00' });

test('a user who allows notifications later gets them without a new sign-in or a question', async ({
  page,
  open,
  phone,
  sandbox,
}) => {
  const settings = () => page.evaluate(() => localStorage.getItem('CapacitorStorage.settings'));

  phone.pushToken = 'first-token';
  phone.mockPlugin('PushNotifications.checkPermissions', { receive: 'prompt' });
  await open();
  await expect(page.getByText('Olá, Marina')).toBeVisible();
  expect(phone.calls('PushNotifications.register')).toEqual([]);

  phone.mockPlugin('PushNotifications.checkPermissions', { receive: 'granted' });
  await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
  await expect.poll(settings).toContain('first-token');

  phone.pushToken = 'next-token';
  await page.reload();
  await expect.poll(settings).toContain('next-token');
  expect(phone.calls('PushNotifications.requestPermissions')).toEqual([]);
});
