export { askDestinations } from './ask-destinations';
export { askMotives, type Motives } from './ask-motives';
export { type MovementChoice, movementLine } from './movement-line';
export { depositOptions, destinationOptions, motiveOptions } from './movement-options';
export { MAY_BE_THERE, sendMovement } from './send-movement';
