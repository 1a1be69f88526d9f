import { retryBackoff } from './retry-backoff';

/**
 * Says when to send a checklist's answers again after the service has refused them, because it doesn't know the
 * checklist or no longer takes any.
 */
export const refusedChecklists = retryBackoff();
