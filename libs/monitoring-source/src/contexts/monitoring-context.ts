import { createContext, useContext } from 'react';
import { countMismatchedFields } from '../checks/count-mismatched-fields';
import type { IMonitoring } from '../checks/monitoring-record';

interface MonitoringState {
  /** Nothing before the first figures have come. */
  monitoring?: IMonitoring;
  loading: boolean;
  fetchMonitoring(): Promise<void>;
}

export const MonitoringContext = createContext({} as MonitoringState);

/** The figures for the module's pages, and the count of what they miss. */
export const useMonitoring = () => ({ ...useContext(MonitoringContext), countMismatchedFields });
