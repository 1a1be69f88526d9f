import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import express from 'express';
import { builtApp } from './app/built';
import { liveApp } from './app/live';
import { Colleague } from './colleague';
import type { Functionality } from './group/functionalities';
import { type Person, type PersonName, people } from './group/people';
import { findProductByTrait, type Product, type Trait } from './group/products';
import { stores } from './group/stores';
import { type Clock, createClock } from './server/clock';
import { crossOrigin } from './server/cross-origin';
import {
  createMatcher,
  type HeldResponses,
  type MockResponse,
  type RequestPattern,
} from './server/response-mocks';
import type { ReceivedRequest } from './server/service';
import { ServiceRouter } from './server/service-router';
import { readSettings } from './server/settings';
import { Socket } from './server/socket';
import { expireTokens } from './server/tokens';
import type { Scale, World } from './server/world';
import { services as all } from './services';
import { type ApprovalKind, findApprovals } from './services/approvals/approvals';
import type { Approval } from './services/approvals/seed/seed';
import { lab } from './services/lab/lab';
import type { SupportTicket } from './services/support-tickets/seed';
import { getSupportTickets } from './services/support-tickets/support-tickets';
import { getQueriedStores } from './services/tasks/queried-stores';
import { findTasks } from './services/tasks/queries';
import type { Task } from './services/tasks/task';
import { tasks } from './services/tasks/tasks';

export interface SandboxOptions {
  /** If it is missing or taken, a free one is found. */
  port?: number;
  host?: string;
  scale?: Scale;
  /** Also serves the app: as built, or from its sources. */
  app?: 'built' | 'live';
}

export interface Sandbox {
  readonly url: string;
  readonly port: number;
  readonly world: World;
  readonly clock: Clock;
  readonly socket: Socket;
  stop(): Promise<void>;
  /** Starts again from the seed, at this time or now, without mocks and with nothing received. */
  reset(time?: Date | string): void;

  /** @returns a function that removes the mock */
  mockResponse(pattern: RequestPattern, mock: MockResponse): () => void;
  /** The services do their work, but their responses wait until the test releases them. */
  holdResponse(
    pattern: RequestPattern,
    when?: (request: ReceivedRequest) => boolean,
  ): HeldResponses;
  setLatency(milliseconds: number): void;
  /** How often each live event is sent, and whether that is before the response of the request that caused it. */
  setEventDelivery(delivery: { copies?: number; beforeResponse?: boolean }): void;
  /** What the services were sent, in order. */
  received(pattern?: RequestPattern): ReceivedRequest[];
  hasPendingRequests(): boolean;

  /** Changes tasks and checklists as somebody else of the store does, or a job of the services. */
  readonly colleague: Colleague;
  /** Tasks as the service has them now, newest first. */
  tasks(query: Record<string, unknown>): Task[];
  /** Moves a store's hours of today, "HH:mm"; phones know from the next permission answer on. */
  setStoreHours(hours: { hojeInicio?: string; hojeFim?: string }, store?: string): void;
  /** What waits for somebody's decision, as the service tells it. */
  approvals(name: PersonName, kind: ApprovalKind): Approval['record'][];
  /** What somebody has asked of the support desk, the newest first. */
  supportTickets(name: PersonName): SupportTicket[];
  /** A product that every store has, by what is special about it. */
  product(trait: Trait): Product;

  person(name: PersonName): Person;
  /** Gives somebody rights. The app knows of them from its next permission check on. */
  grant(name: PersonName, ...rights: Functionality[]): void;
  revoke(name: PersonName, ...rights: Functionality[]): void;
  /** Ends all tokens that were given out so far. */
  expireTokens(which: 'access' | 'refresh' | 'both'): void;
}

/** The group's services on one address. */
export async function startSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  const { port: wanted = 0, host = '127.0.0.1', scale = 'normal' } = options;
  const clock = createClock();
  const settings = readSettings();
  const newWorld = (): World => ({
    clock,
    startedAt: clock.now(),
    scale,
    settings,
    url,
    broadcast: (store, event, message) => socket.broadcast(store, event, message),
  });
  // The address is known once the server listens.
  let url = '';
  let world = newWorld();

  const app = express();
  // The parser makes records of queries such as `filters[store]=B031`.
  app.disable('x-powered-by').disable('etag').set('query parser', 'extended');
  const http = createServer(app);
  const socket = new Socket(http, () => world);
  const services = new ServiceRouter([...all, lab(() => sandbox)], () => world);
  app.use(['/svc', '/v1'], crossOrigin);
  // The services' addresses begin with these paths. Mounted there, the router wouldn't see them.
  app.use((request, response, next) => {
    if (/^\/(svc|v1)(\/|$)/.test(request.path)) services.router(request, response, next);
    else next();
  });
  if (options.app === 'built') app.use(builtApp());
  if (options.app === 'live') app.use(await liveApp(http));

  const port = await listen(http, wanted, host);
  url = `http://${host}:${port}`;
  world = newWorld();

  const findPerson = (name: PersonName) => people(world)[name];
  const sandbox: Sandbox = {
    url,
    port,
    clock,
    socket,
    get world() {
      return world;
    },
    async stop() {
      services.clear();
      await socket.close(); // closes the server, too
      http.closeAllConnections();
    },
    reset(time) {
      services.clear(); // their latency, too
      socket.acceptConnections();
      socket.copies = 1;
      socket.latency = 0;
      clock.set(time);
      world = newWorld();
    },
    mockResponse: (pattern, mock) => services.mocks.add(pattern, mock),
    holdResponse: (pattern, when) => services.mocks.hold(pattern, when),
    setLatency(milliseconds) {
      services.mocks.latency = milliseconds;
      socket.latency = milliseconds;
    },
    setEventDelivery({ copies = 1, beforeResponse = false }) {
      socket.copies = copies;
      services.eventsFirst = beforeResponse;
    },
    received: (pattern) =>
      pattern ? services.received.filter(createMatcher(pattern)) : [...services.received],
    hasPendingRequests: () => services.pending.size > 0,
    colleague: new Colleague(() => world),
    tasks: (query) =>
      findTasks(tasks(world).ofStores(getQueriedStores(query)), { query, sort: { created_at: -1 } })
        .result,
    setStoreHours: (hours, store = 'B031') =>
      void Object.assign(stores(world).get(store) ?? {}, hours),
    approvals: (name, kind) =>
      findApprovals(world, findPerson(name).login, kind).map(({ record }) => record),
    supportTickets: (name) => getSupportTickets(world, findPerson(name)),
    product: findProductByTrait,
    person: findPerson,
    grant(name, ...rights) {
      const person = findPerson(name);
      person.rights = [...new Set([...person.rights, ...rights])];
    },
    revoke(name, ...rights) {
      const person = findPerson(name);
      person.rights = person.rights.filter((right) => !rights.includes(right));
    },
    expireTokens(which) {
      if (which !== 'refresh') expireTokens(world, 'access');
      if (which !== 'access') expireTokens(world, 'refresh');
    },
  };
  return sandbox;
}

async function listen(http: Server, port: number, host: string): Promise<number> {
  const isFree = await new Promise<boolean>((resolve, reject) => {
    const refuse = (error: NodeJS.ErrnoException) =>
      error.code === 'EADDRINUSE' ? resolve(false) : reject(error);
    http.once('error', refuse).listen(port, host, () => {
      http.off('error', refuse);
      resolve(true);
    });
  });
  return isFree ? (http.address() as AddressInfo).port : listen(http, 0, host);
}
