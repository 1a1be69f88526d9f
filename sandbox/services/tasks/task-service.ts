import { HttpError } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { mobilePrint, print, printers } from './printing';
import { aggregate, find, withDates } from './queries';
import { inCapitals } from './seed/price-requests';
import { statistics } from './statistics';
import { storesAskedFor } from './stores-asked-for';
import type { Task } from './task';
import { broadcastTask, isOpen, tasks } from './tasks';

function query({ world, body }: ServiceRequest) {
  return find(tasks(world).of(storesAskedFor(body.query)), body);
}

function aggregation({ world, body }: ServiceRequest) {
  return aggregate(tasks(world).of(storesAskedFor(body[0]?.$match)), body);
}

function pending({ world, body }: ServiceRequest) {
  const { store, type } = body;
  return find(tasks(world).of([store]), {
    query: { state: 'PENDING', type: { $in: type } },
    sort: { created_at: -1 },
  }).result;
}

/** Makes a task that the app asks for. With `check`, a product gets no second open task of the same kind. */
function inject({ world, params, query, body, afterResponse }: ServiceRequest) {
  const type = params.kind;
  const isSame = (it: Task) =>
    it.type === type &&
    it.state === 'PENDING' &&
    String(it.sku) === String(body.sku) &&
    (type !== 'apc' || it.competitor_id === body.competitor_id);
  if (query.check === 'true' && tasks(world).of([body.store]).some(isSame)) {
    throw new HttpError(409, { message: 'There is an open task for this product' });
  }
  const named = type === 'sap' && { product_name: inCapitals(body.product_name) };
  const task = tasks(world).add({ ...body, type, ...named });
  afterResponse(() => broadcastTask(world, task));
  return task;
}

/** Keeps a task just as it was sent. */
function write({ world, body, afterResponse }: ServiceRequest, { closes = false } = {}) {
  const before = tasks(world).find(body);
  if (!before) throw new HttpError(404, { message: 'Task not found' });
  const sent = withDates(body);
  const task = tasks(world).put(closes && isOpen(sent) ? { ...sent, state: 'COMPLETED' } : sent);
  afterResponse(() => broadcastTask(world, task, before));
  return { success: true };
}

/** The tasks of all stores: phones look for them, and send them back once they are done. */
export const taskService: Service = {
  base: '/svc/tasks',
  bearer: {
    'POST /v1/fetch/tasks/query': query,
    'POST /v1/fetch/tasks/aggregation': aggregation,
    'POST /v1/fetch/tasks/pendings/store': pending,
    'POST /v1/stats/aggregation': ({ world, body }) =>
      aggregate(statistics(tasks(world).of(storesAskedFor(body[0]?.$match))), body),
    'POST /v1/inject/:kind': inject,
    'POST /v1/manage/update': (call) => write(call),
    'POST /v1/manage/complete': (call) => write(call, { closes: true }),
    'POST /v1/ee/print': print,
    'GET /v1/ee/mobile-printers-list/:store': printers,
    'POST /v1/ee/mobile-print': mobilePrint,
  },
};
