import { expect, test } from 'vitest';
import type { SalesEnv } from '../settings';
import { createListCalls } from './list-calls';
import { createOwnLists } from './own-lists';

const list = (description: string) => ({
  envs: {} as SalesEnv,
  description,
  expire_at: '',
  material_list: [],
});

/** A service that loses the answers to what it has done, or the calls themselves. */
function service(loses: 'answers' | 'calls') {
  const kept = [{ hash: '0', description: 'Café' }];
  let isWeak = true;
  const calls = createListCalls(async ({ endpoint }, body) => {
    if (!endpoint.endsWith('create')) return { data: [...kept] };
    const isLost = isWeak;
    if (!isLost || loses === 'answers') {
      kept.push({ hash: String(kept.length), ...(body as { description: string }) });
    }
    if (isLost) throw new Error('Network Error');
    return { data: {} };
  });
  const mend = () => {
    isWeak = false;
  };
  return { lists: createOwnLists(calls), kept, mend };
}

test('a list whose answer was lost is there once, though another one has its name', async () => {
  const { lists, kept } = service('answers');
  expect(await lists.create(list('Café'))).toBe(true);
  expect(kept).toHaveLength(2);
});

test('a list that never arrived is told as failed, and made by the next try', async () => {
  const { lists, kept, mend } = service('calls');
  expect(await lists.create(list('Chá'))).toBe(false);
  mend();
  expect(await lists.create(list('Chá'))).toBe(true);
  expect(kept).toHaveLength(2);
});
