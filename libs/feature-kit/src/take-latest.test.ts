import { expect, test } from 'vitest';
import { takeLatest } from './take-latest';

/** A search whose answers come when the test calls for them. `shown` has the terms whose answers were used. */
function lookup() {
  const shown: string[] = [];
  const answers: Record<string, () => void> = {};
  const find = takeLatest(async (isLatest, term: string) => {
    await new Promise<void>((answer) => {
      answers[term] = answer;
    });
    if (isLatest()) shown.push(term);
  });
  return { find, answers, shown };
}

test('an answer that comes after that of a newer call changes nothing', async () => {
  const { find, answers, shown } = lookup();
  const runs = [find('arroz'), find('feijão')];
  answers.feijão?.();
  answers.arroz?.();
  await Promise.all(runs);
  expect(shown).toEqual(['feijão']);
});

test('an answer that comes after the call was dropped changes nothing', async () => {
  const { find, answers, shown } = lookup();
  const run = find('arroz');
  find.cancel();
  answers.arroz?.();
  await run;
  expect(shown).toEqual([]);
});
