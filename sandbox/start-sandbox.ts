import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import express from 'express';
import { builtApp } from './app/built';
import { liveApp } from './app/live';
import type { Functionality } from './group/functionalities';
import { type Person, type PersonName, people } from './group/people';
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

export interface Options {
  /** Any free one when missing. */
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

  /** Answers these calls otherwise; gives what ends it. */
  on(pattern: Pattern, fault: Fault): () => void;
  /** Does the work of these calls and keeps their answers until they are let go. */
  hold(pattern: Pattern, when?: (call: Received) => boolean): Hold;
  /** A slow line: so many milliseconds on every answer. */
  latency(milliseconds: number): void;
  /** What the services were sent, in order. */
  received(pattern?: Pattern): Received[];

  person(name: PersonName): Person;
  /** Holds from the next permission answer on. */
  grant(name: PersonName, ...rights: Functionality[]): void;
  revoke(name: PersonName, ...rights: Functionality[]): void;
  /** Ends the tokens that are out now. */
  expire(which: 'access' | 'refresh' | 'both'): void;
}

/** The group's services on one address. */
export async function startSandbox(options: Options = {}): Promise<Sandbox> {
  const { port: wanted = 0, host = '127.0.0.1', scale = 'normal' } = options;
  const clock = createClock();
  const settings = readSettings();
  const born = (): World => ({
    clock,
    start: clock.now(),
    scale,
    settings,
    tell: (store, event, message) => socket.tell(store, event, message),
  });
  let world = born();

  const app = express();
  app.disable('x-powered-by').disable('etag').set('query parser', 'extended');
  const http = createServer(app);
  const socket = new Socket(http, () => world);
  const services = new Services(all, () => world);
  app.use(['/svc', '/v1'], crossOrigin);
  app.use((request, response, next) => {
    if (/^\/(svc|v1)(\/|$)/.test(request.path)) services.router(request, response, next);
    else next();
  });
  if (options.app === 'built') app.use(builtApp());
  if (options.app === 'live') app.use(await liveApp(http));

  await new Promise<void>((resolve, reject) => {
    http.once('error', reject).listen(wanted, host, resolve);
  });
  const { port } = http.address() as AddressInfo;

  const rightsOf = (name: PersonName) => people(world)[name];
  return {
    url: `http://${host === '127.0.0.1' ? host : 'localhost'}:${port}`,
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
      clock.set(time);
      world = born();
    },
    on: (pattern, fault) => services.faults.on(pattern, fault),
    hold: (pattern, when) => services.faults.hold(pattern, when),
    latency(milliseconds) {
      services.faults.latency = milliseconds;
    },
    received: (pattern) =>
      pattern ? services.received.filter(matcher(pattern)) : [...services.received],
    person: rightsOf,
    grant(name, ...rights) {
      const person = rightsOf(name);
      person.rights = [...new Set([...person.rights, ...rights])];
    },
    revoke(name, ...rights) {
      const person = rightsOf(name);
      person.rights = person.rights.filter((right) => !rights.includes(right));
    },
    expire(which) {
      if (which !== 'refresh') expireTokens(world, 'access');
      if (which !== 'access') expireTokens(world, 'refresh');
    },
  };
}
