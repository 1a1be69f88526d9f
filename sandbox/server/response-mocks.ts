import type { ReceivedRequest } from './service';

/** "POST /manage/complete": a method and some segments of the path, where "*" is any one segment. */
export type RequestPattern = `${string} /${string}`;

/** What a request gets in place of its true response. */
export interface MockResponse {
  /** Only these requests. */
  when?(request: ReceivedRequest): boolean;
  /** How many of them; all when missing. */
  times?: number;
  status?: number;
  /** A text goes out as it is, anything else as JSON. */
  body?: unknown;
  /** The service does its work first, and only its response is replaced. */
  isProcessed?: boolean;
  /** Makes the response's body out of the true one. */
  // biome-ignore lint/suspicious/noExplicitAny: any service's answer
  transform?(body: any): unknown;
  failure?: 'no response' | 'interrupted response' | 'connection reset';
}

/** Responses that wait until they are released, though the service has done its work. */
export interface HeldResponses {
  /** In order of arrival, those released included. */
  readonly requests: ReceivedRequest[];
  /** Settles once so many requests have come. */
  arrived(count?: number): Promise<void>;
  /** Lets all go. Later ones aren't held any more. */
  release(): void;
  /** Lets one go, by its index in `requests`. */
  releaseOne(index: number): void;
}

export function createMatcher(pattern: RequestPattern): (request: ReceivedRequest) => boolean {
  const [method, part = ''] = pattern.split(' ');
  const escaped = part.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replace(/\*/g, '[^/]+');
  const path = new RegExp(`${escaped}(/|$)`);
  return (request) => (method === '*' || request.method === method) && path.test(request.path);
}

interface Rule {
  matches(request: ReceivedRequest): boolean;
  mock: MockResponse;
  timesLeft: number;
}

export class ResponseMocks {
  private rules: Rule[] = [];
  private holds: ResponseHold[] = [];
  /** Milliseconds on every response. */
  latency = 0;

  /** @returns a function that removes the mock */
  add(pattern: RequestPattern, mock: MockResponse): () => void {
    const timesLeft = mock.times ?? Number.POSITIVE_INFINITY;
    const rule = { matches: createMatcher(pattern), mock, timesLeft };
    this.rules.unshift(rule);
    return () => {
      this.rules = this.rules.filter((it) => it !== rule);
    };
  }

  /** The newest mock for this request. From its `times`, one is used up. */
  take(request: ReceivedRequest): MockResponse | undefined {
    const rule = this.rules.find(
      ({ matches, mock, timesLeft }) =>
        timesLeft > 0 && matches(request) && (mock.when?.(request) ?? true),
    );
    if (rule) rule.timesLeft--;
    return rule?.mock;
  }

  hold(pattern: RequestPattern, when?: (request: ReceivedRequest) => boolean): HeldResponses {
    const matches = createMatcher(pattern);
    const hold = new ResponseHold((request) => matches(request) && (when?.(request) ?? true));
    this.holds.push(hold);
    return hold;
  }

  async waitForRelease(request: ReceivedRequest): Promise<void> {
    await this.holds.find((it) => it.includes(request))?.wait(request);
  }

  clear(): void {
    this.rules = [];
    this.latency = 0;
    for (const hold of this.holds) hold.release();
    this.holds = [];
  }
}

class ResponseHold implements HeldResponses {
  readonly requests: ReceivedRequest[] = [];
  private readonly releases: (() => void)[] = [];
  private readonly listeners: { count: number; resolve: () => void }[] = [];
  private isOver = false;

  constructor(private readonly matches: (request: ReceivedRequest) => boolean) {}

  includes(request: ReceivedRequest): boolean {
    return !this.isOver && this.matches(request);
  }

  wait(request: ReceivedRequest): Promise<void> {
    this.requests.push(request);
    for (const { count, resolve } of this.listeners) if (this.requests.length >= count) resolve();
    return new Promise((resolve) => this.releases.push(resolve));
  }

  arrived(count = 1): Promise<void> {
    return new Promise((resolve) => {
      if (this.requests.length >= count) resolve();
      else this.listeners.push({ count, resolve });
    });
  }

  release(): void {
    this.isOver = true;
    for (const release of this.releases) release();
  }

  releaseOne(index: number): void {
    this.releases[index]?.();
  }
}
