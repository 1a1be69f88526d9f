import type { Service } from '../server/call';

const TOTAL = 18_400;

/** Products that go out to the online shop through the day. */
export const monitoring: Service = {
  base: '/svc/monitoring',
  bearer: {
    'GET /br/v1/sku-vtex-janis/counter': ({ world }) => {
      const now = world.clock.now();
      const share = (now.getUTCHours() * 60 + now.getUTCMinutes()) / (24 * 60);
      const sended = Math.round(TOTAL * share);
      return { data: { received: TOTAL, sended }, status: true, updated_at: now };
    },
  },
};
