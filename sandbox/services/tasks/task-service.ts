import { HttpError } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { countByKindAndState } from './count-by-kind-and-state';
import { listPrinters, printLabels, printOnMobilePrinter } from './printing';
import { getQueriedStores } from './queried-stores';
import { aggregateTasks, findTasks, parseTaskDates } from './queries';
import { toErpName } from './seed/price-requests';
import type { Task } from './task';
import { broadcastTask, isOpen, tasks } from './tasks';

function queryTasks({ world, body }: ServiceRequest) {
  return findTasks(tasks(world).ofStores(getQueriedStores(body.query)), body);
}

function aggregateByPipeline({ world, body }: ServiceRequest) {
  return aggregateTasks(tasks(world).ofStores(getQueriedStores(body[0]?.$match)), body);
}

function listPending({ world, body }: ServiceRequest) {
  const { store, type } = body;
  return findTasks(tasks(world).ofStores([store]), {
    query: { state: 'PENDING', type: { $in: type } },
    sort: { created_at: -1 },
  }).result;
}

/** Makes a task that the app asks for. With `check`, a product gets no second open task of the same kind. */
function createTask({ world, params, query, body, afterResponse }: ServiceRequest) {
  const type = params.kind;
  const isSame = (it: Task) =>
    it.type === type &&
    it.state === 'PENDING' &&
    String(it.sku) === String(body.sku) &&
    (type !== 'apc' || it.competitor_id === body.competitor_id);
  if (query.check === 'true' && tasks(world).ofStores([body.store]).some(isSame)) {
    throw new HttpError(409, { message: 'There is an open task for this product' });
  }
  // Of all kinds, price requests alone keep the product's name as the ERP writes it: in capitals.
  const nameField = type === 'sap' && { product_name: toErpName(body.product_name) };
  const task = tasks(world).add({ ...body, type, ...nameField });
  afterResponse(() => broadcastTask(world, task));
  return task;
}

/** Stores a task just as it was sent. */
function updateTask({ world, body, afterResponse }: ServiceRequest, { isCompleted = false } = {}) {
  const before = tasks(world).find(body);
  if (!before) throw new HttpError(404, { message: 'Task not found' });
  const sent = parseTaskDates(body);
  const task = tasks(world).save(
    isCompleted && isOpen(sent) ? { ...sent, state: 'COMPLETED' } : sent,
  );
  afterResponse(() => broadcastTask(world, task, before));
  return { success: true };
}

/** The tasks of all stores: phones look for them, and send them back once they are done. */
export const taskService: Service = {
  base: '/svc/tasks',
  withToken: {
    'POST /v1/fetch/tasks/query': queryTasks,
    'POST /v1/fetch/tasks/aggregation': aggregateByPipeline,
    'POST /v1/fetch/tasks/pendings/store': listPending,
    'POST /v1/stats/aggregation': ({ world, body }) =>
      aggregateTasks(
        countByKindAndState(tasks(world).ofStores(getQueriedStores(body[0]?.$match))),
        body,
      ),
    'POST /v1/inject/:kind': createTask,
    'POST /v1/manage/update': (request) => updateTask(request),
    'POST /v1/manage/complete': (request) => updateTask(request, { isCompleted: true }),
    'POST /v1/ee/print': printLabels,
    'GET /v1/ee/mobile-printers-list/:store': listPrinters,
    'POST /v1/ee/mobile-print': printOnMobilePrinter,
  },
};
