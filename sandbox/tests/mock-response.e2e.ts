import { expect, test, waitForIdle } from '@sandbox/test';

test('a call that is cut off arrives once, and its caller hears of it', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  sandbox.mockResponse('POST /donnation/create', {
    failure: 'interrupted response',
    isProcessed: true,
  });
  const send = () =>
    page.evaluate(() =>
      fetch('/svc/gateway/v1/donnation/create', { method: 'POST', body: '{}' })
        .then((answer) => answer.text())
        .then(
          () => 'answered',
          () => 'failed',
        ),
    );
  expect([await send(), await send()]).toEqual(['failed', 'failed']);
  expect(sandbox.received('POST /donnation/create')).toHaveLength(2);
});

test('a call whose line breaks before the answer is sent again by the browser itself', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  // The app's own calls could take the line that is to break.
  await waitForIdle(page, sandbox);
  sandbox.mockResponse('POST /svc/asked', { body: {} });
  sandbox.mockResponse('POST /svc/sent', { body: {} });
  sandbox.mockResponse('POST /svc/sent', { failure: 'connection reset', times: 1 });
  const status = await page.evaluate(async () => {
    // Only a line that has been used breaks unnoticed.
    await (await fetch('/svc/asked', { method: 'POST' })).text();
    return (await fetch('/svc/sent', { method: 'POST', body: '{}' })).status;
  });
  expect(status).toBe(200);
  expect(sandbox.received('POST /svc/sent')).toHaveLength(2);
});
