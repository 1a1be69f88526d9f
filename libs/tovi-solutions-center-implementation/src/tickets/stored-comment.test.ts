import { expect, test } from 'vitest';
import { holdsComment } from './stored-comment';

const comment = (additionalInfo: string, date: string) => ({ date, context: { additionalInfo } });
const before = [comment('Podem vir?', '2026-03-05T10:00:00Z')];

test.each([
  ['the same text of before is no new comment', before, false],
  ['a newer one is', [comment(' Podem  vir?\n', '2026-03-05T10:05:00Z'), ...before], true],
  ['another text is not', [comment('Chegou', '2026-03-05T10:05:00Z'), ...before], false],
])('%s', (_, events, isThere) => {
  expect(holdsComment(events, 'Podem vir?', before, (html = '') => html)).toBe(isThere);
});
