import { useCallback, useMemo } from 'react';
import { useLocation, useNavigate } from 'react-router-dom';

/**
 * What one page hands to the next stays in memory, under an id that the history entry carries: thousands of tasks
 * are too much for the browser's history, and functions don't fit into it at all. After a reload it is gone, as it
 * is for a page that was opened by its address.
 */
const handed = new Map<string, unknown>();
const MOST_KEPT = 100;
let last = 0;

function keep(state: unknown): { handed: string } {
  const id = `${Date.now().toString(36)}-${++last}`;
  handed.set(id, state);
  const oldest = handed.keys().next().value;
  if (handed.size > MOST_KEPT && oldest !== undefined) handed.delete(oldest);
  return { handed: id };
}

export interface Navigation {
  push(path: string, state?: unknown): void;
  replace(path: string, state?: unknown): void;
  back(steps?: number): void;
}

export function useNavigation(): Navigation {
  const navigate = useNavigate();
  return useMemo(
    () => ({
      push: (path, state) => navigate(path, { state: state === undefined ? null : keep(state) }),
      replace: (path, state) =>
        navigate(path, { replace: true, state: state === undefined ? null : keep(state) }),
      back: (steps = 1) => navigate(-steps),
    }),
    [navigate],
  );
}

/** What the page that led here handed over; nothing when the page was opened by its address. */
export function useRouteState<State>(): State | undefined {
  const { state } = useLocation();
  return handed.get(state?.handed) as State | undefined;
}

/** One step back, for headers and hardware buttons. */
export function useGoBack(): () => void {
  const { back } = useNavigation();
  return useCallback(() => back(), [back]);
}
