import { onWake } from '@mobile/platform';
import { createContext, type ReactNode, useContext, useEffect, useReducer } from 'react';

/** How often the phone has woken. A component that reads this number is rendered again each time. */
const WakeCountContext = createContext(0);

/** Tells everything that is rendered within when the phone wakes, or the store's day turns while it is awake. */
export function WakeProvider({ children }: { children: ReactNode }) {
  const [count, wake] = useReducer((before: number) => before + 1, 0);
  useEffect(() => onWake(wake), []);
  return <WakeCountContext value={count}>{children}</WakeCountContext>;
}

/**
 * For pages that say of which day their figures are: what is rendered within is dated again only when newer figures
 * come, not when the phone wakes.
 */
export const NoRerenderOnWake = ({ children }: { children: ReactNode }) => (
  <WakeCountContext value={0}>{children}</WakeCountContext>
);

/**
 * Has a component rendered again when the phone wakes, and when the store's day turns. Screens and the rows of long
 * lists do so by themselves. A component calls this if it looks at the clock, but skips rendering while its data stays
 * the same.
 */
export const useRerenderOnWake = (): number => useContext(WakeCountContext);
