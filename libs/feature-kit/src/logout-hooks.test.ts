import { expect, test } from 'vitest';
import { onLogout, runLogoutHooks } from './logout-hooks';

test('one module that fails to forget keeps no other from it, and is not passed over', async () => {
  const forgotten: string[] = [];
  onLogout(() => {
    throw new Error('disk');
  });
  onLogout(async () => forgotten.push('orders'));
  await expect(runLogoutHooks()).rejects.toThrow('disk');
  expect(forgotten).toEqual(['orders']);
});
