import { beforeEach, expect, test, vi } from 'vitest';
import { checklist } from '../../testing/checklists';
import DailyClient from '../clients/daily-client';
import type { Daily } from '../daily';
import { finishChecklist } from './finish-checklist';

vi.spyOn(console, 'error').mockImplementation(() => {});
const read = vi.spyOn(DailyClient, 'findOne');
const put = vi.spyOn(DailyClient, 'update');

/** How the checklist stands at the service. */
let state: Daily['state'];
const finish = (type: Daily['type'] = 'OPEN') => finishChecklist(checklist({ type }));

beforeEach(() => {
  vi.clearAllMocks();
  state = 'STARTING';
  read.mockImplementation(async () => checklist({ state }));
  put.mockImplementation(async (_, body) => {
    state = body.state ?? state;
    return true;
  });
});

test.each<{ type: Daily['type']; before: Daily['state']; sent?: Daily['state']; outcome: string }>([
  { type: 'OPEN', before: 'STARTING', sent: 'REVISION', outcome: 'finished' },
  { type: 'CUSTOM', before: 'STARTING', sent: 'FINISHED', outcome: 'finished' },
  { type: 'OPEN', before: 'REVISION', outcome: 'already finished' },
  { type: 'OPEN', before: 'FINISHED', outcome: 'already finished' },
])(
  'finishing a checklist of type $type that the service has as $before sends the state $sent: $outcome',
  async ({ type, before, sent, outcome }) => {
    state = before;
    expect(await finish(type)).toBe(outcome);
    expect(put.mock.calls).toEqual(sent ? [['opening', { state: sent }]] : []);
  },
);

test('a checklist is not finished while the service can’t say how it stands', async () => {
  read.mockRejectedValue(new Error('Failed to fetch'));
  expect(await finish()).toBe('failed');
  expect(put).not.toHaveBeenCalled();
});

test('after a lost answer, the second try finds the checklist finished', async () => {
  put.mockImplementationOnce(async () => {
    state = 'REVISION';
    read.mockRejectedValueOnce(new Error('Failed to fetch'));
    return false;
  });
  expect(await finish()).toBe('failed');
  expect(await finish()).toBe('finished');
  expect(put).toHaveBeenCalledOnce();
});

test('a finish that never arrived is sent again', async () => {
  put.mockResolvedValueOnce(false);
  expect(await finish()).toBe('failed');
  expect(await finish()).toBe('finished');
  expect(put).toHaveBeenCalledTimes(2);
});
