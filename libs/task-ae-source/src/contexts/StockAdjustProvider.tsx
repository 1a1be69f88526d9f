import { useReadonlyContext } from '@mobile/feature-kit';
import { createContext, type ReactNode } from 'react';
import { type StockAdjust, useStockAdjustState } from './use-stock-adjust-state';

const StockAdjustContext = createContext({} as StockAdjust);

export const StockAdjustProvider = ({ children }: { children: ReactNode }) => (
  <StockAdjustContext value={useStockAdjustState()}>{children}</StockAdjustContext>
);

/** What the screens of stock adjustment share; empty outside of them. */
export const useTaskAE = (): StockAdjust => useReadonlyContext(StockAdjustContext);
