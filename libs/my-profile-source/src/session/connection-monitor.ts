import type { State } from '@mobile/feature-kit';
import { latest } from '@mobile/feature-kit';
import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { network } from '@mobile/platform';
import { addSample, rateConnection } from './connection-quality';
import type { SessionState } from './session-state';

const STATUS_EVERY = 3000;
const PROBE_EVERY = 10_000;
/** On some phones a write is one of all that the app keeps, which may be megabytes. */
const STORE_EVERY = 10 * 60_000;
const RECONNECTED_FOR = 4000;

type NavigatorWithConnection = Navigator & { connection?: { effectiveType?: string } };

/** Follows whether the phone is online, and how good its line to the app's own service is. */
export function createConnectionMonitor(state: State<SessionState>) {
  let reconnected: ReturnType<typeof setTimeout> | undefined;

  function setIsConnected(isConnected: boolean) {
    const isBack = state.get().isConnected === false && isConnected;
    state.set(isBack ? { isConnected, showConnected: true } : { isConnected });
    if (!isBack) return;
    clearTimeout(reconnected);
    reconnected = setTimeout(() => state.set({ showConnected: false }), RECONNECTED_FOR);
  }

  const readStatus = latest(async (isNewest) => {
    const { connected } = await network.status();
    if (isNewest()) setIsConnected(connected);
  });

  /** Offline or unseen there is nothing to measure, and the battery is spared. */
  async function probe() {
    if (state.get().isConnected === false || document.hidden) return;
    const rtt = await AuthClient.measureRTT();
    const samples = addSample(SettingsClient.get('RTT', []), rtt);
    const { connection } = navigator as NavigatorWithConnection;
    state.set({ connDetail: rateConnection(samples, connection?.effectiveType) });
    SettingsClient.note('RTT', samples);
  }
  const storeSamples = async () =>
    void (await SettingsClient.set('RTT', SettingsClient.get('RTT', [])));

  function start(): () => void {
    const now = (run: () => Promise<void>) => void run().catch(console.error);
    // A line is measured once it is known to be there; the first screen is drawn meanwhile.
    now(() => readStatus().then(probe));
    const timers = [
      setInterval(() => now(readStatus), STATUS_EVERY),
      setInterval(() => now(probe), PROBE_EVERY),
      setInterval(() => now(storeSamples), STORE_EVERY),
    ];
    const stopListening = network.onChange(({ connected }) => {
      readStatus.drop();
      setIsConnected(connected);
    });
    return () => {
      readStatus.drop();
      stopListening();
      for (const timer of [...timers, reconnected]) clearTimeout(timer);
    };
  }

  return { start, setIsConnected };
}
