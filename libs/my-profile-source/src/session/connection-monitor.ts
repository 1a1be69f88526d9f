import type { State } from '@mobile/feature-kit';
import { latest } from '@mobile/feature-kit';
import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { type ConnectionStatus, network } from '@mobile/platform';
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
  /**
   * The phone is in a network that leads nowhere, or so it says. Many a store's Wi-Fi only blocks the address by which
   * Android tells: whether the app's own service answers decides.
   */
  let isInDoubt = false;
  let askedAt = 0;

  function setIsConnected(isConnected: boolean) {
    const isBack = state.get().isConnected === false && isConnected;
    state.set(isBack ? { isConnected, showConnected: true } : { isConnected });
    if (!isBack) return;
    clearTimeout(reconnected);
    reconnected = setTimeout(() => state.set({ showConnected: false }), RECONNECTED_FOR);
  }

  const now = (run: () => Promise<void>) => void run().catch(console.error);

  function take({ connected, connectionType }: ConnectionStatus) {
    const wasInDoubt = isInDoubt;
    isInDoubt = !connected && connectionType !== 'none';
    if (!isInDoubt) return setIsConnected(connected);
    // A line that comes and goes isn't asked about each time: the next probe will tell.
    if (!wasInDoubt && performance.now() - askedAt >= STATUS_EVERY) now(probe);
  }

  const readStatus = latest(async (isNewest) => {
    const status = await network.status();
    if (isNewest()) take(status);
  });

  /** Offline or unseen there is nothing to measure, and the battery is spared. */
  const probe = latest(async (isNewest) => {
    const isOffline = state.get().isConnected === false && !isInDoubt;
    if (isOffline || document.hidden) return;
    askedAt = performance.now();
    const { isAnswered, rtt } = await AuthClient.ping();
    if (!isNewest()) return;
    if (isInDoubt) setIsConnected(isAnswered);
    if (isInDoubt && !isAnswered) return;
    const samples = addSample(SettingsClient.get('RTT', []), rtt);
    const { connection } = navigator as NavigatorWithConnection;
    state.set({ connDetail: rateConnection(samples, connection?.effectiveType) });
    SettingsClient.note('RTT', samples);
  });
  const storeSamples = async () =>
    void (await SettingsClient.set('RTT', SettingsClient.get('RTT', [])));

  function start(): () => void {
    askedAt = performance.now();
    // A line is measured once it is known to be there; the first screen is drawn meanwhile.
    now(() => readStatus().then(probe));
    const timers = [
      setInterval(() => now(readStatus), STATUS_EVERY),
      setInterval(() => now(probe), PROBE_EVERY),
      setInterval(() => now(storeSamples), STORE_EVERY),
    ];
    const stopListening = network.onChange((status) => {
      readStatus.drop();
      take(status);
    });
    return () => {
      readStatus.drop();
      probe.drop();
      stopListening();
      for (const timer of [...timers, reconnected]) clearTimeout(timer);
    };
  }

  return { start, setIsConnected };
}
