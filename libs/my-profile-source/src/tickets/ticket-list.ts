import type { IVeqReturn } from '@mobile/ondra-br-common-components';

/** The newest request first. */
export const sortTickets = (tickets: IVeqReturn[]): IVeqReturn[] =>
  [...tickets].sort(
    (a, b) => Number(b.ConsultaVEQ.solicitacao) - Number(a.ConsultaVEQ.solicitacao),
  );

/** Looks at the texts as the request system wrote them. */
export function findTickets(tickets: IVeqReturn[], term: string): IVeqReturn[] {
  const wanted = term.toLowerCase();
  if (!wanted) return tickets;
  return tickets.filter(({ ConsultaVEQ: ticket }) =>
    [
      ticket.aplicacao,
      ticket.numTicket,
      ticket.status,
      ticket.dtAbertura,
      ticket.informacaoAdicional,
      ticket.nomeDestino,
      // Numbers may come as such.
    ].some((text) =>
      String(text ?? '')
        .toLowerCase()
        .includes(wanted),
    ),
  );
}
