import type { Service } from '../server/call';
import { auth } from './auth/auth';
import { identity } from './identity/identity';
import { storeService } from './stores';

export const services: Service[] = [identity, auth, storeService];
