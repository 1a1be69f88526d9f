import { expect, test } from 'vitest';
import { addStack, amountStack } from './utils';

test('before the first step none is counted', async () => {
  expect(await amountStack()).toBe(0);
  await addStack();
  expect(await amountStack()).toBe(1);
});
