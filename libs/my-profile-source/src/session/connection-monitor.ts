import type { SharedState } from '@mobile/feature-kit';
import { takeLatest } from '@mobile/feature-kit';
import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { type ConnectionStatus, network } from '@mobile/platform';
import { addSample, rateConnection } from './connection-quality';
import type { SessionState } from './session-state';

const STATUS_INTERVAL_MS = 3000;
const PING_INTERVAL_MS = 10_000;
/** Ping times are stored seldom: at each change, some phones write all that the app keeps, which is megabytes. */
const STORE_INTERVAL_MS = 10 * 60_000;
/** For the notice that the phone is online again. */
const RECONNECTED_NOTICE_MS = 4000;

type NavigatorWithConnection = Navigator & { connection?: { effectiveType?: string } };

/**
 * Watches the connection. The phone says every few seconds whether it is online; pings to the app's own service measure
 * how good the connection is.
 */
export function createConnectionMonitor(state: SharedState<SessionState>) {
  let reconnectedTimer: ReturnType<typeof setTimeout> | undefined;
  /**
   * The phone has a network, but finds no way to the internet. That may be wrong: many stores' Wi-Fi blocks the address
   * by which Android finds out. So the ping decides.
   */
  let isInternetUncertain = false;
  let lastPingAt = 0;

  /** Also for other apps. */
  function setIsConnected(isConnected: boolean) {
    const isBack = state.get().isConnected === false && isConnected;
    state.set(isBack ? { isConnected, showConnected: true } : { isConnected });
    if (!isBack) return;
    clearTimeout(reconnectedTimer);
    reconnectedTimer = setTimeout(() => state.set({ showConnected: false }), RECONNECTED_NOTICE_MS);
  }

  const runInBackground = (task: () => Promise<void>) => void task().catch(console.error);

  function applyStatus({ connected, connectionType }: ConnectionStatus) {
    const wasUncertain = isInternetUncertain;
    isInternetUncertain = !connected && connectionType !== 'none';
    if (!isInternetUncertain) return setIsConnected(connected);
    // At most one ping in a few seconds, even if the connection comes and goes.
    if (!wasUncertain && performance.now() - lastPingAt >= STATUS_INTERVAL_MS)
      runInBackground(ping);
  }

  const readStatus = takeLatest(async (isLatest) => {
    const status = await network.status();
    if (isLatest()) applyStatus(status);
  });

  /** Not while the phone is offline or the app isn't on the screen, to save the battery. */
  const ping = takeLatest(async (isLatest) => {
    const isOffline = state.get().isConnected === false && !isInternetUncertain;
    if (isOffline || document.hidden) return;
    lastPingAt = performance.now();
    const { isAnswered, rtt } = await AuthClient.ping();
    if (!isLatest()) return;
    if (isInternetUncertain) setIsConnected(isAnswered);
    if (isInternetUncertain && !isAnswered) return;
    // If the phone is online, an unanswered ping counts, too, with the time until it was given up.
    const samples = addSample(SettingsClient.get('RTT', []), rtt);
    const { connection } = navigator as NavigatorWithConnection;
    state.set({ connDetail: rateConnection(samples, connection?.effectiveType) });
    // In memory only: `storeSamples` writes them to the device.
    SettingsClient.setInMemory('RTT', samples);
  });
  const storeSamples = async () =>
    void (await SettingsClient.set('RTT', SettingsClient.get('RTT', [])));

  function start(): () => void {
    lastPingAt = performance.now();
    // The first ping waits for the first reading, while the first screen is drawn.
    runInBackground(() => readStatus().then(ping));
    const timers = [
      setInterval(() => runInBackground(readStatus), STATUS_INTERVAL_MS),
      setInterval(() => runInBackground(ping), PING_INTERVAL_MS),
      setInterval(() => runInBackground(storeSamples), STORE_INTERVAL_MS),
    ];
    const stopListening = network.onChange((status) => {
      // A reading under way is older than this status.
      readStatus.cancel();
      applyStatus(status);
    });
    return () => {
      readStatus.cancel();
      ping.cancel();
      stopListening();
      for (const timer of [...timers, reconnectedTimer]) clearTimeout(timer);
    };
  }

  return { start, setIsConnected };
}
