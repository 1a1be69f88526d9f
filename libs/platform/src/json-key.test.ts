import { expect, test, vi } from 'vitest';
import { jsonKey } from './json-key';
import { preferences } from './preferences';

test('several writers of one key lose none of each other’s changes', async () => {
  const writers = [
    jsonKey<number[]>('k', [], { owner: 'store' }),
    jsonKey<number[]>('k', [], { owner: 'store' }),
  ];
  for (let i = 0; i < 4; i++) writers[i % 2]?.change((now) => [...now, i]);
  expect(await writers[0]?.read()).toEqual([0, 1, 2, 3]);
  writers[0]?.change((now) => [...now, 4]);
  writers[1]?.write([5]);
  expect(await writers[0]?.read()).toEqual([5]);
});

// The key holds a list. Everything else counts as unreadable.
test.each(['{"a":', 'null', '', '{"a":1}', '"text"'])(
  'the stored text %j counts as empty',
  async (text) => {
    await preferences.set('k', text);
    expect(await jsonKey('k', ['empty'], { owner: 'store' }).read()).toEqual(['empty']);
  },
);

test('a change that fails leaves the value as it was, and the next change works', async () => {
  const list = jsonKey<number[]>('k', [1], { owner: 'store' });
  const failing = list.change(() => {
    throw new Error('no');
  });
  await expect(failing).rejects.toThrow('no');
  expect(await list.change((now) => [...now, 2])).toEqual([1, 2]);
});

test('null can be a stored value, and a change to undefined removes the key', async () => {
  const choice = jsonKey<unknown>('k', 'none', { owner: 'store', isRaw: true });
  await choice.change(() => null);
  expect(await choice.read()).toBeNull();
  await choice.change(() => undefined);
  expect(await choice.read()).toBe('none');
});

test('a value in memory stays the same until it is changed', async () => {
  const list = jsonKey<number[]>('k', [], { owner: 'store', isCachedInMemory: true });
  const first = await list.change((now) => [...now, 1]);
  expect(await list.read()).toBe(first);
  vi.spyOn(preferences, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(list.change(() => [])).rejects.toThrow('full');
  expect(await list.read()).toBe(first);
  await list.write([2]);
  expect(await list.read()).toEqual([2]);
});
