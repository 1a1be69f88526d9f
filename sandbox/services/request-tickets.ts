import { findPerson, type Person, people } from '../group/people';
import { plusDays, storeDay } from '../server/dates';
import type { Service } from '../server/service';
import type { World } from '../server/world';

interface Ticket {
  subject: string;
  status: string;
  daysAgo: number;
  approver?: string;
  assignee?: string;
  note?: string;
  /** Newest first. */
  comments?: [author: string, text?: string][];
}

/** Each person's tickets. Together they have every wording that the system knows for a status. */
const TICKETS: Ticket[] = [
  {
    subject: 'Cadastro de loja principal no aplicativo',
    status: 'Em atendimento - Nível 2',
    daysAgo: 1,
    approver: 'HELENA VASCONCELOS',
    assignee: 'CAIO LIMA',
    note: 'Colaborador novo na loja, sem loja principal.',
    comments: [
      ['CAIO LIMA', 'Em análise com o time de acessos.'],
      ['HELENA VASCONCELOS', 'Aprovado.'],
    ],
  },
  { subject: 'Impressora de etiquetas do depósito não liga', status: 'Aberto', daysAgo: 2 },
  {
    subject: 'Troca do coletor 14, tela quebrada na queda da gôndola de bebidas',
    status: 'Resolvido - Aguardando confirmação',
    daysAgo: 6,
    assignee: 'RENATA PRADO',
    comments: [['RENATA PRADO', 'Coletor novo entregue na loja.']],
  },
  {
    subject: 'Acesso à central de aprovações',
    status: 'Finalizado - Atendimento concluído',
    daysAgo: 12,
    approver: 'HELENA VASCONCELOS',
    assignee: 'CAIO LIMA',
    comments: [['CAIO LIMA']],
  },
  {
    subject: 'Segundo monitor para a tesouraria',
    status: 'Rejeitado - Fora da política',
    daysAgo: 19,
  },
  { subject: 'Senha da rede da loja', status: 'Fechado pelo usuário', daysAgo: 27 },
  { subject: 'Balança do açougue descalibrada', status: 'Cancelado - Duplicado', daysAgo: 33 },
  {
    subject: 'Instalação do ponto de rede no recebimento',
    status: 'FINALIZADO',
    daysAgo: 58,
    assignee: 'RENATA PRADO',
  },
];

const FIRST_NUMBER = 48210;

const splitDate = (time: Date) => storeDay(time).split('-').reverse();

/** The oldest first, as the service gives them. */
function createTickets(world: World, person: Person) {
  const first = FIRST_NUMBER + 100 * Object.values(people(world)).indexOf(person);
  return TICKETS.map(({ subject, status, daysAgo, approver, assignee, note, comments = [] }) => {
    const opened = plusDays(world.startedAt, -daysAgo);
    const number = first - daysAgo;
    const origin = (author: string) => `${author} - ${splitDate(opened).join('/')}`;
    return {
      ConsultaVEQ: {
        solicitacao: String(number),
        numTicket: String(number),
        aplicacao: subject,
        dtAbertura: `${splitDate(opened).join('-')} 09:4${daysAgo % 10}:12`,
        status,
        nomeAprovador: approver,
        nomeDestino: assignee,
        informacaoAdicional: note,
        historico: [
          ...comments.map(([author, Observacao]) => ({ Origem: origin(author), Observacao })),
          { Origem: origin(person.name.toUpperCase()), Observacao: 'Abertura da solicitação.' },
        ],
      },
    };
  }).reverse();
}

/** The group's internal requests, by who opened them. */
export const requestTickets: Service = {
  base: '/svc/veq',
  withApiKey: {
    'GET /consulta': ({ world, query }) => {
      const { usuario = '', numTicketCAU } = query;
      // The app asks for all tickets of a person, or for a single one by its number (`numTicketCAU`).
      const requesters = numTicketCAU ? Object.values(people(world)) : [findPerson(world, usuario)];
      // Somebody who has no store yet is new, and has asked for nothing so far.
      return requesters
        .flatMap((person) => (person?.defaultStore ? createTickets(world, person) : []))
        .filter(({ ConsultaVEQ: it }) => !numTicketCAU || it.numTicket === numTicketCAU);
    },
  },
};
