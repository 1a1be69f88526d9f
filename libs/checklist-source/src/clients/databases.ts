import { type Daily, picturesOf } from '../daily';
import { LocalDbClient } from './local-db-client';

/** Whole checklists, with the answers that wait to be sent. */
export const dbDaily = new LocalDbClient<Daily>({ db_name: 'cd_daily', filesOf: picturesOf });

/** What the lists show of them, for when there is no line. */
export const dbSumary = new LocalDbClient<Daily>({ db_name: 'cd_sumary' });
