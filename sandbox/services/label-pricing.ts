import type { Service } from '../server/service';

/** Prints shelf labels in bulk. Tests read what was sent among the calls received. */
export const labelPricing: Service = {
  base: '/svc/pricefy',
  withToken: { 'POST /pricefy/v2/label/create': () => ({ success: true }) },
};
