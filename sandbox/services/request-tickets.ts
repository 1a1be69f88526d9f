import { findPerson, type Person, people } from '../group/people';
import { plusDays, storeDay } from '../server/dates';
import type { Service } from '../server/service';
import type { World } from '../server/world';

interface Ticket {
  about: string;
  status: string;
  daysAgo: number;
  approver?: string;
  solver?: string;
  note?: string;
  /** What was said since the opening, newest first. */
  said?: [who: string, what?: string][];
}

/** Each person's tickets. Together they have every wording that the system knows for how a ticket stands. */
const TICKETS: Ticket[] = [
  {
    about: 'Cadastro de loja principal no aplicativo',
    status: 'Em atendimento - Nível 2',
    daysAgo: 1,
    approver: 'HELENA VASCONCELOS',
    solver: 'CAIO LIMA',
    note: 'Colaborador novo na loja, sem loja principal.',
    said: [
      ['CAIO LIMA', 'Em análise com o time de acessos.'],
      ['HELENA VASCONCELOS', 'Aprovado.'],
    ],
  },
  { about: 'Impressora de etiquetas do depósito não liga', status: 'Aberto', daysAgo: 2 },
  {
    about: 'Troca do coletor 14, tela quebrada na queda da gôndola de bebidas',
    status: 'Resolvido - Aguardando confirmação',
    daysAgo: 6,
    solver: 'RENATA PRADO',
    said: [['RENATA PRADO', 'Coletor novo entregue na loja.']],
  },
  {
    about: 'Acesso à central de aprovações',
    status: 'Finalizado - Atendimento concluído',
    daysAgo: 12,
    approver: 'HELENA VASCONCELOS',
    solver: 'CAIO LIMA',
    said: [['CAIO LIMA']],
  },
  {
    about: 'Segundo monitor para a tesouraria',
    status: 'Rejeitado - Fora da política',
    daysAgo: 19,
  },
  { about: 'Senha da rede da loja', status: 'Fechado pelo usuário', daysAgo: 27 },
  { about: 'Balança do açougue descalibrada', status: 'Cancelado - Duplicado', daysAgo: 33 },
  {
    about: 'Instalação do ponto de rede no recebimento',
    status: 'FINALIZADO',
    daysAgo: 58,
    solver: 'RENATA PRADO',
  },
];

const FIRST_NUMBER = 48210;

const dayFirst = (time: Date) => storeDay(time).split('-').reverse();

function ticketsOf(world: World, person: Person) {
  const first = FIRST_NUMBER + 100 * Object.values(people(world)).indexOf(person);
  return TICKETS.map(({ about, status, daysAgo, approver, solver, note, said = [] }) => {
    const opened = plusDays(world.startedAt, -daysAgo);
    const number = first - daysAgo;
    const origin = (who: string) => `${who} - ${dayFirst(opened).join('/')}`;
    return {
      ConsultaVEQ: {
        solicitacao: String(number),
        numTicket: String(number),
        aplicacao: about,
        dtAbertura: `${dayFirst(opened).join('-')} 09:4${daysAgo % 10}:12`,
        status,
        nomeAprovador: approver,
        nomeDestino: solver,
        informacaoAdicional: note,
        historico: [
          ...said.map(([who, Observacao]) => ({ Origem: origin(who), Observacao })),
          { Origem: origin(person.name.toUpperCase()), Observacao: 'Abertura da solicitação.' },
        ],
      },
    };
  }).reverse();
}

/** The group's internal requests, by who opened them. */
export const requestTickets: Service = {
  base: '/svc/veq',
  apiKey: {
    'GET /consulta': ({ world, query }) => {
      const { usuario = '', numTicketCAU } = query;
      const asked = numTicketCAU ? Object.values(people(world)) : [findPerson(world, usuario)];
      return asked
        .flatMap((person) => (person?.defaultStore ? ticketsOf(world, person) : []))
        .filter(({ ConsultaVEQ: it }) => !numTicketCAU || it.numTicket === numTicketCAU);
    },
  },
};
