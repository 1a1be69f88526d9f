import type { Service } from '../server/call';

/** Nothing leaves; tests read what was sent among the calls received. */
export const push: Service = {
  base: '/svc/push',
  bearer: { 'POST /send/push': () => ({ success: true }) },
};
