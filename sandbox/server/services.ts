import express, { type Request, type Response, Router } from 'express';
import { findPerson } from '../group/people';
import { Refusal } from './answer';
import type { Call, Received, Routes, Service } from './call';
import { type Fault, Faults } from './faults';
import { faultyAnswer, noteCall, originOf, respond } from './respond';
import { readToken } from './tokens';
import type { World } from './world';

/** Milliseconds between an answer and the live events that its call has caused. */
const EVENT_DELAY = 50;

interface Locals {
  received: Received;
  fault?: Fault;
}

/**
 * Takes all calls to the services. Each one is first noted for the tests. Then the key or token is checked and the
 * route does its work, unless the test has asked for a fault. The answer goes out once no test holds it back.
 */
export class Services {
  readonly faults = new Faults();
  readonly received: Received[] = [];
  readonly router = Router();
  /** Events overtake the answer of the call that caused them. */
  eventsFirst = false;
  /** What waits for its answer. */
  readonly running = new Set<Received>();

  constructor(
    services: Service[],
    private readonly world: () => World,
  ) {
    // Old clients send no type, or a wrong one; all of them mean JSON.
    this.router.use(express.json({ limit: '20mb', strict: false, type: () => true }));
    for (const { base, pages } of services) this.add(base, pages, () => {}, { arePages: true });
    this.router.use((request, response, next) => void this.receive(request, response, next));
    for (const service of services) {
      const { base, open, bearer, key, keyAndBearer } = service;
      const checkKey = (call: Call) => this.checkKey(call, service.keyName);
      const checkUser = (call: Call) => void call.user;
      this.add(base, open, () => {});
      this.add(base, bearer, checkUser);
      this.add(base, key, checkKey);
      this.add(base, keyAndBearer, (call) => {
        checkKey(call);
        checkUser(call);
      });
    }
    this.router.use((request, response) => {
      const message = `${request.method} ${request.baseUrl}${request.path} is not served`;
      void this.finish(response, new Refusal(404, { message }));
    });
  }

  clear(): void {
    this.faults.clear();
    this.eventsFirst = false;
    this.received.length = 0;
  }

  private checkKey({ headers, world }: Call, name = 'REACT_APP_DEFAULT_API_KEY'): void {
    if (headers.apikey !== world.settings(name)) {
      throw new Refusal(401, { error: { code: 'INVALID_KEY' } });
    }
  }

  /** Faults don't touch pages, and tests don't find them among the calls received. */
  private add(
    base: string,
    routes: Routes = {},
    check: (call: Call) => void,
    { arePages = false } = {},
  ) {
    for (const [route, answer] of Object.entries(routes)) {
      const [method = '', path = ''] = route.split(' ');
      const verb = method.toLowerCase() as 'get';
      this.router[verb](`${base}${path}`, async (request: Request, response: Response) => {
        const received = arePages ? noteCall(request, []) : locals(response).received;
        const call = this.call(request, response, received);
        const result = await answerOf(async () => {
          check(call);
          return await answer?.(call);
        });
        if (arePages) await respond(response, result);
        else await this.finish(response, result);
      });
    }
  }

  private call(request: Request, response: Response, received: Received): Call {
    const world = this.world();
    const call: Omit<Call, 'user'> = {
      ...received,
      world,
      params: request.params as Record<string, string>,
      origin: originOf(request),
      afterwards: (work) => {
        if (this.eventsFirst) return work();
        // A reset may have made a new world meanwhile, which these events aren't about.
        response.once('close', () =>
          setTimeout(() => this.world() === world && work(), EVENT_DELAY),
        );
      },
    };
    return Object.defineProperty(call, 'user', {
      get() {
        const header = received.headers.authorization;
        const { email } = readToken<{ email: string }>(world, 'access', header);
        const user = findPerson(world, email);
        if (!user) throw new Refusal(401, { error: { code: 'INVALID_TOKEN' } });
        return user;
      },
    }) as Call;
  }

  private async receive(request: Request, response: Response, next: () => void) {
    const received = noteCall(request, this.running);
    this.received.push(received);
    this.running.add(received);
    response.once('close', () => this.running.delete(received));
    const fault = this.faults.take(received);
    Object.assign(response.locals, { received, fault });
    if (!fault || fault.afterWork || fault.change) next();
    else await this.finish(response, undefined);
  }

  private async finish(response: Response, answer: unknown) {
    const { received, fault } = locals(response);
    await this.faults.letThrough(received);
    const given = fault ? answerWith(fault, answer) : answer;
    const latency = this.faults.latency + (this.eventsFirst ? EVENT_DELAY : 0);
    await respond(response, given, { latency, fault });
  }
}

function answerWith(fault: Fault, answer: unknown): unknown {
  if (!fault.change) return faultyAnswer(fault);
  // A token that has expired is refused all the same.
  return answer instanceof Refusal ? answer : fault.change(answer);
}

const locals = (response: Response) => response.locals as Locals;

/** What the work gives, or the refusal that it ends with. */
async function answerOf(work: () => Promise<unknown>): Promise<unknown> {
  try {
    return await work();
  } catch (error) {
    if (error instanceof Refusal) return error;
    console.error(error);
    return new Refusal(500, { message: String(error) });
  }
}
