import type { Service } from '../server/service';

/** Products sent in a whole day. */
const A_DAY = 18_400;
/** Sent in the last minutes, and not received yet. */
const UNDER_WAY = 12;

/** Products that go out to the online shops through the day. */
export const monitoring: Service = {
  base: '/svc/monitoring',
  bearer: {
    'GET /br/v1/sku-vtex-janis/counter': ({ world }) => {
      const now = world.clock.now();
      const share = (now.getUTCHours() * 60 + now.getUTCMinutes()) / (24 * 60);
      const sended = Math.round(A_DAY * share);
      const received = Math.max(0, sended - UNDER_WAY);
      return { data: { received, sended }, status: true, updated_at: now };
    },
  },
};
