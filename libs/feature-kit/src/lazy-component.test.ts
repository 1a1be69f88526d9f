import { type PersistedStore, persistedStore } from '@mobile/platform';
import { expect, test, vi } from 'vitest';
import { preferences } from '../../platform/testing/preferences';
import { lazyComponent } from './lazy-component';

test('a part that loads on demand is drawn only once its stores have been read from the device', async () => {
  vi.spyOn(preferences, 'get').mockImplementation(
    () => new Promise((resolve) => setTimeout(() => resolve('{"A":"kept"}'), 20)),
  );
  let store: PersistedStore<'A'> | undefined;
  const Part = lazyComponent(async () => {
    store = persistedStore<'A'>('part', { owner: 'store' });
    return { default: () => null };
  });
  await Part.preload();
  expect(store?.get('A')).toBe('kept');
});
