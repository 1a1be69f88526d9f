import type { Service } from '../server/call';
import { auth } from './auth/auth';
import { employeeDiscounts } from './employee-discounts';
import { identity } from './identity/identity';
import { requestTickets } from './request-tickets';
import { storeService } from './stores';

export const services: Service[] = [
  identity,
  auth,
  storeService,
  requestTickets,
  employeeDiscounts,
];
