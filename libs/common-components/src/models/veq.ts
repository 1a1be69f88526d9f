/** One entry in the history of a ticket. */
export interface IHistoricoVeq {
  /** "NOME SOBRENOME - DD/MM/YYYY" */
  Origem: string;
  Observacao?: string;
}

/** A ticket for an internal request of the group, as the ticket service (VEQ) gives it. */
export interface IVeq {
  /** The number of the request, by which the list is sorted. */
  solicitacao: string;
  numTicket: string;
  aplicacao: string;
  /** "DD-MM-YYYY HH:mm:ss" */
  dtAbertura: string;
  status: string;
  nomeAprovador?: string;
  /** Who resolves the ticket. */
  nomeDestino?: string;
  informacaoAdicional?: string;
  historico: IHistoricoVeq[];
}

export interface IVeqReturn {
  ConsultaVEQ: IVeq;
}
