import { expect, test } from 'vitest';
import { holdsComment, newestOf } from './stored-comment';

const comment = (additionalInfo: string, date: string) => ({ date, context: { additionalInfo } });
const before = [comment('Podem vir?', '2026-03-05T10:00:00Z')];
const later = (text: string) => [comment(text, '2026-03-05T10:05:00Z'), ...before];
const withoutTags = (html = '') => html.replace(/<[^>]*>/g, '');

test.each([
  ['the same text of before is no new comment', 'Podem vir?', before, false],
  ['a newer one is', 'Podem vir?', later(' Podem  vir?\n'), true],
  ['another text is not', 'Podem vir?', later('Chegou'), false],
  [
    'signs that the service takes for markup',
    'Erro <E20> no caixa',
    later('Erro <E20> no caixa'),
    true,
  ],
  ['an event without a text says nothing', '<E20>', [{ date: '2026-03-05T10:05:00Z' }], false],
])('%s', (_, text, events, isThere) => {
  expect(holdsComment(events, text, newestOf(before), withoutTags)).toBe(isThere);
});
