import { SettingsClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import { createDrafts } from './form-drafts';

const count = { storeId: 'B031', subject: 'task a', form: 'count', step: 'TO_CHECKER 1' };
const remark = { ...count, form: 'remark' };
const afterHours = (hours: number) => clock.set(new Date(Date.UTC(2026, 2, 2, hours)));

/** The app as it starts, with what the last one left on the device. */
async function start() {
  const drafts = createDrafts('drafts');
  await drafts.ready;
  return drafts;
}

beforeEach(() => afterHours(0));
afterEach(() => clock.set());

test('typed text is found again after a restart, but only in the form where it was typed', async () => {
  const { save } = await start();
  await save(count, ['2'], ['']);
  await save(count, ['2', '3'], ['']);
  await save(remark, 'Aberta', '');
  const { find } = await start();
  expect(find(count)).toEqual(['2', '3']);
  expect(find(remark)).toBe('Aberta');
  expect(find({ ...count, storeId: 'B032' })).toBeUndefined();
  expect(find({ ...count, subject: 'task b' })).toBeUndefined();
});

test.each([
  ['its subject has moved on', 0, { ...count, step: 'TO_CHECKER 4' }],
  ['half a day has passed', 12, count],
])('a draft is not offered once %s', async (_, hours, asked) => {
  const { save, find } = await start();
  await save(count, ['2'], ['']);
  afterHours(hours);
  expect(find(asked)).toBeUndefined();
});

test.each<[when: string, typedAt: string, openedAt: string, isFound: boolean]>([
  ['the same evening, after 13 hours', '2026-03-02T07:00', '2026-03-02T20:00', true],
  ['past midnight, within three hours', '2026-03-02T23:30', '2026-03-03T02:00', true],
  ['the next morning, after nine hours', '2026-03-02T22:00', '2026-03-03T07:00', false],
])('a count of stock is found again on %s: %s to %s: %s', async (_, typedAt, openedAt, isFound) => {
  const at = (time: string) => clock.set(new Date(`${time}:00-03:00`));
  const stock = { ...count, isOfDay: true };
  const { save, find } = await start();
  at(typedAt);
  await save(stock, ['24'], ['']);
  at(openedAt);
  // Whenever something is kept, old drafts are thrown away.
  await save(remark, 'Aberta', '');
  expect(find(stock)).toEqual(isFound ? ['24'] : undefined);
});

test('work that takes long waits for the person who began it, however long', async () => {
  const signIn = (login: string) =>
    SettingsClient.setState({ USER_DETAIL: { sAMAccountName: login } } as never);
  signIn('MARAUJO');
  const order = { storeId: 'B031', subject: 'order', form: 'items', isLasting: true };
  const { save, find, removeForUser, removeForEveryone } = await start();
  await save(order, ['24'], []);
  afterHours(24 * 30);
  signIn('DNASCIMENTO');
  // Whenever something is kept, old drafts are thrown away. The order must not be among them.
  await save(remark, 'Aberta', '');
  expect(find(order)).toBeUndefined();
  // The next user sends an order of their own, and leaves the tool.
  await save(order, ['6'], []);
  await removeForEveryone(order, (typed) => String(typed) === '6');
  expect(find(order)).toBeUndefined();
  await removeForUser(order);
  signIn('MARAUJO');
  expect(find(order)).toEqual(['24']);
  await save(order, [], []);
  expect(find(order)).toBeUndefined();
});

test('drafts that were sent, emptied or forgotten leave nothing on the device', async () => {
  const { save, removeForUser } = await start();
  await save({ ...count, subject: 'task b' }, ['1'], ['']);
  afterHours(11);
  await save(count, ['2'], ['']);
  await save(remark, 'Aberta', '');
  const erased = { ...count, subject: 'task c' };
  await save(erased, ['4'], ['']);
  await save(erased, [''], ['']);
  // By now the draft of task b is forgotten: half a day has passed.
  afterHours(13);
  await removeForUser(count);
  expect(JSON.parse((await preferences.get('drafts')) ?? '')).toEqual({ DRAFTS: [] });
});

test('a device without room lets the user type on, and come back to the page', async () => {
  const { save, find } = await start();
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(preferences, 'set').mockRejectedValue(new Error('Quota'));
  await save(count, ['2'], ['']);
  expect(find(count)).toEqual(['2']);
  expect(told).toHaveBeenCalledOnce();
});
