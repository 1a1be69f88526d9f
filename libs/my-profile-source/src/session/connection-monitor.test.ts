import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { type ConnectionStatus, network } from '@mobile/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import { createConnectionMonitor } from './connection-monitor';
import { EConnType } from './connection-quality';
import { createSessionState } from './session-state';

const ONLINE: ConnectionStatus = { connected: true, connectionType: 'wifi' };
const OFFLINE: ConnectionStatus = { connected: false, connectionType: 'none' };
/** The phone is in a Wi-Fi, but says that this network has no way to the internet. */
const IN_DOUBT: ConnectionStatus = { connected: false, connectionType: 'wifi' };

let status: ConnectionStatus;
let tell: (status: ConnectionStatus) => void;
let stop: () => void;
let state: ReturnType<typeof createSessionState>;

beforeEach(async () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { hidden: false });
  vi.stubGlobal('navigator', {});
  vi.spyOn(network, 'status').mockImplementation(async () => status);
  vi.spyOn(network, 'onChange').mockImplementation((listener) => {
    tell = (now) => {
      status = now;
      listener(now);
    };
    return () => {};
  });
  vi.spyOn(AuthClient, 'ping').mockResolvedValue({ isAnswered: true, rtt: 40 });
  await SettingsClient.remove('RTT');
  await start(ONLINE);
});

async function start(now: ConnectionStatus) {
  stop?.();
  vi.mocked(AuthClient.ping).mockClear();
  status = now;
  state = createSessionState();
  stop = createConnectionMonitor(state).start();
  await vi.advanceTimersByTimeAsync(0);
}

afterEach(() => {
  stop();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('when the phone is online again, the user is told so for four seconds', async () => {
  expect(state.get()).toMatchObject({ isConnected: true, showConnected: false });
  tell(OFFLINE);
  expect(state.get().isConnected).toBe(false);
  status = ONLINE;
  await vi.advanceTimersByTimeAsync(3000);
  expect(state.get()).toMatchObject({ isConnected: true, showConnected: true });
  await vi.advanceTimersByTimeAsync(4000);
  expect(state.get().showConnected).toBe(false);
});

test('while the connection stays as it is, no screen is drawn anew', async () => {
  const redraw = vi.fn();
  state.subscribe(redraw);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(redraw).not.toHaveBeenCalled();
  expect(SettingsClient.get('RTT')).toEqual([40, 40, 40, 40]);
});

test('the ping times are stored every ten minutes', async () => {
  const write = vi.spyOn(preferences, 'set');
  await vi.advanceTimersByTimeAsync(21 * 60_000);
  expect(write).toHaveBeenCalledTimes(2);
  expect(JSON.parse(write.mock.calls[0]?.[1] ?? '')).toMatchObject({ RTT: [40, 40, 40, 40] });
});

test('a service that stops answering makes the connection weak, then unstable', async () => {
  vi.mocked(AuthClient.ping).mockResolvedValue({ isAnswered: false, rtt: 5000 });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(state.get().connDetail).toBe(EConnType.WEEK);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(state.get().connDetail).toBe(EConnType.POOR);
});

test.each([true, false])(
  'a doubtful network counts as online if the service answers a ping: %s',
  async (isAnswered) => {
    vi.mocked(AuthClient.ping).mockResolvedValue({ isAnswered, rtt: 40 });
    await start(IN_DOUBT);
    expect(state.get().isConnected).toBe(isAnswered);

    vi.mocked(AuthClient.ping).mockResolvedValue({ isAnswered: !isAnswered, rtt: 40 });
    await vi.advanceTimersByTimeAsync(9000);
    expect(state.get().isConnected).toBe(isAnswered);
    await vi.advanceTimersByTimeAsync(1000);
    expect(state.get().isConnected).toBe(!isAnswered);
  },
);

// The columns: what the phone does, the status that it reports between the doubtful ones, the most pings in a minute.
test.each([
  ['reports a doubtful network every second', IN_DOUBT, 6],
  ['reports a doubtful and a good network in turns', ONLINE, 20],
])('the service gets few pings from a phone that %s', async (_, other, most) => {
  await start(IN_DOUBT);
  vi.mocked(AuthClient.ping).mockClear();
  for (let second = 0; second < 60; second++) {
    tell(second % 2 ? IN_DOUBT : other);
    await vi.advanceTimersByTimeAsync(1000);
  }
  expect(vi.mocked(AuthClient.ping).mock.calls.length).toBeLessThanOrEqual(most);
});

test('a network that is found after a while without any is checked at once', async () => {
  await start(OFFLINE);
  await vi.advanceTimersByTimeAsync(5000);
  expect(AuthClient.ping).not.toHaveBeenCalled();
  tell(IN_DOUBT);
  await vi.advanceTimersByTimeAsync(0);
  expect(state.get().isConnected).toBe(true);
});

test('once the network is gone, no ping is sent, and a late answer to an earlier ping doesn’t count', async () => {
  let answer = (_: { isAnswered: boolean; rtt: number }) => {};
  vi.mocked(AuthClient.ping).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await start(IN_DOUBT);
  tell(OFFLINE);
  answer({ isAnswered: true, rtt: 40 });
  await vi.advanceTimersByTimeAsync(30_000);
  expect(state.get().isConnected).toBe(false);
  expect(AuthClient.ping).toHaveBeenCalledOnce();
});
