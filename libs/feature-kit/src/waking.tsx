import { onWaking } from '@mobile/platform';
import { createContext, type ReactNode, useContext, useEffect, useReducer } from 'react';

const Wakings = createContext(0);

/** Watches the phone for all that is drawn within. */
export function WakingProvider({ children }: { children: ReactNode }) {
  const [count, wake] = useReducer((before: number) => before + 1, 0);
  useEffect(() => onWaking(wake), []);
  return <Wakings value={count}>{children}</Wakings>;
}

/**
 * For pages that tell which day their figures are of: without newer ones they are neither drawn nor dated anew. What
 * they have asked for draws them when it comes.
 */
export const StillOnWaking = ({ children }: { children: ReactNode }) => (
  <Wakings value={0}>{children}</Wakings>
);

/**
 * Has a component drawn anew when the phone wakes and when the store's day turns. Screens and the rows of long lists
 * are by themselves; what else skips drawing while its data stays the same calls it if it looks at the clock.
 */
export const useWaking = (): number => useContext(Wakings);
