import { historyIndex } from '@mobile/platform';
import { useCallback, useMemo, useState } from 'react';
import { useLocation, useNavigate } from 'react-router-dom';

/**
 * What one page hands to the next stays in memory, under an id that the history entry carries: the browser's history
 * takes neither thousands of tasks nor functions. After a reload it is gone.
 */
const routeStates = new Map<string, unknown>();
const MAX_STATES = 100;
let lastId = 0;

function storeRouteState(state: unknown): { handed: string } {
  const id = `${Date.now().toString(36)}-${++lastId}`;
  routeStates.set(id, state);
  const oldest = routeStates.keys().next().value;
  if (routeStates.size > MAX_STATES && oldest !== undefined) routeStates.delete(oldest);
  return { handed: id };
}

export interface Navigation {
  push(path: string, state?: unknown): void;
  replace(path: string, state?: unknown): void;
  /** Settles when the browser has gone back, a little later: callers that go on from there wait for it. */
  back(steps?: number): Promise<void>;
}

let lastStep: Promise<void> | undefined;
/** When the last step back began, in milliseconds. Undefined once the step has arrived. */
let stepStartedAt: number | undefined;
/** Longer than any step takes. One that never arrives must not block the next. */
const STEP_TIMEOUT_MS = 500;

/** The newest step back, even if it is over: by it the scanner sees whether a page has taken one. */
export const lastStepBack = (): Promise<void> | undefined => lastStep;

function stepBackOnce(go: () => void): Promise<void> {
  const isUnderWay = stepStartedAt !== undefined && Date.now() - stepStartedAt < STEP_TIMEOUT_MS;
  // A second tap, on a page that is about to go, means the same step.
  if (lastStep && isUnderWay) return lastStep;
  stepStartedAt = Date.now();
  lastStep = new Promise((resolve) => {
    const arrive = () => {
      stepStartedAt = undefined;
      resolve();
    };
    window.addEventListener('popstate', arrive, { once: true });
  });
  go();
  return lastStep;
}

let lastOpening = { path: '', at: 0 };

/** Whether the path was opened a moment ago, by a tap on a page that is about to go. */
function isSecondTap(path: string): boolean {
  const { path: opened, at } = lastOpening;
  const isThere = path === opened && path === window.location.pathname;
  if (isThere && Date.now() - at < STEP_TIMEOUT_MS) return true;
  lastOpening = { path, at: Date.now() };
  return false;
}

/** A page opened by its address has none of the app's before it: a step back would leave the app. */
const canGoBack = (steps: number) => historyIndex() >= steps;

export function useNavigation(): Navigation {
  const navigate = useNavigate();
  return useMemo(
    () => ({
      push: (path, state) => {
        if (isSecondTap(path)) return;
        navigate(path, { state: state === undefined ? null : storeRouteState(state) });
      },
      replace: (path, state) =>
        navigate(path, {
          replace: true,
          state: state === undefined ? null : storeRouteState(state),
        }),
      back: async (steps = 1) => {
        if (canGoBack(steps)) await stepBackOnce(() => navigate(-steps));
        else navigate('/', { replace: true });
      },
    }),
    [navigate],
  );
}

/**
 * What the page that led here handed over, if one did. Pages that may stay open for long keep it in a state of their
 * own: after `MAX_STATES` newer ones it is forgotten.
 */
export function useRouteState<State>(): State | undefined {
  const { state } = useLocation();
  return routeStates.get(state?.handed) as State | undefined;
}

/** The same as it was when the page opened. The address changes before a page is gone, and takes the state along. */
export function useInitialRouteState<State>(): State | undefined {
  const [initial] = useState(useRouteState<State>());
  return initial;
}

/** Whether a reload has lost what was handed to the page. */
export function useWasReloaded(): boolean {
  const id = useLocation().state?.handed;
  return id !== undefined && !routeStates.has(id);
}

/** For a header's back button, or the phone's. */
export function useGoBack(): () => void {
  const { back } = useNavigation();
  return useCallback(() => void back(), [back]);
}
