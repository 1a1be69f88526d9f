import { functionalities } from '../../group/functionalities';
import { personNames } from '../../group/people';
import { storeHour } from '../../server/dates';
import type { HeldResponses } from '../../server/response-mocks';
import { HttpError, htmlPage } from '../../server/responses';
import type { Service } from '../../server/service';
import type { Sandbox } from '../../start-sandbox';
import { labPage } from './page';

const MAX_SHOWN_REQUESTS = 40;

type Actions = Record<string, (...args: never[]) => unknown>;

/**
 * Lets people do by hand what tests do with the sandbox: on a page, or by a request such as `POST /svc/lab/setLatency`
 * with `[800]`.
 */
export function lab(sandbox: () => Sandbox): Service {
  let holds: HeldResponses[] = [];
  const actions = (it: Sandbox): Actions => ({
    mockResponse: (...mock: Parameters<Sandbox['mockResponse']>) => void it.mockResponse(...mock),
    holdResponse: (pattern: Parameters<Sandbox['holdResponse']>[0]) =>
      void holds.push(it.holdResponse(pattern)),
    releaseAll: () => {
      for (const hold of holds) hold.release();
      holds = [];
    },
    setLatency: it.setLatency,
    setEventDelivery: it.setEventDelivery,
    expireTokens: it.expireTokens,
    grant: it.grant,
    revoke: it.revoke,
    reset: (time?: string) => it.reset(time),
    setClock: (time?: string) => it.clock.set(time),
    disconnectAll: () => it.socket.disconnectAll(),
    refuseConnections: () => it.socket.refuseConnections(),
    acceptConnections: () => it.socket.acceptConnections(),
    createTask: (...task: Parameters<Sandbox['colleague']['createTask']>) =>
      it.colleague.createTask(...task),
    closeTask: (query: Record<string, unknown>) => {
      const [task] = it.tasks({ state: 'PENDING', ...query });
      return task && it.colleague.closeTask(task);
    },
    /** The main store opens or closes right now. */
    openOrCloseNow: (hour: 'hojeInicio' | 'hojeFim') =>
      it.setStoreHours({ [hour]: storeHour(it.clock.now()) }),
    setStoreHours: (...hours: Parameters<Sandbox['setStoreHours']>) => it.setStoreHours(...hours),
    answerChecklist: (...given: Parameters<Sandbox['colleague']['answerChecklist']>) =>
      it.colleague.answerChecklist(...given),
    updateManyTasks: (count: number, store?: string) => it.colleague.updateManyTasks(count, store),
  });
  return {
    base: '/svc/lab',
    pages: {
      'GET /': () => htmlPage(labPage(personNames, functionalities)),
      'GET /received': () =>
        sandbox()
          .received()
          .slice(-MAX_SHOWN_REQUESTS)
          .map(({ method, path, query, body }) => ({ method, path, query, body })),
      'POST /:action': async ({ params, body }) => {
        const action = actions(sandbox())[params.action ?? ''];
        if (!action) throw new HttpError(404, { message: 'Unknown action' });
        const args = Array.isArray(body) ? body : [];
        return (await action(...(args as never[]))) ?? { done: true };
      },
    },
  };
}
