import { htmlPage } from '../server/responses';
import type { Service } from '../server/service';

/** Another company's portal. The app only leads there, and sends nothing along. */
export const customerService: Service = {
  base: '/svc/customer-service',
  pagesAndFiles: {
    'GET /': () =>
      htmlPage('<!doctype html><title>Atendimento</title><h1>Atendimento ao cliente</h1>'),
  },
};
