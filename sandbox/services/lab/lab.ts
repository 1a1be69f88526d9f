import { functionalities } from '../../group/functionalities';
import { personNames } from '../../group/people';
import { page, Refusal } from '../../server/answer';
import type { Service } from '../../server/call';
import { storeHour } from '../../server/dates';
import type { Hold } from '../../server/faults';
import type { Sandbox } from '../../start-sandbox';
import { labPage } from './page';

/** The latest calls that the page shows. */
const SHOWN = 40;

type Abilities = Record<string, (...values: never[]) => unknown>;

/**
 * Lets people do by hand what tests do with the sandbox: on a page, or by a call such as `POST /svc/lab/latency` with
 * `[800]`.
 */
export function lab(sandbox: () => Sandbox): Service {
  let holds: Hold[] = [];
  const abilities = (it: Sandbox): Abilities => ({
    on: (...fault: Parameters<Sandbox['on']>) => void it.on(...fault),
    hold: (pattern: Parameters<Sandbox['hold']>[0]) => void holds.push(it.hold(pattern)),
    release: () => {
      for (const hold of holds) hold.release();
      holds = [];
    },
    latency: it.latency,
    events: it.events,
    expire: it.expire,
    grant: it.grant,
    revoke: it.revoke,
    reset: (time?: string) => it.reset(time),
    clock: (time?: string) => it.clock.set(time),
    drop: () => it.socket.drop(),
    refuse: () => it.socket.refuse(),
    accept: () => it.socket.accept(),
    create: (...task: Parameters<Sandbox['colleague']['create']>) => it.colleague.create(...task),
    close: (query: Record<string, unknown>) => {
      const [task] = it.tasks({ state: 'PENDING', ...query });
      return task && it.colleague.close(task);
    },
    /** The main store opens or closes right now. */
    storeHour: (hour: 'hojeInicio' | 'hojeFim') =>
      it.storeHours({ [hour]: storeHour(it.clock.now()) }),
    storeHours: (...hours: Parameters<Sandbox['storeHours']>) => it.storeHours(...hours),
    answerChecklist: (...given: Parameters<Sandbox['colleague']['answerChecklist']>) =>
      it.colleague.answerChecklist(...given),
    hurry: (count: number, store?: string) => it.colleague.hurry(count, store),
  });
  return {
    base: '/svc/lab',
    pages: {
      'GET /': () => page(labPage(personNames, functionalities)),
      'GET /received': () =>
        sandbox()
          .received()
          .slice(-SHOWN)
          .map(({ method, path, query, body }) => ({ method, path, query, body })),
      'POST /:ability': async ({ params, body }) => {
        const ability = abilities(sandbox())[params.ability ?? ''];
        if (!ability) throw new Refusal(404, { message: 'Unknown ability' });
        const given = Array.isArray(body) ? body : [];
        return (await ability(...(given as never[]))) ?? { done: true };
      },
    },
  };
}
