import { AuthClient, SettingsClient } from '@mobile/ondra-br-common-components';
import { network, preferences } from '@mobile/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createConnectionMonitor } from './connection-monitor';
import { EConnType } from './connection-quality';
import { createSessionState } from './session-state';

let isOnline: boolean;
let tell: (isConnected: boolean) => void;
let stop: () => void;
let state: ReturnType<typeof createSessionState>;

beforeEach(async () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { hidden: false });
  vi.stubGlobal('navigator', {});
  isOnline = true;
  vi.spyOn(network, 'status').mockImplementation(async () => ({
    connected: isOnline,
    connectionType: 'wifi',
  }));
  vi.spyOn(network, 'onChange').mockImplementation((listener) => {
    tell = (connected) => listener({ connected, connectionType: 'wifi' });
    return () => {};
  });
  vi.spyOn(AuthClient, 'measureRTT').mockResolvedValue(40);
  await SettingsClient.remove('RTT');
  state = createSessionState();
  stop = createConnectionMonitor(state).start();
  await vi.advanceTimersByTimeAsync(0);
});

afterEach(() => {
  stop();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('only a line that comes back is announced, for four seconds', async () => {
  expect(state.get()).toMatchObject({ isConnected: true, showConnected: false });
  tell(false);
  isOnline = false;
  expect(state.get().isConnected).toBe(false);
  isOnline = true;
  await vi.advanceTimersByTimeAsync(3000);
  expect(state.get()).toMatchObject({ isConnected: true, showConnected: true });
  await vi.advanceTimersByTimeAsync(4000);
  expect(state.get().showConnected).toBe(false);
});

test('an idle minute tells the screens nothing', async () => {
  const redraw = vi.fn();
  state.subscribe(redraw);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(redraw).not.toHaveBeenCalled();
  expect(SettingsClient.get('RTT')).toEqual([40, 40, 40, 40]);
});

test('the samples are written every ten minutes', async () => {
  const write = vi.spyOn(preferences, 'set');
  await vi.advanceTimersByTimeAsync(21 * 60_000);
  expect(write).toHaveBeenCalledTimes(2);
  expect(JSON.parse(write.mock.calls[0]?.[1] ?? '')).toMatchObject({ RTT: [40, 40, 40, 40] });
});

test('a service that stops answering makes the line weak, then unstable', async () => {
  vi.mocked(AuthClient.measureRTT).mockResolvedValue(5000);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(state.get().connDetail).toBe(EConnType.WEEK);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(state.get().connDetail).toBe(EConnType.POOR);
});
