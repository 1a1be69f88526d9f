import { useReadonlyContext } from '@mobile/feature-kit';
import { createContext, type ReactNode } from 'react';
import { useAEAState, type WholesaleAdjustments } from './use-aea-state';

const AEAContext = createContext({} as WholesaleAdjustments);

export const AEAProvider = ({ children }: { children: ReactNode }) => (
  <AEAContext value={useAEAState()}>{children}</AEAContext>
);

/** What the screens of wholesale adjustment share; empty outside of them. */
export const useTaskAEA = (): WholesaleAdjustments => useReadonlyContext(AEAContext);
