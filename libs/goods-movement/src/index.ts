/**
 * Moves goods in the ERP: asks where they can go and for which reasons, builds the lines, and sends them. The tool
 * "Lançamento de QID" and the alerts of expired goods use it.
 */

export { fetchDestinations } from './fetch-destinations';
export { fetchMotives, type Motives } from './fetch-motives';
export { type MovementChoice, movementLine } from './movement-line';
export { depositOptions, destinationOptions, motiveOptions } from './movement-options';
export { MAY_HAVE_ARRIVED_TEXT, sendMovement } from './send-movement';
