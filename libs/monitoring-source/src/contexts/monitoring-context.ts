import { createContext, useContext } from 'react';
import { countMismatchedFields } from '../checks/count-mismatched-fields';
import type { IMonitoring } from '../checks/monitoring-record';

interface MonitoringState {
  /** How many products the ERP has sent to the online shops, and how many arrived. Undefined before the first answer. */
  monitoring?: IMonitoring;
  loading: boolean;
  fetchMonitoring(): Promise<void>;
}

export const MonitoringContext = createContext({} as MonitoringState);

/** All that the module's pages need, so also the plain function `countMismatchedFields`. */
export const useMonitoring = () => ({ ...useContext(MonitoringContext), countMismatchedFields });
