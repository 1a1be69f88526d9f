import { HttpError } from '../../server/responses';
import type { Routes, ServiceRequest } from '../../server/service';
import { perWorld } from '../../server/world';

/**
 * What has been counted of an invoice so far, for every phone that goes on with it. The staff count blind: they don't see
 * how much should be there. The key (`hash`) is the order's number and the invoice's.
 */
const counts = perWorld(() => new Map<string, object[]>());

function saveCount({ world, body }: ServiceRequest) {
  counts(world).set(String(body.hash), body.data);
  return { saved: true };
}

export const blindCounts: Routes = {
  'GET /find/:key': ({ world, params }) => {
    const data = counts(world).get(params.key ?? '');
    return data && { data }; // empty if nobody has counted
  },
  'POST /store': saveCount,
  'POST /update': saveCount,
  'DELETE /remove/:key': ({ world, params }) => {
    if (!counts(world).delete(params.key ?? '')) {
      throw new HttpError(400, { message: 'Data not found' });
    }
    return { removed: true };
  },
};
