import { expect, test } from 'vitest';
import { deliverOnce, Unanswered } from './delivery';

/** A service that answers as told, and may have the letter all the same. */
function post(answers: ('ok' | 'lost' | 'refused')[], finds: boolean[]) {
  const deliver = deliverOnce();
  let sent = 0;
  return {
    sent: () => sent,
    deliver: (key = 'a') =>
      deliver({
        key,
        async send() {
          const answer = answers[sent++];
          if (answer === 'lost') throw new Unanswered('late');
          if (answer === 'refused') throw new Error('no');
          return 'sent';
        },
        find: async () => (finds.shift() ? 'found' : undefined),
      }).catch((error: Error) => error.message),
  };
}

test.each([
  ['an answer is all there is to it', ['ok'], [], ['sent'], 1],
  ['a refusal is tried again', ['refused', 'ok'], [], ['no', 'sent'], 2],
  ['what has arrived without an answer is done', ['lost'], [true], ['found'], 1],
  ['what arrives late is not sent again', ['lost'], [false, true], ['late', 'found'], 1],
  ['what never arrives is', ['lost', 'ok'], [false, false], ['late', 'sent'], 2],
] as const)('%s', async (_, answers, finds, outcomes, sent) => {
  const office = post([...answers], [...finds]);
  for (const outcome of outcomes) expect(await office.deliver()).toBe(outcome);
  expect(office.sent()).toBe(sent);
});

test('a doubt about one thing holds up no other', async () => {
  const office = post(['lost', 'ok'], [false]);
  expect(await office.deliver('a')).toBe('late');
  expect(await office.deliver('b')).toBe('sent');
});
