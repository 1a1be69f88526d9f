import { FirebaseClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { clock, HttpError } from '@mobile/platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { checklist } from '../../testing/checklists';
import DailyClient from '../clients/daily-client';
import type { Daily } from '../daily';
import { finishChecklist, tellOfFinished } from './finish-checklist';

vi.spyOn(console, 'error').mockImplementation(() => {});
SettingsClient.setState({ USER_DETAIL: { sAMAccountName: 'DIEGO' } } as never);
const read = vi.spyOn(DailyClient, 'findOne');
const put = vi.spyOn(DailyClient, 'update');
const push = vi.spyOn(FirebaseClient, 'sendNotification');

/** How the checklist stands at the service. */
let state: Daily['state'];
const finish = (type: Daily['type'] = 'OPEN') =>
  finishChecklist(checklist({ type }), 'Abertura de Loja');

beforeEach(() => {
  vi.clearAllMocks();
  state = 'STARTING';
  read.mockImplementation(async () => checklist({ state }));
  put.mockImplementation(async (_, body) => {
    state = body.state ?? state;
    return true;
  });
  push.mockResolvedValue({});
});

test.each<{ type: Daily['type']; before: Daily['state']; sent?: Daily['state']; outcome: string }>([
  { type: 'OPEN', before: 'STARTING', sent: 'REVISION', outcome: 'finished' },
  { type: 'CUSTOM', before: 'STARTING', sent: 'FINISHED', outcome: 'finished' },
  { type: 'OPEN', before: 'REVISION', outcome: 'finished before' },
  { type: 'OPEN', before: 'FINISHED', outcome: 'finished before' },
])(
  'finishing a checklist of type $type that the service has as $before sends the state $sent: $outcome',
  async ({ type, before, sent, outcome }) => {
    state = before;
    expect(await finish(type)).toBe(outcome);
    expect(put.mock.calls).toEqual(sent ? [['opening', { state: sent }]] : []);
    await tellOfFinished();
    // The second run must not tell the managers again.
    await tellOfFinished();
    expect(push).toHaveBeenCalledTimes(sent ? 1 : 0);
  },
);

test('a checklist is not finished while the service can’t say how it stands', async () => {
  read.mockRejectedValue(new Error('Failed to fetch'));
  expect(await finish()).toBe('failed');
  expect(put).not.toHaveBeenCalled();
});

/** The finish arrives, but its answer gets lost, and so does the answer to the look-up after it. */
function loseAnswers() {
  put.mockImplementationOnce(async () => {
    state = 'REVISION';
    read.mockRejectedValueOnce(new Error('Failed to fetch'));
    return false;
  });
}

test('after a lost answer, the second try finds the checklist finished, and the managers hear of it once', async () => {
  loseAnswers();
  expect(await finish()).toBe('failed');
  expect(await finish()).toBe('finished');
  expect(put).toHaveBeenCalledOnce();
  await tellOfFinished();
  await tellOfFinished();
  expect(push).toHaveBeenCalledExactlyOnceWith({
    managerStoreId: 'B031',
    title: 'Abertura de Loja',
    message: 'Olá, o processo de abertura de loja está pronto. Confira o resumo aqui',
    sendByAd: 'DIEGO',
  });
});

test('the managers also hear of a finish whose answer was lost if the user doesn’t try again', async () => {
  loseAnswers();
  await finish();
  await tellOfFinished();
  expect(push).toHaveBeenCalledOnce();
  expect(await finish()).toBe('finished before');
});

test('the service is asked more and more seldom about a finished checklist that it no longer has', async () => {
  loseAnswers();
  await finish();
  read.mockClear();
  read.mockRejectedValue(new HttpError('Not found', { status: 404, headers: {}, data: {} }));
  for (let seconds = 0; seconds <= 600; seconds += 10) {
    clock.set(new Date(Date.UTC(2026, 2, 2, 12, 0, seconds)));
    await tellOfFinished();
  }
  // Each pause is as long as the time since the first refusal: so the tries come after 0, 10, 20, 40, 80, 160 and 320
  // seconds.
  expect(read).toHaveBeenCalledTimes(7);
  expect(push).not.toHaveBeenCalled();
});

test.each(['finished', 'finished before'])(
  'after a finish was long in doubt, the managers hear of it as soon as a new try ends as "%s"',
  async (outcome) => {
    loseAnswers();
    await finish();
    read.mockRejectedValue(new HttpError('Down', { status: 500, headers: {}, data: {} }));
    for (let minute = 0; minute <= 10; minute++) {
      clock.set(new Date(Date.UTC(2026, 2, 2, 13, minute)));
      await tellOfFinished();
    }
    read.mockImplementation(async () => checklist({ state }));
    // The first look-up may still find the checklist open. Then an earlier try arrives, or a colleague finishes it.
    if (outcome === 'finished before') read.mockResolvedValueOnce(checklist());
    expect(await finish()).toBe(outcome);
    await tellOfFinished();
    expect(push).toHaveBeenCalledOnce();
  },
);

test('the managers hear nothing of a finish that never arrived', async () => {
  put.mockResolvedValueOnce(false);
  expect(await finish()).toBe('failed');
  await tellOfFinished();
  expect(push).not.toHaveBeenCalled();
  expect(await finish()).toBe('finished');
});
