import { createContext, useContext } from 'react';
import type { CalcStats } from '../rules/calc-stats';

interface Home {
  calcStats: CalcStats;
  /** Everything that waits for the user's approval; nothing before the first count. */
  approvalPendings?: number;
  /** Nothing is missing in that number. */
  hasAllApprovals: boolean;
}

export const HomeModuleContext = createContext<Partial<Home>>({});

export const useHomeModule = (): Partial<Home> => ({ ...useContext(HomeModuleContext) });
