import { expect, test, vi } from 'vitest';
import { checklist } from '../../../testing/checklists';
import DailyClient from '../../clients/daily-client';
import type { Daily } from '../../daily';
import { finishChecklist } from './finish-checklist';

vi.spyOn(console, 'error').mockImplementation(() => {});
const read = vi.spyOn(DailyClient, 'findOne');
const put = vi.spyOn(DailyClient, 'update');

test.each<[Daily['type'], Daily['state'], sent: Daily['state'] | undefined, outcome: string]>([
  ['OPEN', 'STARTING', 'REVISION', 'finished'],
  ['CUSTOM', 'STARTING', 'FINISHED', 'finished'],
  ['OPEN', 'REVISION', undefined, 'finished before'],
  ['OPEN', 'FINISHED', undefined, 'finished before'],
])('%s, %s at the service, is set to %s: %s', async (type, state, sent, outcome) => {
  put.mockReset().mockResolvedValue(true);
  read.mockResolvedValue(checklist({ type, state }));
  expect(await finishChecklist(checklist({ type }))).toBe(outcome);
  expect(put.mock.calls).toEqual(sent ? [['opening', { state: sent }]] : []);
});

test('nothing is handed on while nobody knows how it stands', async () => {
  put.mockReset();
  read.mockRejectedValue(new Error('Failed to fetch'));
  expect(await finishChecklist(checklist())).toBe('failed');
  expect(put).not.toHaveBeenCalled();
});
