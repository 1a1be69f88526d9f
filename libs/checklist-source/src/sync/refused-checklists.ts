import { growingPauses } from './growing-pauses';

/** Checklists whose answers the service refuses, because it doesn't know the checklist or no longer takes any. */
export const refusedChecklists = growingPauses();
