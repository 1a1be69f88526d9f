import { useReadonlyContext } from '@mobile/feature-kit';
import { createContext, type ReactNode } from 'react';
import { useBrigadeState } from './use-brigade-state';

type Brigade = ReturnType<typeof useBrigadeState>;

const BrigadeContext = createContext({} as Brigade);

export const BrigadeProvider = ({ children }: { children: ReactNode }) => (
  <BrigadeContext value={useBrigadeState()}>{children}</BrigadeContext>
);

/** What the screens of the validity brigade share: a copy, so that no screen changes it for the others. */
export const useBrigade = (): Brigade => useReadonlyContext(BrigadeContext);
