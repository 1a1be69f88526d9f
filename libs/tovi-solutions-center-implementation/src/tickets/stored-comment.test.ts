import { expect, test, vi } from 'vitest';
import { getNewestTime, hasComment } from './stored-comment';

const comment = (additionalInfo: string, date: string) => ({ date, context: { additionalInfo } });
/** The ticket's history when the comment was sent, and later with one more event. */
const before = [comment('Podem vir?', '2026-03-05T10:00:00Z')];
const later = (text: string) => [comment(text, '2026-03-05T10:05:00Z'), ...before];

// The real one needs a browser.
vi.mock('./markup', () => ({ toPlainText: (html = '') => html.replace(/<[^>]*>/g, '') }));

test.each([
  [
    'an event with the same text from before the comment was sent is not the comment',
    { text: 'Podem vir?', events: before, isThere: false },
  ],
  [
    'a later event with the same text is the comment',
    { text: 'Podem vir?', events: later(' Podem  vir?\n'), isThere: true },
  ],
  [
    'a later event with another text is not the comment',
    { text: 'Podem vir?', events: later('Chegou'), isThere: false },
  ],
  [
    'the comment is found although the service took a part of it for markup',
    { text: 'Erro <E20> no caixa', events: later('Erro <E20> no caixa'), isThere: true },
  ],
  [
    'an event without a text is not the comment',
    { text: '<E20>', events: [{ date: '2026-03-05T10:05:00Z' }], isThere: false },
  ],
])('%s', (_, { text, events, isThere }) => {
  expect(hasComment(events, { text, after: getNewestTime(before) })).toBe(isThere);
});
