import { type Person, people } from '../../group/people';
import { storeDay } from '../../server/dates';
import { HttpError, RawResponse } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { perWorld, type World } from '../../server/world';
import { createTutorialPdf } from '../auth/tutorial';
import { GREEN_DOT } from '../pictures/green-dot';
import { type SupportTicket, seedTickets } from './seed';

const ticketLists = perWorld((world) => {
  const cache = new Map<string, SupportTicket[]>();
  return (person: Person) => {
    const personIndex = Object.values(people(world)).findIndex(
      ({ login }) => login === person.login,
    );
    const tickets = cache.get(person.login) ?? seedTickets(world, person, personIndex);
    cache.set(person.login, tickets);
    return tickets;
  };
});

/** The newest first. */
export const getSupportTickets = (world: World, person: Person): SupportTicket[] =>
  ticketLists(world)(person);

/** Turns "05/03/2026" into "2026-03-05", so that days can be compared as texts. */
const toIsoDay = (day = '') => day.split('/').reverse().join('-');

function findTicket({ world, user, params }: ServiceRequest): SupportTicket {
  const ticket = getSupportTickets(world, user).find(
    (it) => String(it.ticketNumber) === params.number,
  );
  if (!ticket) throw new HttpError(404, { message: 'Ticket not found' });
  return ticket;
}

const FILE_CONTENTS: Record<string, () => string | Buffer> = {
  png: () => Buffer.from(GREEN_DOT, 'base64'),
  pdf: createTutorialPdf,
  csv: () => 'hora;temperatura\n08:00;4,1\n09:00;7,8\n',
  txt: () => 'Bom dia! O técnico chega às 14h.',
};

/** The support desk, as the staff see it. */
export const supportTickets: Service = {
  base: '/svc/zdl',
  withToken: {
    'GET /api/user': ({ world, user, query }) => {
      const { dateFrom, dateTo } = query;
      const isInPeriod = ({ createdAt }: SupportTicket) => {
        const day = storeDay(new Date(createdAt));
        return !dateFrom || (day >= toIsoDay(dateFrom) && day <= toIsoDay(dateTo || dateFrom));
      };
      return {
        data: getSupportTickets(world, user)
          .filter(isInPeriod)
          .map(({ ticketNumber, status, petition, createdAt }) => ({
            ticketNumber,
            status,
            petition,
            createdAt,
          })),
      };
    },
    'GET /api/ticket/:number': (request) => ({ data: findTicket(request) }),
    'PATCH /api/ticket/:number': (request) => {
      const { world, user, body } = request;
      const ticket = findTicket(request);
      ticket.event.push({
        type: 'comment',
        date: world.clock.now().toISOString(),
        isResolversOnly: false,
        user: { userAd: user.login, displayName: user.name },
        context: { additionalInfo: body.comment },
      });
      return { data: ticket };
    },
    'GET /api/ticket/:number/download': (request) => {
      const name = String(request.query.fileName);
      const isAttached = findTicket(request).attachment.some(({ filepath }) =>
        filepath.endsWith(`/${name}`),
      );
      const createFile = isAttached && FILE_CONTENTS[name.split('.').at(-1) ?? ''];
      if (!createFile) throw new HttpError(404, { message: 'File not found' });
      return new RawResponse(createFile(), 'application/octet-stream');
    },
  },
};
