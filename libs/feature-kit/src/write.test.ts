import { StorageClient } from '@mobile/ondra-br-common-components';
import { forgetPerson } from '@mobile/platform';
import { expect, expectTypeOf, test, vi } from 'vitest';
import { type Doubts, Overtaken, Unanswered, write } from './write';

const isOvertaken = { because: 'there is nobody else' };

/** A service that answers as told, and may have the letter all the same; `null` where nobody can tell. */
function post(answers: ('ok' | 'lost' | 'refused')[], finds: (boolean | null)[]) {
  const doubts: Doubts = new Map();
  let sent = 0;
  return {
    sent: () => sent,
    deliver: (key = 'a') =>
      write({
        key,
        doubts,
        isOvertaken,
        async send() {
          const answer = answers[sent++];
          if (answer === 'lost') throw new Unanswered('late');
          if (answer === 'refused') throw new Error('no');
          return 'sent';
        },
        async find() {
          const isThere = finds.shift();
          if (isThere === null) throw new Error('late');
          return isThere ? 'found' : undefined;
        },
      }).catch((error: Error) => error.message),
  };
}

interface Row {
  what: string;
  answers: Parameters<typeof post>[0];
  /** What each look for the letter finds. */
  finds?: Parameters<typeof post>[1];
  /** What comes of each try. */
  outcomes: string[];
  sent: number;
}

test.each<Row>([
  { what: 'an answer is all there is to it', answers: ['ok'], outcomes: ['sent'], sent: 1 },
  {
    what: 'a refusal is tried again',
    answers: ['refused', 'ok'],
    outcomes: ['no', 'sent'],
    sent: 2,
  },
  {
    what: 'what has arrived without an answer is done',
    answers: ['lost'],
    finds: [true],
    outcomes: ['found'],
    sent: 1,
  },
  {
    what: 'what arrives late is not sent again',
    answers: ['lost'],
    finds: [false, true],
    outcomes: ['late', 'found'],
    sent: 1,
  },
  {
    what: 'nothing is sent again while nobody can tell',
    answers: ['lost', 'ok'],
    finds: [null, null, false],
    outcomes: ['late', 'late', 'sent'],
    sent: 2,
  },
  {
    what: 'what never arrives is sent again',
    answers: ['lost', 'ok'],
    finds: [false, false],
    outcomes: ['late', 'sent'],
    sent: 2,
  },
  {
    what: 'a refusal tells nothing of the try before it',
    answers: ['lost', 'refused'],
    finds: [false, false, true],
    outcomes: ['late', 'no', 'found'],
    sent: 2,
  },
])('$what', async ({ answers, finds = [], outcomes, sent }) => {
  const office = post([...answers], [...finds]);
  for (const outcome of outcomes) expect(await office.deliver()).toBe(outcome);
  expect(office.sent()).toBe(sent);
});

test('a doubt about one thing doesn’t hold up another', async () => {
  const office = post(['lost', 'ok'], [false]);
  expect(await office.deliver('a')).toBe('late');
  expect(await office.deliver('b')).toBe('sent');
});

test('an app that ended before the answer looks first, by what was noted before the first try', async () => {
  const doubts = new Map();
  const letter = { key: 'a', doubts, isOvertaken, note: () => 'as it was' };
  const never = () => new Promise<string>(() => {});
  void write({ ...letter, send: never, find: never });
  await vi.waitFor(() => expect(doubts.size).toBe(1));
  const send = vi.fn();
  const find = async (note: string) => `found, ${note}`;
  expect(await write({ ...letter, note: () => 'too late', send, find })).toBe('found, as it was');
  expect(send).not.toHaveBeenCalled();
  expect(doubts.size).toBe(0);
});

test.each([
  ['somebody else was first', async () => true, Overtaken],
  ['nobody can tell', () => Promise.reject(new Error('late')), Error],
])('nothing is sent where %s', async (_, isOvertaken, raised) => {
  const send = vi.fn();
  const find = { because: 'it can not be told from others' };
  await expect(write({ isOvertaken, send, find })).rejects.toThrow(raised);
  expect(send).not.toHaveBeenCalled();
});

test('a doubt of the last user is forgotten, and not looked into for the next one', async () => {
  const find = vi.fn(async () => undefined);
  const lose = async () => {
    throw new Unanswered('late');
  };
  const make = (send: () => Promise<string>) =>
    write({ key: 'list Café', isOvertaken, send, find });
  await expect(make(lose)).rejects.toThrow('late');
  await forgetPerson();
  find.mockClear();
  expect(await make(async () => 'made')).toBe('made');
  expect(find).not.toHaveBeenCalled();
});

test('a call that writes compiles inside of write() alone', () => {
  expectTypeOf(StorageClient).not.toExtend<ThisParameterType<typeof StorageClient.delete>>();
});
