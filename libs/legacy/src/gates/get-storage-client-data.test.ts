import { expect, test, vi } from 'vitest';
import { getStorageClientData } from './get-storage-client-data';

/**
 * A slow device. It tells at once that there is a session. It gives everything else only when the test calls `answer`.
 */
const device = vi.hoisted(() => {
  let answer = () => {};
  const answers = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const kept: Record<string, object> = {
    '@session': { SESSION: {} },
    '@auth': { ACCESS_TOKEN: 'a', REFRESH_TOKEN: 'r' },
    settings: { FIRST_TIME: false, USE_TERMS: true, PRIVACY_TERMS: true },
  };
  return { kept, answer, answers };
});

vi.mock('@capacitor/preferences', () => ({
  Preferences: {
    async get({ key }: { key: string }) {
      if (key !== '@session') await device.answers;
      return { value: key in device.kept ? JSON.stringify(device.kept[key]) : null };
    },
  },
}));

test('the first screen is chosen only when the device has been read', async () => {
  const decide = vi.fn();
  const start = getStorageClientData().then(decide);
  await new Promise(setImmediate);
  expect(decide).not.toHaveBeenCalled();
  device.answer();
  await start;
  expect(decide).toHaveBeenCalledWith({
    isFirstTime: false,
    useTerms: true,
    privacyTerms: true,
    guessScreen: false,
    authenticated: true,
  });
});
