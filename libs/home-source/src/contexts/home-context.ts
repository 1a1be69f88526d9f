import { useReadonlyContext } from '@mobile/feature-kit';
import { createContext } from 'react';
import type { CalcStats } from '../rules/calc-stats';

interface Home {
  /** Called with each new number of waiting approvals. From that it works out how many were decided today. */
  calcStats: CalcStats;
  /** How much waits for the user's approval; undefined before the first count. */
  approvalPendings?: number;
  /** Whether `approvalPendings` is complete, and of the chosen store. */
  isCountComplete: boolean;
}

export const HomeModuleContext = createContext<Partial<Home>>({});

/** Empty outside of the home. */
export const useHomeModule = (): Partial<Home> => useReadonlyContext(HomeModuleContext);
