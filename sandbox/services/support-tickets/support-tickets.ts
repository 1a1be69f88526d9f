import { type Person, people } from '../../group/people';
import { storeDay } from '../../server/dates';
import { HttpError, RawResponse } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { perWorld, type World } from '../../server/world';
import { tutorial } from '../auth/tutorial';
import { type SupportTicket, ticketsOf } from './seed';

const lists = perWorld((world) => {
  const known = new Map<string, SupportTicket[]>();
  return (person: Person) => {
    const index = Object.values(people(world)).findIndex(({ login }) => login === person.login);
    const own = known.get(person.login) ?? ticketsOf(world, person, index);
    known.set(person.login, own);
    return own;
  };
});

/** What somebody has asked of the support desk, the newest first. */
export const supportTicketsOf = (world: World, person: Person): SupportTicket[] =>
  lists(world)(person);

/** Turns "05/03/2026" into "2026-03-05", so that days can be compared as texts. */
const sortable = (day = '') => day.split('/').reverse().join('-');

function ticketOf({ world, user, params }: ServiceRequest): SupportTicket {
  const ticket = supportTicketsOf(world, user).find(
    (it) => String(it.ticketNumber) === params.number,
  );
  if (!ticket) throw new HttpError(404, { message: 'Ticket not found' });
  return ticket;
}

/** One green dot. */
const PICTURE =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

const contents: Record<string, () => string | Buffer> = {
  png: () => Buffer.from(PICTURE, 'base64'),
  pdf: tutorial,
  csv: () => 'hora;temperatura\n08:00;4,1\n09:00;7,8\n',
  txt: () => 'Bom dia! O técnico chega às 14h.',
};

/** The support desk, as the staff see it. */
export const supportTickets: Service = {
  base: '/svc/zdl',
  bearer: {
    'GET /api/user': ({ world, user, query }) => {
      const { dateFrom, dateTo } = query;
      const isAsked = ({ createdAt }: SupportTicket) => {
        const day = storeDay(new Date(createdAt));
        return !dateFrom || (day >= sortable(dateFrom) && day <= sortable(dateTo || dateFrom));
      };
      return {
        data: supportTicketsOf(world, user)
          .filter(isAsked)
          .map(({ ticketNumber, status, petition, createdAt }) => ({
            ticketNumber,
            status,
            petition,
            createdAt,
          })),
      };
    },
    'GET /api/ticket/:number': (call) => ({ data: ticketOf(call) }),
    'PATCH /api/ticket/:number': (call) => {
      const { world, user, body } = call;
      const ticket = ticketOf(call);
      ticket.event.push({
        type: 'comment',
        date: world.clock.now().toISOString(),
        isResolversOnly: false,
        user: { userAd: user.login, displayName: user.name },
        context: { additionalInfo: body.comment },
      });
      return { data: ticket };
    },
    'GET /api/ticket/:number/download': (call) => {
      const name = String(call.query.fileName);
      const isAttached = ticketOf(call).attachment.some(({ filepath }) =>
        filepath.endsWith(`/${name}`),
      );
      const make = isAttached && contents[name.split('.').at(-1) ?? ''];
      if (!make) throw new HttpError(404, { message: 'File not found' });
      return new RawResponse(make(), 'application/octet-stream');
    },
  },
};
