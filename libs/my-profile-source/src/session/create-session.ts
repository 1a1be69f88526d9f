import { createConnectionMonitor } from './connection-monitor';
import { createSessionCheck } from './session-check';
import { createSessionState } from './session-state';

/**
 * The session's state, and what keeps it up to date: one part watches the connection, the other checks the token, the
 * app's version and the rights.
 */
export function createSession() {
  const state = createSessionState();
  const monitor = createConnectionMonitor(state);
  const check = createSessionCheck(state);
  return {
    ...state,
    setIsConnected: monitor.setIsConnected, // for modules that are built elsewhere
    start(): () => void {
      const stops = [check.start(), monitor.start()];
      return () => {
        for (const stop of stops) stop();
      };
    },
  };
}

export type Session = ReturnType<typeof createSession>;
