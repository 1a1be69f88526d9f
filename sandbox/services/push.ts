import type { Service } from '../server/service';
import { perWorld } from '../server/world';

interface Device {
  user_ad: string;
  device_token: string;
}

const devices = perWorld(() => new Map<string, Device>());

/** Knows whose phone is whose. No push leaves; tests read what was sent among the calls received. */
export const push: Service = {
  base: '/svc/push',
  withToken: {
    'POST /send/push': () => ({ success: true }),
    'POST /send/deviceToken': ({ world, body }) => {
      devices(world).set(body.user_ad.toUpperCase(), body);
      return { success: true };
    },
    'GET /find/user/:login': ({ world, params }) => {
      const device = devices(world).get((params.login ?? '').toUpperCase());
      return device ? [device] : [];
    },
  },
};
