import { HttpError } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { perWorld } from '../../server/world';
import { keepFile } from '../storage';
import { dailies } from './dailies';
import type { Daily, DailyType, Resolution } from './daily';

interface Filters {
  store?: string;
  date?: string;
  type?: DailyType;
  /** Leaves out the checklists that are no longer offered to these logins. */
  canNotFinish?: { $nin?: (string | null)[] };
}

const summaryOf = ({ categories, resolutions, ...summary }: Daily) => summary;

function list({ world, query }: ServiceRequest) {
  const { store = '', date, type, canNotFinish }: Filters = query.filters ?? {};
  const found = dailies(world).of(store, date);
  // Asked for a date, the service gives whole checklists. Without one, it gives today's without questions and answers.
  if (date) return found;
  const logins = canNotFinish?.$nin ?? [];
  return found
    .filter((daily) => !type || daily.type === type)
    .filter((daily) => !daily.canNotFinish.some((login) => logins.includes(login)))
    .map(summaryOf);
}

function named({ world, params }: ServiceRequest): Daily {
  const daily = dailies(world).find(params.id ?? '');
  if (!daily) throw new HttpError(404, { message: 'Checklist not found' });
  return daily;
}

/** Takes the record as a phone has it, without the members that only phones need. */
function update(call: ServiceRequest) {
  const { _id, __v, _rev, sync, last_updated, ...members } = call.body;
  const daily = named(call);
  dailies(call.world).put({ ...daily, ...members, __v: daily.__v + 1 });
  return { success: true };
}

/** The number of the newest photo. */
const photos = perWorld(() => ({ last: 17_000 }));

function keepPhoto(call: ServiceRequest) {
  const { _id } = named(call);
  const { file, extension, filepath } = call.body.photo ?? {};
  if (!file) throw new HttpError(400, { message: 'photo is required' });
  const name = `${filepath}/${_id}-${++photos(call.world).last}.${extension}`;
  return { name: keepFile(call.world, name, Buffer.from(file, 'base64')) };
}

function countAnswers(resolutions: Resolution[]) {
  const counts: Record<string, number> = {};
  for (const { answers } of resolutions) {
    for (const answer of answers) counts[answer] = (counts[answer] ?? 0) + 1;
  }
  return counts;
}

function statistics({ world, body }: ServiceRequest) {
  const { stores, date }: { stores: string[]; date: string } = body.filters;
  return stores
    .flatMap((store) => dailies(world).of(store, date))
    .map(({ _id, store, type, state, createdAt, resolutions }) => ({
      _id,
      store,
      type,
      state,
      createdAt,
      hasStatistics: resolutions.length > 0,
      statistics: countAnswers(resolutions),
    }));
}

/** The checklists of each store and day, with the answers that phones send. */
export const checklist: Service = {
  base: '/svc/checklist',
  bearer: {
    'GET /v1/daily': list,
    'GET /v1/daily/:id': named,
    'PUT /v1/daily/:id': update,
    'POST /v1/daily/:id/resolution/photo': keepPhoto,
    'POST /v1/daily/statistics/stores': statistics,
  },
};
