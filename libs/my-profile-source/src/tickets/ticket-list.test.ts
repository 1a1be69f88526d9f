import type { IVeq } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { findTickets, sortTickets } from './ticket-list';

const ticket = (numTicket: string, more: Partial<IVeq>) => ({
  ConsultaVEQ: {
    solicitacao: numTicket,
    numTicket,
    aplicacao: 'Impressora',
    dtAbertura: '05-12-2026 08:07:59',
    status: 'Em atendimento - Nível 2',
    historico: [],
    ...more,
  },
});

const tickets = [
  ticket('7', { nomeAprovador: 'Renata Prado' }),
  ticket('12', { nomeDestino: 'CAIO LIMA' }),
  ticket('9', { informacaoAdicional: 'Caixa 4' }),
];
const numbers = (list: typeof tickets) => list.map(({ ConsultaVEQ }) => ConsultaVEQ.numTicket);

test('the ticket with the highest number comes first, so 12 stands above 9', () => {
  expect(numbers(sortTickets(tickets))).toEqual(['12', '9', '7']);
});

// The search looks at the texts as the service sends them, and not at the approver's name.
test.each([
  ['', ['7', '12', '9']],
  ['IMPRESSORA', ['7', '12', '9']],
  ['nível 2', ['7', '12', '9']],
  ['05-12', ['7', '12', '9']],
  ['05/12', []],
  ['caio', ['12']],
  ['caixa', ['9']],
  ['renata', []],
])('a search for "%s" finds the tickets %j', (term, found) =>
  expect(numbers(findTickets(tickets, term))).toEqual(found),
);

test('a ticket is found by its number, even if the service sends no text but a number', () => {
  const numTicket = 48209 as unknown as string;
  expect(findTickets([ticket('48209', { numTicket })], '482')).toHaveLength(1);
});
