import { expect, test } from 'vitest';
import { holdsComment, newestOf } from './stored-comment';

const comment = (additionalInfo: string, date: string) => ({ date, context: { additionalInfo } });
const before = [comment('Podem vir?', '2026-03-05T10:00:00Z')];
const later = (text: string) => [comment(text, '2026-03-05T10:05:00Z'), ...before];
const withoutTags = (html = '') => html.replace(/<[^>]*>/g, '');

test.each([
  [
    'the same text of before is no new comment',
    { text: 'Podem vir?', events: before, isThere: false },
  ],
  ['a newer one is', { text: 'Podem vir?', events: later(' Podem  vir?\n'), isThere: true }],
  ['another text is not', { text: 'Podem vir?', events: later('Chegou'), isThere: false }],
  [
    'signs that the service takes for markup',
    { text: 'Erro <E20> no caixa', events: later('Erro <E20> no caixa'), isThere: true },
  ],
  [
    'an event without a text says nothing',
    { text: '<E20>', events: [{ date: '2026-03-05T10:05:00Z' }], isThere: false },
  ],
])('%s', (_, { text, events, isThere }) => {
  expect(holdsComment(events, text, newestOf(before), withoutTags)).toBe(isThere);
});
