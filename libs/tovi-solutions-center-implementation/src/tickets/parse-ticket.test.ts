import { expect, test } from 'vitest';
import { parseTicket, parseTickets } from './parse-ticket';

const event = (type: string, date: string, rest = {}) => ({ type, date, ...rest });

test('entries that can’t be read don’t keep the other tickets from the list', () => {
  const list = [{ ticketNumber: 7, status: ' IN_PROGRESS', petition: { petitionName: 'Rede' } }];
  expect(parseTickets([null, ...list, 'x', { ticketNumber: 8 }])).toEqual([
    { ticketNumber: 7, status: 'no_curso', title: 'Rede' },
    { ticketNumber: 8 },
  ]);
  expect(() => parseTickets({ error: 'down' })).toThrow();
  expect(() => parseTicket(null)).toThrow();
});

// The service sends the name in three languages, Portuguese last.
test.each([
  [null, undefined],
  ['', undefined],
  [[], undefined],
  [{ name: [{ value: 'a' }, { value: 'b' }, { value: 'Aguardando peça' }] }, 'Aguardando peça'],
])('the sub-state of %j is %j', (subStatus, name) => {
  expect(parseTicket({ ticketNumber: 7, subStatus }).subStatus).toBe(name);
});

test('the user sees the newest hundred events, without those that are only for the desk', () => {
  const many = Array.from({ length: 150 }, (_, i) =>
    event('Comment ', new Date(i * 60_000).toISOString(), { isResolversOnly: i % 5 === 0 }),
  );
  const { event: shown } = parseTicket({
    ticketNumber: 7,
    event: [null, ...many, event('odd', 'no date')],
  });
  expect(shown).toHaveLength(100);
  expect(shown[0]).toMatchObject({
    type: 'Comentário',
    date: new Date(149 * 60_000).toISOString(),
  });
  expect(shown.some(({ isResolversOnly }) => isResolversOnly)).toBe(false);
});
