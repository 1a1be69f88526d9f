import { expect, type Page, test } from '@sandbox/test';

// The calls go to another origin without https here, which the page's security policy forbids.
test.use({ bypassCSP: true });

/**
 * Before it calls another origin, a web view may ask the service whether the app is allowed to. @returns the paths
 * of these questions; the list grows with each of them
 */
async function recordPreflights(page: Page): Promise<string[]> {
  // On phones every service is of another origin than the app.
  await page.addInitScript(() => {
    const { fetch } = window;
    window.fetch = (url, options) => fetch(String(url).replace('127.0.0.1', 'localhost'), options);
  });
  const preflights: string[] = [];
  const line = await page.context().newCDPSession(page);
  await line.send('Network.enable');
  line.on('Network.requestWillBeSent', ({ request: { method, url } }) => {
    if (method === 'OPTIONS') preflights.push(new URL(url).pathname);
  });
  return preflights;
}

test('a phone asks once whether it may ping the service, not each time', async ({
  page,
  open,
  sandbox,
}) => {
  const preflights = await recordPreflights(page);
  await page.clock.install();
  await open();
  for (const count of [1, 2, 3]) {
    await expect.poll(() => sandbox.received('HEAD /ping').length).toBeGreaterThanOrEqual(count);
    await page.clock.fastForward(10_000);
  }
  expect(preflights.filter((path) => path.endsWith('/ping'))).toHaveLength(1);
});

test('a phone asks for permission before each call but a ping, so that a dead line loses only that question', async ({
  page,
  open,
  sandbox,
}) => {
  const preflights = await recordPreflights(page);
  await open();
  const TASKS = 'POST /v1/fetch/tasks/query';
  for (const count of [1, 2]) {
    await expect.poll(() => sandbox.received(TASKS).length).toBeGreaterThanOrEqual(count);
    // After a break of the live connection the app asks for its tasks again.
    sandbox.socket.disconnectAll();
  }
  const isAbout = (path: string) => path.endsWith('/tasks/query');
  await expect.poll(() => preflights.filter(isAbout).length).toBeGreaterThanOrEqual(2);
});
