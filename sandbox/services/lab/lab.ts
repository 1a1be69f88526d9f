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
export function lab(getSandbox: () => Sandbox): Service {
  let holds: HeldResponses[] = [];
  const actions = (sandbox: Sandbox): Actions => ({
    mockResponse: (...mock: Parameters<Sandbox['mockResponse']>) =>
      void sandbox.mockResponse(...mock),
    holdResponse: (pattern: Parameters<Sandbox['holdResponse']>[0]) =>
      void holds.push(sandbox.holdResponse(pattern)),
    releaseAll: () => {
      for (const hold of holds) hold.release();
      holds = [];
    },
    setLatency: sandbox.setLatency,
    setEventDelivery: sandbox.setEventDelivery,
    expireTokens: sandbox.expireTokens,
    grant: sandbox.grant,
    revoke: sandbox.revoke,
    reset: (time?: string) => sandbox.reset(time),
    setClock: (time?: string) => sandbox.clock.set(time),
    disconnectAll: () => sandbox.socket.disconnectAll(),
    refuseConnections: () => sandbox.socket.refuseConnections(),
    acceptConnections: () => sandbox.socket.acceptConnections(),
    createTask: (...task: Parameters<Sandbox['colleague']['createTask']>) =>
      sandbox.colleague.createTask(...task),
    closeTask: (query: Record<string, unknown>) => {
      const [task] = sandbox.tasks({ state: 'PENDING', ...query });
      return task && sandbox.colleague.closeTask(task);
    },
    /** B031 opens or closes right now, the store that `setStoreHours` takes when none is given. */
    openOrCloseNow: (hour: 'hojeInicio' | 'hojeFim') =>
      sandbox.setStoreHours({ [hour]: storeHour(sandbox.clock.now()) }),
    setStoreHours: (...hours: Parameters<Sandbox['setStoreHours']>) =>
      sandbox.setStoreHours(...hours),
    answerChecklist: (...given: Parameters<Sandbox['colleague']['answerChecklist']>) =>
      sandbox.colleague.answerChecklist(...given),
    updateManyTasks: (count: number, store?: string) =>
      sandbox.colleague.updateManyTasks(count, store),
  });
  return {
    base: '/svc/lab',
    pagesAndFiles: {
      'GET /': () => htmlPage(labPage(personNames, functionalities)),
      'GET /received': () =>
        getSandbox()
          .received()
          .slice(-MAX_SHOWN_REQUESTS)
          .map(({ method, path, query, body }) => ({ method, path, query, body })),
      'POST /:action': async ({ params, body }) => {
        const action = actions(getSandbox())[params.action ?? ''];
        if (!action) throw new HttpError(404, { message: 'Unknown action' });
        const args = Array.isArray(body) ? body : [];
        return (await action(...(args as never[]))) ?? { done: true };
      },
    },
  };
}
