import { expect, test } from 'vitest';
import { addStack, amountStack } from './utils';

test('the count of the opened screens begins at 0', async () => {
  expect(await amountStack()).toBe(0);
  await addStack();
  expect(await amountStack()).toBe(1);
});
