import { expect, test } from 'vitest';
import { createSharedState } from './create-shared-state';
import { readMembers } from './use-shared-state';

test('only a change of a member that was read makes a new version', () => {
  const state = createSharedState({ done: 1, tasks: ['a'], isLoading: false });
  const { members, version } = readMembers(state);
  const { done } = members;
  const first = version();
  state.set({ tasks: ['a', 'b'], isLoading: true });
  expect([done, version()]).toEqual([1, first]);

  state.set({ done: 2 });
  expect(version()).not.toBe(first);
  expect(members.done).toBe(2);
});

test('a member that is read late has its present value', () => {
  const state = createSharedState({ tasks: ['a'] });
  const { members, version } = readMembers(state);
  state.set({ tasks: ['b'] });
  const before = version();
  expect(members.tasks).toEqual(['b']);
  expect(version()).toBe(before);
});

test('a member that was added to the state later counts like the others', () => {
  const state = createSharedState<{ done: number; countedIn?: string }>({ done: 1 });
  const { members, version } = readMembers(state);
  expect(members.countedIn).toBeUndefined();
  const before = version();
  state.set({ countedIn: 'B031' });
  expect(version()).not.toBe(before);
  expect({ ...members }).toEqual({ done: 1, countedIn: 'B031' });
});
