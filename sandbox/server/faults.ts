import type { Received } from './call';

/** "POST /manage/complete": a method and some segments of the path, where "*" is any one segment. */
export type Pattern = `${string} /${string}`;

/** What becomes of a call in place of its true answer. */
export interface Fault {
  /** Only these calls. */
  when?(call: Received): boolean;
  /** How many of them; all when missing. */
  times?: number;
  status?: number;
  /** A text goes out as it is, anything else as JSON. */
  body?: unknown;
  /** The service does its work first, and only its answer is replaced. */
  afterWork?: boolean;
  /** Makes the answer out of the true one. */
  // biome-ignore lint/suspicious/noExplicitAny: any service's answer
  change?(answer: any): unknown;
  /** Never answers, or cuts the connection: in the middle of the answer, or before it has begun. */
  ending?: 'silence' | 'cut' | 'cut before';
}

/** Answers that wait until they are let go, though their work is done. */
export interface Hold {
  /** In order of arrival, those let go included. */
  readonly calls: Received[];
  /** Settles once so many calls have come. */
  arrived(count?: number): Promise<void>;
  /** Lets go of one answer, by its place in `calls`. Without a place all go, and later ones aren't held any more. */
  release(place?: number): void;
}

export function matcher(pattern: Pattern): (call: Received) => boolean {
  const [method, part = ''] = pattern.split(' ');
  const escaped = part.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replace(/\*/g, '[^/]+');
  const path = new RegExp(`${escaped}(/|$)`);
  return (call) => (method === '*' || call.method === method) && path.test(call.path);
}

export class Faults {
  private rules: { matches: (call: Received) => boolean; fault: Fault; left: number }[] = [];
  private holds: HoldInPlace[] = [];
  /** Milliseconds on every answer. */
  latency = 0;

  on(pattern: Pattern, fault: Fault): () => void {
    const rule = {
      matches: matcher(pattern),
      fault,
      left: fault.times ?? Number.POSITIVE_INFINITY,
    };
    this.rules.unshift(rule);
    return () => {
      this.rules = this.rules.filter((it) => it !== rule);
    };
  }

  /** The newest fault for this call. From its `times`, one is used up. */
  take(call: Received): Fault | undefined {
    const rule = this.rules.find(
      ({ matches, fault, left }) => left > 0 && matches(call) && (fault.when?.(call) ?? true),
    );
    if (rule) rule.left--;
    return rule?.fault;
  }

  hold(pattern: Pattern, when?: (call: Received) => boolean): Hold {
    const matches = matcher(pattern);
    const hold = new HoldInPlace((call) => matches(call) && (when?.(call) ?? true));
    this.holds.push(hold);
    return hold;
  }

  /** Ends once nothing holds the answer back any more. */
  async letThrough(call: Received): Promise<void> {
    await this.holds.find((it) => it.wants(call))?.keep(call);
  }

  clear(): void {
    this.rules = [];
    this.latency = 0;
    for (const hold of this.holds) hold.release();
    this.holds = [];
  }
}

class HoldInPlace implements Hold {
  readonly calls: Received[] = [];
  private readonly locks: (() => void)[] = [];
  private readonly waiting: { count: number; done: () => void }[] = [];
  private over = false;

  constructor(private readonly matches: (call: Received) => boolean) {}

  wants(call: Received): boolean {
    return !this.over && this.matches(call);
  }

  keep(call: Received): Promise<void> {
    this.calls.push(call);
    for (const { count, done } of this.waiting) if (this.calls.length >= count) done();
    return new Promise((resolve) => this.locks.push(resolve));
  }

  arrived(count = 1): Promise<void> {
    return new Promise((done) => {
      if (this.calls.length >= count) done();
      else this.waiting.push({ count, done });
    });
  }

  release(place?: number): void {
    if (place === undefined) this.over = true;
    for (const unlock of place === undefined ? this.locks : this.locks.slice(place, place + 1)) {
      unlock();
    }
  }
}
