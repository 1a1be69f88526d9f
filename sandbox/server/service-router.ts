import express, { type Request, type Response, Router } from 'express';
import { findPerson } from '../group/people';
import { mockedResult, originOf, recordRequest, respond } from './respond';
import { type MockResponse, ResponseMocks } from './response-mocks';
import { HttpError } from './responses';
import type { ReceivedRequest, Routes, Service, ServiceRequest } from './service';
import { verifyToken } from './tokens';
import type { World } from './world';

/** Between a response and the live events that its request has caused. */
const EVENT_DELAY_MS = 50;

interface Locals {
  received: ReceivedRequest;
  mock?: MockResponse;
}

/**
 * Takes all requests to the services. Each one is first recorded for the tests. Then the key or token is checked and
 * the route does its work, unless the test mocks it. The response goes out once no test holds it back.
 */
export class ServiceRouter {
  readonly mocks = new ResponseMocks();
  readonly received: ReceivedRequest[] = [];
  readonly router = Router();
  /** Events overtake the response of the request that caused them. */
  eventsFirst = false;
  readonly pending = new Set<ReceivedRequest>();

  constructor(
    services: Service[],
    private readonly world: () => World,
  ) {
    // Old clients send no type, or a wrong one; all of them mean JSON.
    this.router.use(express.json({ limit: '20mb', strict: false, type: () => true }));
    // Pages come first: they are no part of what tests mock, hold back or read.
    for (const { base, pagesAndFiles } of services)
      this.add(base, pagesAndFiles, () => {}, { arePages: true });
    this.router.use((request, response, next) => void this.receive(request, response, next));
    for (const service of services) {
      const { base, anonymous, withToken, withApiKey, withApiKeyAndToken } = service;
      const checkKey = (request: ServiceRequest) => this.checkKey(request, service.apiKeySetting);
      // To read the user is to check the token.
      const checkUser = (request: ServiceRequest) => void request.user;
      this.add(base, anonymous, () => {});
      this.add(base, withToken, checkUser);
      this.add(base, withApiKey, checkKey);
      this.add(base, withApiKeyAndToken, (request) => {
        checkKey(request);
        checkUser(request);
      });
    }
    this.router.use((request, response) => {
      const message = `${request.method} ${request.baseUrl}${request.path} is not served`;
      void this.finish(response, new HttpError(404, { message }));
    });
  }

  clear(): void {
    this.mocks.clear();
    this.eventsFirst = false;
    this.received.length = 0;
  }

  private checkKey({ headers, world }: ServiceRequest, name = 'REACT_APP_DEFAULT_API_KEY'): void {
    if (headers.apikey !== world.settings(name)) {
      throw new HttpError(401, { error: { code: 'INVALID_KEY' } });
    }
  }

  private add(
    base: string,
    routes: Routes = {},
    authorize: (request: ServiceRequest) => void,
    { arePages = false } = {},
  ) {
    for (const [route, handler] of Object.entries(routes)) {
      const [method = '', path = ''] = route.split(' ');
      const verb = method.toLowerCase() as 'get';
      this.router[verb](`${base}${path}`, async (request: Request, response: Response) => {
        const received = arePages
          ? recordRequest(request, { concurrent: [] })
          : locals(response).received;
        const serviceRequest = this.createRequest(request, response, received);
        const result = await catchErrors(async () => {
          authorize(serviceRequest);
          return await handler?.(serviceRequest);
        });
        if (arePages) await respond(response, result);
        else await this.finish(response, result);
      });
    }
  }

  private createRequest(
    request: Request,
    response: Response,
    received: ReceivedRequest,
  ): ServiceRequest {
    const world = this.world();
    const serviceRequest: Omit<ServiceRequest, 'user'> = {
      ...received,
      world,
      params: request.params as Record<string, string>,
      origin: originOf(request),
      afterResponse: (callback) => {
        if (this.eventsFirst) return callback();
        // A reset may have made a new world meanwhile, which these events aren't about.
        response.once('close', () =>
          setTimeout(() => this.world() === world && callback(), EVENT_DELAY_MS),
        );
      },
    };
    return Object.defineProperty(serviceRequest, 'user', {
      get() {
        const header = received.headers.authorization;
        const { email } = verifyToken<{ email: string }>(world, 'access', header);
        const user = findPerson(world, email);
        if (!user) throw new HttpError(401, { error: { code: 'INVALID_TOKEN' } });
        return user;
      },
    }) as ServiceRequest;
  }

  private async receive(request: Request, response: Response, next: () => void) {
    const received = recordRequest(request, { concurrent: this.pending });
    this.received.push(received);
    this.pending.add(received);
    response.once('close', () => this.pending.delete(received));
    const mock = this.mocks.take(received);
    Object.assign(response.locals, { received, mock });
    // With `isProcessed` or `transform` the route does its work, and only its response is replaced.
    if (!mock || mock.isProcessed || mock.transform) next();
    else await this.finish(response, undefined);
  }

  private async finish(response: Response, result: unknown) {
    const { received, mock } = locals(response);
    await this.mocks.waitForRelease(received);
    const body = mock ? applyMock(mock, result) : result;
    const latency = this.mocks.latency + (this.eventsFirst ? EVENT_DELAY_MS : 0);
    await respond(response, body, { latency, failure: mock?.failure });
  }
}

function applyMock(mock: MockResponse, result: unknown): unknown {
  if (!mock.transform) return mockedResult(mock);
  // A token that has expired is refused all the same.
  return result instanceof HttpError ? result : mock.transform(result);
}

const locals = (response: Response) => response.locals as Locals;

async function catchErrors(handler: () => Promise<unknown>): Promise<unknown> {
  try {
    return await handler();
  } catch (error) {
    if (error instanceof HttpError) return error;
    console.error(error);
    return new HttpError(500, { message: String(error) });
  }
}
