import type { Service } from '../server/service';

const SENT_PER_DAY = 18_400;
const SENT_BUT_NOT_RECEIVED = 12;

/** Products that go out to the online shops through the day. */
export const monitoring: Service = {
  base: '/svc/monitoring',
  withToken: {
    'GET /br/v1/sku-vtex-janis/counter': ({ world }) => {
      const now = world.clock.now();
      const share = (now.getUTCHours() * 60 + now.getUTCMinutes()) / (24 * 60);
      const sended = Math.round(SENT_PER_DAY * share);
      const received = Math.max(0, sended - SENT_BUT_NOT_RECEIVED);
      return { data: { received, sended }, status: true, updated_at: now };
    },
  },
};
