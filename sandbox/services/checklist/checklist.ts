import { HttpError } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { perWorld } from '../../server/world';
import { storeFile } from '../storage';
import { dailies } from './dailies';
import type { Daily, DailyType, Resolution } from './daily';

interface Filters {
  store?: string;
  date?: string;
  type?: DailyType;
  /** Leaves out the checklists that these logins can't finish. */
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

function findDaily({ world, params }: ServiceRequest): Daily {
  const daily = dailies(world).find(params.id ?? '');
  if (!daily) throw new HttpError(404, { message: 'Checklist not found' });
  return daily;
}

/** Takes the record as a phone has it, without the members that only phones need. */
function update(request: ServiceRequest) {
  const { _id, __v, _rev, sync, last_updated, ...members } = request.body;
  const daily = findDaily(request);
  dailies(request.world).put({ ...daily, ...members, __v: daily.__v + 1 });
  return { success: true };
}

const photos = perWorld(() => ({ lastNumber: 17_000 }));

function uploadPhoto(request: ServiceRequest) {
  const { _id } = findDaily(request);
  const { file, extension, filepath } = request.body.photo ?? {};
  if (!file) throw new HttpError(400, { message: 'photo is required' });
  const name = `${filepath}/${_id}-${++photos(request.world).lastNumber}.${extension}`;
  return { name: storeFile(request.world, name, Buffer.from(file, 'base64')) };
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
  withToken: {
    'GET /v1/daily': list,
    'GET /v1/daily/:id': findDaily,
    'PUT /v1/daily/:id': update,
    'POST /v1/daily/:id/resolution/photo': uploadPhoto,
    'POST /v1/daily/statistics/stores': statistics,
  },
};
