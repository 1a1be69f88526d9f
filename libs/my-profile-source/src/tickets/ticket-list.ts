import type { IVeq, IVeqReturn } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';

/** The newest request first. */
export const sortTickets = (tickets: IVeqReturn[]): IVeqReturn[] =>
  [...tickets].sort(
    (a, b) => Number(b.ConsultaVEQ.solicitacao) - Number(a.ConsultaVEQ.solicitacao),
  );

/** As the request system wrote them. */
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

/** The same ticket as the list has it by now. */
export const findTicket = (tickets: IVeqReturn[], { solicitacao, numTicket }: IVeq) =>
  tickets.find(
    ({ ConsultaVEQ: it }) => it.solicitacao === solicitacao && it.numTicket === numTicket,
  )?.ConsultaVEQ;
