import { chance } from './server/chance';
import type { Kind, Task } from './services/tasks/task';
import type { Sandbox } from './start-sandbox';

/** Milliseconds between two events in a store. */
const EVENT_INTERVAL_MS = 15_000;
/**
 * The kinds of alerts that come up, by the services' short names. A frequent kind stands here twice, and so is drawn
 * twice as often.
 */
const ALERTS: Kind[] = ['apv', 'rg', 'are', 'ee', 'av', 'asv', 'apv', 'rg'];
const FAILURE = 'Impressora sem papel ou desligada.';

/**
 * The life around a person who tries the app by hand: alerts arrive, colleagues finish some, labels get printed and
 * requests answered, in the stores that phones are connected to.
 */
export function openBackOffice({ colleague, socket, tasks }: Sandbox): void {
  const random = chance(1);

  const oneOf = (query: object): Task | undefined => {
    const found = tasks(query as Record<string, unknown>);
    return found.length ? random.pick(found) : undefined;
  };

  /** What can happen in a store; each time one of these is drawn. */
  const chores = [
    (store: string) => void colleague.create(random.pick(ALERTS), { store }),
    (store: string) => {
      const task = oneOf({ store, state: 'PENDING', type: { $in: ALERTS } });
      if (task) colleague.close(task);
    },
    (store: string) => {
      const job = oneOf({ store, state: 'PROCESSING', error_count: { $in: [0, null] } });
      if (job) colleague.print(job, random.maybe(0.15) ? FAILURE : undefined);
    },
    (store: string) => {
      const request = oneOf({ store, state: 'PENDING', type: { $in: ['aem', 'apc', 'sap'] } });
      const accepts = random.maybe(0.7);
      const comment = accepts ? 'Solicitação atendida.' : 'Sem justificativa para a alteração.';
      if (request) colleague.answer(request, accepts ? 'accept' : 'reject', comment);
    },
  ];

  setInterval(() => {
    for (const store of new Set(socket.stores)) random.pick(chores)(store);
  }, EVENT_INTERVAL_MS).unref();
}
