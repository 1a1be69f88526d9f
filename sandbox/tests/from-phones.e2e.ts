import { expect, test } from '@sandbox/test';

test.use({ bypassCSP: true });

test('a phone asks once whether it may ping the service, not each time', async ({
  page,
  open,
  sandbox,
}) => {
  // On phones every service is of another origin than the app.
  await page.addInitScript(() => {
    const { fetch } = window;
    window.fetch = (url, options) => fetch(String(url).replace('127.0.0.1', 'localhost'), options);
  });
  const asked: string[] = [];
  const line = await page.context().newCDPSession(page);
  await line.send('Network.enable');
  line.on('Network.requestWillBeSent', ({ request: { method, url } }) => {
    if (method === 'OPTIONS') asked.push(new URL(url).pathname);
  });
  await page.clock.install();
  await open();
  for (const count of [1, 2, 3]) {
    await expect.poll(() => sandbox.received('HEAD /ping').length).toBeGreaterThanOrEqual(count);
    await page.clock.fastForward(10_000);
  }
  expect(asked.filter((path) => path.endsWith('/ping'))).toHaveLength(1);
});
