import { expect, test, vi } from 'vitest';
import { push } from './push';

type Listener = (event: { value: string }) => void;

const listeners = vi.hoisted(() => new Set<Listener>());

vi.mock('@capacitor/push-notifications', () => ({
  PushNotifications: {
    addListener: async (_: string, listener: Listener) => {
      listeners.add(listener);
      return { remove: async () => void listeners.delete(listener) };
    },
  },
}));

test('who signs in at the second try gets the token once', async () => {
  const onToken = vi.fn();
  await push.onToken(onToken);
  await push.onToken(onToken);
  for (const listener of listeners) listener({ value: 'token' });
  expect(onToken).toHaveBeenCalledExactlyOnceWith('token');
});
