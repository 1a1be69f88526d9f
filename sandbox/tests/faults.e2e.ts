import { expect, test } from '@sandbox/test';

test('a call that is cut off arrives once, and its caller hears of it', async ({
  page,
  open,
  sandbox,
}) => {
  await open();
  sandbox.on('POST /donnation/create', { ending: 'cut', afterWork: true });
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
