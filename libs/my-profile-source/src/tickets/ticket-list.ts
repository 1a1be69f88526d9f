import type { IVeq, IVeqReturn } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';

/** Newest first: that has the highest `solicitacao`. */
export const sortTickets = (tickets: IVeqReturn[]): IVeqReturn[] =>
  [...tickets].sort(
    (a, b) => Number(b.ConsultaVEQ.solicitacao) - Number(a.ConsultaVEQ.solicitacao),
  );

const textsOf = ({ ConsultaVEQ: ticket }: IVeqReturn) => [
  ticket.aplicacao,
  ticket.numTicket,
  ticket.status,
  ticket.dtAbertura,
  ticket.informacaoAdicional,
  ticket.nomeDestino,
];

export const findTickets = (tickets: IVeqReturn[], term: string) =>
  searchRows(tickets, term, textsOf);

/** In a list that was loaded later. */
export const findTicket = (tickets: IVeqReturn[], { solicitacao, numTicket }: IVeq) =>
  tickets.find(
    ({ ConsultaVEQ: ticket }) =>
      ticket.solicitacao === solicitacao && ticket.numTicket === numTicket,
  )?.ConsultaVEQ;
