import 'fake-indexeddb/auto';
import { expect, test, vi } from 'vitest';
import { largeTexts } from './large-texts';
import { preferences } from './preferences';

vi.unmock('idb-keyval');

test('texts lie apart from the preferences, also those that earlier versions kept there', async () => {
  expect(await largeTexts.get('photos')).toBeNull();
  await preferences.set('photos', 'earlier');
  expect(await largeTexts.get('photos')).toBe('earlier');
  expect(await preferences.get('photos')).toBeNull();
  expect(await largeTexts.get('photos')).toBe('earlier');
  await largeTexts.set('photos', 'now');
  expect(await largeTexts.get('photos')).toBe('now');
  expect(await preferences.get('photos')).toBeNull();
});
