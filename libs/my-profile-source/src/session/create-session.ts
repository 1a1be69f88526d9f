import { createConnectionMonitor } from './connection-monitor';
import { createSessionCheck } from './session-check';
import { createSessionState } from './session-state';

/** Everything that runs for as long as somebody is signed in. */
export function createSession() {
  const state = createSessionState();
  const monitor = createConnectionMonitor(state);
  const check = createSessionCheck(state);
  return {
    ...state,
    setIsConnected: monitor.setIsConnected,
    start(): () => void {
      const stops = [check.start(), monitor.start()];
      return () => {
        for (const stop of stops) stop();
      };
    },
  };
}

export type Session = ReturnType<typeof createSession>;
