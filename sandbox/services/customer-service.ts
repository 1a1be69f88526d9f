import { page } from '../server/answer';
import type { Service } from '../server/call';

/** Another company's portal. The app only leads there, and sends nothing along. */
export const customerService: Service = {
  base: '/svc/customer-service',
  pages: {
    'GET /': () => page('<!doctype html><title>Atendimento</title><h1>Atendimento ao cliente</h1>'),
  },
};
