export { ELCMPriceType } from './price-type';
export type { IStateTag } from './state-tag';
export type { ISelectedStore, IStore } from './store';
export { type ITaskFilter, initialTaskFilter } from './task-filter';
export type { IHistoricoVeq, IVeq, IVeqReturn } from './veq';
export { IMUHHistory } from './water-meter-history'; // a class
