import { expect, test } from 'vitest';
import type { SalesEnv } from '../settings';
import { createUserListCalls } from './user-list-calls';
import { createUserLists } from './user-lists';

const list = (description: string, ...skus: number[]) => ({
  envs: {} as SalesEnv,
  description,
  expire_at: '',
  material_list: skus.map((sku) => ({ ean: sku, sku, unit: 'UN' })),
});

/**
 * A service on a weak line, until `mend` is called. It makes a new list but its answer is lost ("answers"), all later
 * answers are lost as well ("all answers"), or the call itself never arrives ("calls"). `kept` are the lists that it has.
 */
function service(loses: 'answers' | 'all answers' | 'calls') {
  const kept = [{ hash: '0', description: 'Café' }];
  let isWeak = true;
  const calls = createUserListCalls(async ({ endpoint }, body) => {
    const hasBegun = kept.length > 1;
    if (!endpoint.endsWith('create')) {
      if (isWeak && hasBegun && loses === 'all answers') throw new Error('Network Error');
      return { data: [...kept] };
    }
    const isLost = isWeak;
    if (!isLost || loses !== 'calls') {
      kept.push({ hash: String(kept.length), ...(body as { description: string }) });
    }
    if (isLost) throw new Error('Network Error');
    return { data: {} };
  });
  const mend = () => {
    isWeak = false;
  };
  return { lists: createUserLists(calls), kept, mend };
}

test('a new list is made once when its answer is lost, even if another list has the same name', async () => {
  const { lists, kept } = service('answers');
  expect(await lists.create(list('Café'))).toBe(true);
  expect(kept).toHaveLength(2);
});

test('a list that is created again before the answer is there is made once', async () => {
  const { lists, kept, mend } = service('answers');
  mend();
  const [first, second] = [lists.create(list('Chá')), lists.create(list('Chá'))];
  expect(await Promise.all([first, second])).toEqual([true, true]);
  expect(kept).toHaveLength(2);
});

test('a new list that never arrived is told as a failure, even if another has the same name; the next try makes it', async () => {
  const { lists, kept, mend } = service('calls');
  expect(await lists.create(list('Café'))).toBe(false);
  mend();
  expect(await lists.create(list('Café'))).toBe(true);
  expect(kept).toHaveLength(2);
});

test('after a try without an answer, products that were picked since are in the list, too', async () => {
  const { lists, kept, mend } = service('all answers');
  expect(await lists.create(list('Chá', 1))).toBe(false);
  mend();
  expect(await lists.create(list('Chá', 1, 2))).toBe(true);
  expect(kept.at(-1)).toMatchObject({ material_list: [{ sku: 1 }, { sku: 2 }] });
  // The list of the first try had arrived after all: it is found, and not made again.
  expect(await lists.create(list('Chá', 1))).toBe(true);
  expect(kept).toHaveLength(3);
});
