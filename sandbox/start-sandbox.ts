import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import express from 'express';
import { builtApp } from './app/built';
import { liveApp } from './app/live';
import { Colleague } from './colleague';
import type { Functionality } from './group/functionalities';
import { type Person, type PersonName, people } from './group/people';
import { type Product, productWith, type Trait } from './group/products';
import { stores } from './group/stores';
import type { Received } from './server/call';
import { type Clock, createClock } from './server/clock';
import { crossOrigin } from './server/cross-origin';
import { type Fault, type Hold, matcher, type Pattern } from './server/faults';
import { Services } from './server/services';
import { readSettings } from './server/settings';
import { Socket } from './server/socket';
import { expireTokens } from './server/tokens';
import type { Scale, World } from './server/world';
import { services as all } from './services';
import type { Approval } from './services/approvals/seed/seed';
import { type ApprovalKind, waitingFor } from './services/approvals/waiting';
import { lab } from './services/lab/lab';
import type { SupportTicket } from './services/support-tickets/seed';
import { supportTicketsOf } from './services/support-tickets/support-tickets';
import { find } from './services/tasks/queries';
import { storesAskedFor } from './services/tasks/stores-asked-for';
import type { Task } from './services/tasks/task';
import { tasks } from './services/tasks/tasks';

export interface Options {
  /** Without a port, or if it is taken, the sandbox finds a free one. */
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
  /** Starts again from the seed, at this time, without faults and with nothing received. */
  reset(time?: Date | string): void;

  /** Answers these calls with a fault, until the function that it gives is called. */
  on(pattern: Pattern, fault: Fault): () => void;
  /** Does the work of these calls, but keeps their answers back until the test releases them. */
  hold(pattern: Pattern, when?: (call: Received) => boolean): Hold;
  /** A slow line: so many milliseconds on every answer. */
  latency(milliseconds: number): void;
  /** Sends live events more than once, or before the answer of the call that caused them. */
  events(manner: { copies?: number; first?: boolean }): void;
  /** What the services were sent, in order. */
  received(pattern?: Pattern): Received[];
  /** Whether a call still waits for its answer. */
  isAsked(): boolean;

  readonly colleague: Colleague;
  /** Tasks as the service has them now, newest first. */
  tasks(query: Record<string, unknown>): Task[];
  /** Moves a store's hours of today, "HH:mm"; phones know from the next permission answer on. */
  storeHours(hours: { hojeInicio?: string; hojeFim?: string }, store?: string): void;
  /** What waits for somebody's decision, as the service tells it. */
  approvals(name: PersonName, kind: ApprovalKind): Approval['record'][];
  /** What somebody has asked of the support desk, the newest first. */
  supportTickets(name: PersonName): SupportTicket[];
  /** One of the products that every store has, by what is odd about it. */
  product(trait: Trait): Product;

  person(name: PersonName): Person;
  /** Gives somebody rights. The app knows of them from its next permission check on. */
  grant(name: PersonName, ...rights: Functionality[]): void;
  /** Takes them away in the same way. */
  revoke(name: PersonName, ...rights: Functionality[]): void;
  /** Ends all tokens that were given out so far. */
  expire(which: 'access' | 'refresh' | 'both'): void;
}

/** The group's services on one address. */
export async function startSandbox(options: Options = {}): Promise<Sandbox> {
  const { port: wanted = 0, host = '127.0.0.1', scale = 'normal' } = options;
  const clock = createClock();
  const settings = readSettings();
  const newWorld = (): World => ({
    clock,
    start: clock.now(),
    scale,
    settings,
    url,
    tell: (store, event, message) => socket.tell(store, event, message),
  });
  // The address is known once the server listens.
  let url = '';
  let world = newWorld();

  const app = express();
  app.disable('x-powered-by').disable('etag').set('query parser', 'extended');
  const http = createServer(app);
  const socket = new Socket(http, () => world);
  const services = new Services([...all, lab(() => sandbox)], () => world);
  app.use(['/svc', '/v1'], crossOrigin);
  app.use((request, response, next) => {
    if (/^\/(svc|v1)(\/|$)/.test(request.path)) services.router(request, response, next);
    else next();
  });
  if (options.app === 'built') app.use(builtApp());
  if (options.app === 'live') app.use(await liveApp(http));

  const port = await listen(http, wanted, host);
  url = `http://${host}:${port}`;
  world = newWorld();

  const personCalled = (name: PersonName) => people(world)[name];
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
      await socket.close();
      http.closeAllConnections();
    },
    reset(time) {
      services.clear();
      socket.accept();
      socket.copies = 1;
      socket.latency = 0;
      clock.set(time);
      world = newWorld();
    },
    on: (pattern, fault) => services.faults.on(pattern, fault),
    hold: (pattern, when) => services.faults.hold(pattern, when),
    latency(milliseconds) {
      services.faults.latency = milliseconds;
      socket.latency = milliseconds;
    },
    events({ copies = 1, first = false }) {
      socket.copies = copies;
      services.eventsFirst = first;
    },
    received: (pattern) =>
      pattern ? services.received.filter(matcher(pattern)) : [...services.received],
    isAsked: () => services.running.size > 0,
    colleague: new Colleague(() => world),
    tasks: (query) =>
      find(tasks(world).of(storesAskedFor(query)), { query, sort: { created_at: -1 } }).result,
    storeHours: (hours, store = 'B031') =>
      void Object.assign(stores(world).get(store) ?? {}, hours),
    approvals: (name, kind) =>
      waitingFor(world, personCalled(name).login, kind).map(({ record }) => record),
    supportTickets: (name) => supportTicketsOf(world, personCalled(name)),
    product: productWith,
    person: personCalled,
    grant(name, ...rights) {
      const person = personCalled(name);
      person.rights = [...new Set([...person.rights, ...rights])];
    },
    revoke(name, ...rights) {
      const person = personCalled(name);
      person.rights = person.rights.filter((right) => !rights.includes(right));
    },
    expire(which) {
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
