export { askDestinations, findDestinations } from './find-destinations';
export { askMotives, findMotives, type Motives } from './find-motives';
export { type MovementChoice, movementLine } from './movement-line';
export { depositOptions, destinationOptions, motiveOptions } from './movement-options';
export { MAY_BE_THERE, sendMovement } from './send-movement';
