import { useReadonlyContext } from '@mobile/feature-kit';
import { createContext, type ReactNode } from 'react';
import { useBrigadeState } from './use-brigade-state';

type Brigade = ReturnType<typeof useBrigadeState>;

const BrigadeContext = createContext({} as Brigade);

export const BrigadeProvider = ({ children }: { children: ReactNode }) => (
  <BrigadeContext value={useBrigadeState()}>{children}</BrigadeContext>
);

export const useBrigade = (): Brigade => useReadonlyContext(BrigadeContext);
