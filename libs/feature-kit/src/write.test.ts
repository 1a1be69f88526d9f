import { StorageClient } from '@mobile/ondra-br-common-components';
import { clearUserData } from '@mobile/platform';
import { expect, expectTypeOf, test, vi } from 'vitest';
import { ConflictError, type PendingWrites, UnknownOutcomeError, write } from './write';

const hasConflict = { skippedBecause: 'there is nobody else' };

/**
 * A service that gets an order by `write`.
 * @param answers to each sending. "lost" is no answer at all
 * @param finds whether each look finds the order at the service; `null` when nobody can tell
 */
function orderService(answers: ('ok' | 'lost' | 'refused')[], finds: (boolean | null)[]) {
  const pendingWrites: PendingWrites = new Map();
  let sent = 0;
  return {
    sent: () => sent,
    order: (retryKey = 'a') =>
      write({
        retryKey,
        pendingWrites,
        hasConflict,
        async send() {
          const answer = answers[sent++];
          if (answer === 'lost') throw new UnknownOutcomeError('late');
          if (answer === 'refused') throw new Error('no');
          return 'sent';
        },
        async findSent() {
          const isThere = finds.shift();
          if (isThere === null) throw new Error('not looked for');
          return isThere ? 'found' : undefined;
        },
      }).catch((error: Error) => error.message),
  };
}

interface Row {
  what: string;
  answers: Parameters<typeof orderService>[0];
  finds?: Parameters<typeof orderService>[1];
  /** What comes of each try of the user. */
  outcomes: string[];
  sent: number;
}

// After a lost answer the order is looked for at once, and once more before the next sending.
test.each<Row>([
  { what: 'an answered order is sent once', answers: ['ok'], outcomes: ['sent'], sent: 1 },
  {
    what: 'a refused order can be sent again',
    answers: ['refused', 'ok'],
    outcomes: ['no', 'sent'],
    sent: 2,
  },
  {
    what: 'an order that has arrived without an answer counts as sent',
    answers: ['lost'],
    finds: [true],
    outcomes: ['found'],
    sent: 1,
  },
  {
    what: 'an order that arrives late is not sent again',
    answers: ['lost'],
    finds: [false, true],
    outcomes: ['late', 'found'],
    sent: 1,
  },
  {
    what: 'an order is not sent again while nobody can tell whether it has arrived',
    answers: ['lost', 'ok'],
    finds: [null, null, false],
    outcomes: ['late', 'not looked for', 'sent'],
    sent: 2,
  },
  {
    what: 'an order that has not arrived is sent again',
    answers: ['lost', 'ok'],
    finds: [false, false],
    outcomes: ['late', 'sent'],
    sent: 2,
  },
  {
    what: 'after a refusal, the try before it may still have arrived',
    answers: ['lost', 'refused'],
    finds: [false, false, true],
    outcomes: ['late', 'no', 'found'],
    sent: 2,
  },
])('$what', async ({ answers, finds = [], outcomes, sent }) => {
  const service = orderService([...answers], [...finds]);
  for (const outcome of outcomes) expect(await service.order()).toBe(outcome);
  expect(service.sent()).toBe(sent);
});

test('an order without an answer doesn’t hold up another one', async () => {
  const service = orderService(['lost', 'ok'], [false]);
  expect(await service.order('a')).toBe('late');
  expect(await service.order('b')).toBe('sent');
});

test('if the app has ended before the answer, the next try looks for the order first, with the note of the first try', async () => {
  const pendingWrites = new Map();
  const order = { retryKey: 'a', pendingWrites, hasConflict, note: () => 'as it was' };
  const never = () => new Promise<string>(() => {});
  void write({ ...order, send: never, findSent: never });
  await vi.waitFor(() => expect(pendingWrites.size).toBe(1));
  const send = vi.fn();
  const findSent = async (note: string) => `found, ${note}`;
  expect(await write({ ...order, note: () => 'too late', send, findSent })).toBe(
    'found, as it was',
  );
  expect(send).not.toHaveBeenCalled();
  expect(pendingWrites.size).toBe(0);
});

test.each([
  ['somebody else was first', async () => true, ConflictError],
  ['nobody can tell who was first', () => Promise.reject(new Error('late')), Error],
])('nothing is sent when %s', async (_, hasConflict, raised) => {
  const send = vi.fn();
  const findSent = { skippedBecause: 'it can not be told from others' };
  await expect(write({ hasConflict, send, findSent })).rejects.toThrow(raised);
  expect(send).not.toHaveBeenCalled();
});

test('a call of the last user that got no answer is not looked for when the next user sends the same', async () => {
  const findSent = vi.fn(async () => undefined);
  const lose = async () => {
    throw new UnknownOutcomeError('late');
  };
  const make = (send: () => Promise<string>) =>
    write({ retryKey: 'list Café', hasConflict, send, findSent });
  await expect(make(lose)).rejects.toThrow('late');
  await clearUserData();
  findSent.mockClear();
  expect(await make(async () => 'made')).toBe('made');
  expect(findSent).not.toHaveBeenCalled();
});

test('a call that writes compiles inside of write() and writeOnce() alone', () => {
  expectTypeOf(StorageClient).not.toExtend<ThisParameterType<typeof StorageClient.delete>>();
});
