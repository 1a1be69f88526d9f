import type { Person } from '../../group/people';
import { DAY_MS, minutesBefore } from '../../server/dates';
import { createRandom } from '../../server/random';
import type { World } from '../../server/world';

interface TicketEvent {
  type: string;
  date: string;
  isResolversOnly: boolean;
  user: { userAd: string; displayName: string };
  context?: Record<string, unknown>;
}

export interface SupportTicket {
  ticketNumber: number;
  status: string;
  subStatus: { name: { value: string }[] } | null;
  petition: { petitionName: string };
  description: string;
  country: string;
  createdAt: string;
  userAffected: { displayName: string; userAd: string; phone?: string; email: string };
  informedBy: { displayName: string };
  location: string;
  locationDetail: { businessUnit: string };
  attachment: { filename: string; filepath: string }[];
  event: TicketEvent[];
  dataCustomFields: { label: string; value: string }[];
}

const SUBJECTS = [
  'Coletor não lê código de barras',
  'Balança do açougue imprime etiqueta em branco',
  'Caixa 4 sem comunicação com o servidor',
  'Freezer da rotisseria acima da temperatura',
  'Acesso ao portal de fornecedores',
  'Impressora do escritório com papel preso',
  'Rede sem fio cai no depósito',
  'Divergência de preço entre caixa e gôndola',
  'Troca de senha do aplicativo',
];

const STATUSES = ['open', 'in_progress', 'resolved', 'closed'];

const DESCRIPTION = `<p>Desde hoje cedo o equipamento <b>não liga</b>. Já fizemos:</p>
<ul><li>troca da tomada</li><li>reinício pelo botão lateral</li></ul>
<table><tr><th>Equipamento</th><th>Patrimônio</th></tr><tr><td>Zebrado 14</td><td>QB-20714</td></tr></table>
<p>Passo a passo seguido: <a href="https://ajuda.murvanel.example/coletores">guia dos coletores</a>.</p>`;

const FILES = [
  'foto-do-equipamento.png',
  'nota-fiscal.pdf',
  'leituras.csv',
  'termo-de-entrega.pdf',
  'conversa com o suporte.txt',
  'foto-da-etiqueta.png',
];

const solver = { userAd: 'CLIMA', displayName: 'Caio Lima' };

/**
 * The tickets that somebody has opened. Some are for a colleague, and only that colleague may comment on them.
 * `personIndex` keeps the numbers of the tickets apart from those of other people.
 */
export function seedTickets(world: World, person: Person, personIndex: number): SupportTicket[] {
  const random = createRandom(`support ${person.login}`);
  const count = world.scale === 'busy' ? 2000 : 35;
  const requester = { userAd: person.login, displayName: person.name };
  return Array.from({ length: count }, (_, i) => {
    const createdAt = minutesBefore(world.startedAt, 90 + i * 1500 + random.int(0, 600));
    const hoursLater = (hours: number) =>
      new Date(
        Math.min(createdAt.getTime() + hours * 3_600_000, world.startedAt.getTime() - 60_000),
      );
    const status = STATUSES[i % 4] as string;
    const isForColleague = i % 9 === 8;
    const subject = SUBJECTS[i % SUBJECTS.length] as string;
    const event = (
      type: string,
      hours: number,
      members: Partial<TicketEvent> = {},
    ): TicketEvent => ({
      type,
      date: hoursLater(hours).toISOString(),
      isResolversOnly: false,
      user: solver,
      ...members,
    });
    const ticketNumber = 700_000 + personIndex * 10_000 - i;
    return {
      ticketNumber,
      status,
      subStatus:
        status === 'in_progress'
          ? // In Spanish, English and Portuguese, always in this order.
            { name: ['En espera', 'Waiting', 'Aguardando peça'].map((value) => ({ value })) }
          : null,
      petition: { petitionName: subject },
      description: DESCRIPTION,
      country: 'BR',
      createdAt: createdAt.toISOString(),
      userAffected: isForColleague
        ? { displayName: 'Lucas Prado', userAd: 'LPRADO', email: 'lucas.prado@murvanel.example' }
        : {
            displayName: person.name,
            userAd: person.login,
            phone: '83991240031',
            email: person.email,
          },
      informedBy: { displayName: person.name },
      location: 'Quenby Atalaia',
      locationDetail: { businessUnit: person.department },
      attachment: FILES.slice(0, [6, 3, 0, 1][i % 4]).map((filename) => ({
        filename,
        filepath: `tickets/${ticketNumber}/${filename}`,
      })),
      event: [
        event('assign', 0.5, { context: { specialist: { displayName: solver.displayName } } }),
        event('update_ticket', 0.6, { isResolversOnly: true }),
        event('comment', 1, {
          user: requester,
          context: { additionalInfo: '<p>O problema <b>continua</b>.</p><p>Podem vir hoje?</p>' },
        }),
        ...(status === 'open'
          ? []
          : [
              event('change_status', 2, {
                context: { changes: { from: 'Aberto', to: 'Em Curso' } },
              }),
            ]),
        ...(status === 'resolved' || status === 'closed'
          ? [event('resolution_time', 26, { context: { resolutionTime: 24 } })]
          : []),
        ...(status === 'closed'
          ? [event('complete_survey', (2 * DAY_MS) / 3_600_000, { user: requester })]
          : []),
      ],
      dataCustomFields: [
        { label: 'Impacto', value: 'Um setor parado' },
        { label: 'Patrimônio', value: 'QB-20714' },
      ],
    };
  });
}
