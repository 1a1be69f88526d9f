import { createRandom } from './server/random';
import type { Task, TaskKind } from './services/tasks/task';
import type { Sandbox } from './start-sandbox';

const EVENT_INTERVAL_MS = 15_000;
/** A frequent kind of alerts stands here twice, and so is drawn twice as often. */
const ALERTS: TaskKind[] = ['apv', 'rg', 'are', 'ee', 'av', 'asv', 'apv', 'rg'];
const PRINT_ERROR = 'Impressora sem papel ou desligada.';

/**
 * For people who try the app by hand: alerts arrive, colleagues finish some, labels get printed and requests answered,
 * in the stores that phones are connected to.
 */
export function simulateActivity({ colleague, socket, tasks }: Sandbox): void {
  const random = createRandom(1);

  const pickTask = (query: object): Task | undefined => {
    const found = tasks(query as Record<string, unknown>);
    return found.length ? random.pick(found) : undefined;
  };

  const events = [
    (store: string) => void colleague.createTask(random.pick(ALERTS), { store }),
    (store: string) => {
      const task = pickTask({ store, state: 'PENDING', type: { $in: ALERTS } });
      if (task) colleague.closeTask(task);
    },
    (store: string) => {
      const job = pickTask({ store, state: 'PROCESSING', error_count: { $in: [0, null] } });
      if (!job) return;
      if (random.chance(0.15)) colleague.failPrintJob(job, PRINT_ERROR);
      else colleague.finishPrintJob(job);
    },
    (store: string) => {
      const request = pickTask({ store, state: 'PENDING', type: { $in: ['aem', 'apc', 'sap'] } });
      const accepts = random.chance(0.7);
      const comment = accepts ? 'Solicitação atendida.' : 'Sem justificativa para a alteração.';
      if (request) colleague.answerRequest(request, accepts ? 'accept' : 'reject', comment);
    },
  ];

  setInterval(() => {
    for (const store of new Set(socket.stores)) random.pick(events)(store);
  }, EVENT_INTERVAL_MS).unref();
}
