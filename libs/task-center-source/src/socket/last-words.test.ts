import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, expect, test } from 'vitest';
import type { ISyncMessage } from './apply-messages';
import { keepLastWords } from './last-words';

const NOON = Date.parse('2026-03-02T12:00:00Z');
const at = (seconds: number) => NOON + seconds * 1000;
const task = { store: 'B031', hash: 'a' } as ITask;

type Told = [flow: ISyncMessage['flow'], second: number, task?: ITask];

afterEach(() => clock.set());

test.each<[string, Told[], number, string | undefined]>([
  ['ten seconds before', [['remove', 0]], 10, 'remove'],
  ['since', [['remove', 30]], 0, 'remove'],
  ['too long ago', [['remove', 0]], 11, undefined],
  [
    'twice',
    [
      ['remove', 0],
      ['upsert', 1],
    ],
    2,
    'upsert',
  ],
  ['of another store’s', [['remove', 0, { ...task, store: 'B034' }]], 1, undefined],
  [
    'hours ago',
    [
      ['remove', 0],
      ['remove', 7200, { ...task, hash: 'b' }],
    ],
    0,
    undefined,
  ],
])('a task that was told of %s', (_, told, asked, word) => {
  const words = keepLastWords();
  for (const [flow, second, about = task] of told) {
    clock.set(new Date(at(second)));
    words.hear({ flow, task: about });
  }
  expect(words.about(task, at(asked))?.flow).toBe(word);
});
