import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { AuthClient, TasksClient } from '@mobile/ondra-br-common-components';
import { type Namespace, Server, type ServerOptions } from 'socket.io';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { openTaskSocket } from './open-task-socket';

const TOKEN = 'a-secret';

/** The task service's socket, on a port of its own. */
async function serveTasks(options: Partial<ServerOptions> = {}) {
  const http = createServer();
  const server = new Server(http, {
    path: '/v1/socket',
    transports: ['websocket'],
    ...options,
  });
  await new Promise<void>((resolve) => http.listen(0, '127.0.0.1', resolve));
  const { port } = http.address() as AddressInfo;
  const { baseUrl } = TasksClient;
  TasksClient.baseUrl = `http://127.0.0.1:${port}/svc/tasks`;
  onTestFinished(() => {
    TasksClient.baseUrl = baseUrl;
    return server.close();
  });
  return server.of('/tasks');
}

function open() {
  const [onConnect, onDisconnect, onConnectError, onMessage] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  const onActivity = vi.fn();
  const socket = openTaskSocket('B031', {
    onConnect,
    onDisconnect,
    onConnectError,
    onActivity,
    onMessage,
  });
  onTestFinished(socket.close);
  return {
    socket,
    onConnect,
    onDisconnect,
    onConnectError,
    onActivity,
    onMessage,
  };
}

const called = (mock: ReturnType<typeof vi.fn>, count: number) =>
  vi.waitFor(() => expect(mock).toHaveBeenCalledTimes(count), { timeout: 4000 });

afterEach(() => void vi.restoreAllMocks());

test('the socket connects again with the token that the user has by then', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  await AuthClient.set('ACCESS_TOKEN', 'of yesterday');
  const service = await serveTasks();
  const tokens: unknown[] = [];
  service.on('connection', ({ handshake }) => tokens.push(handshake.query.token));
  const { onConnect } = open();
  await called(onConnect, 1);
  await AuthClient.set('ACCESS_TOKEN', 'of today');
  for (const socket of service.sockets.values()) socket.conn.close();
  await called(onConnect, 2);
  expect(tokens).toEqual(['of yesterday', 'of today']);
});

test.each([
  ['a heartbeat', { pingInterval: 20 }, () => {}],
  ['a message of any kind', {}, (service: Namespace) => service.emit('news')],
])(
  '%s counts as a sign of life, also after the socket has connected again',
  async (_, options, tell) => {
    vi.spyOn(console, 'log').mockReturnValue();
    const service = await serveTasks(options);
    const { onConnect, onActivity } = open();
    for (const visit of [1, 2]) {
      await called(onConnect, visit);
      onActivity.mockClear();
      tell(service);
      await vi.waitFor(() => expect(onActivity).toHaveBeenCalled(), { timeout: 4000 });
      for (const socket of service.sockets.values()) socket.conn.close();
    }
  },
);

test('after five seconds of silence, the live connection counts as failed', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { baseUrl } = TasksClient;
  const silent = createServer().on('upgrade', () => {});
  await new Promise<void>((resolve) => silent.listen(0, '127.0.0.1', resolve));
  TasksClient.baseUrl = `http://127.0.0.1:${(silent.address() as AddressInfo).port}`;
  onTestFinished(() => {
    TasksClient.baseUrl = baseUrl;
    silent.closeAllConnections();
    silent.close();
  });
  const { onConnectError } = open();
  await vi.advanceTimersByTimeAsync(4999);
  expect(onConnectError).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(onConnectError).toHaveBeenCalledOnce();
});

test('the socket connects again after the service has closed or refused it', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  // Each wait is as short as it may be.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  await AuthClient.set('ACCESS_TOKEN', TOKEN);
  const service = await serveTasks();
  let visits = 0;
  // The second visit is refused, with a text that holds the token: the log must not.
  service.use(({ handshake }, decide) => {
    expect(handshake.query).toMatchObject({ token: TOKEN, store: 'B031' });
    visits++;
    decide(visits === 2 ? new Error(`no ws://host/?token=${TOKEN} now`) : undefined);
  });
  const { onConnect, onConnectError, onMessage, socket } = open();
  await called(onConnect, 1);
  service.emit('sync', { flow: 'remove', task: { hash: 'a', history: null } });
  await called(onMessage, 1);
  expect(onMessage).toHaveBeenCalledWith({ flow: 'remove', task: { hash: 'a', history: [] } });

  service.disconnectSockets();
  await called(onConnect, 2);
  expect(visits).toBe(3);
  expect(onConnectError).toHaveBeenCalledTimes(1);

  socket.close();
  await vi.waitFor(() => expect(service.sockets.size).toBe(0));
  expect(log.mock.calls.flat()).toEqual([
    'Task WebSocket connected',
    'Task WebSocket disconnected',
    'Task WebSocket has error due to no ws://host/ now',
    'Task WebSocket connected',
    'Task WebSocket disconnected',
  ]);
});

test('a phone that is disconnected again and again reconnects more and more seldom, until a connection lasts', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(console, 'log').mockReturnValue();
  // Each wait is as long as it may be.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  // Only the phone's time flies: the service and the network need real moments.
  const service = await serveTasks({ pingInterval: 500 });
  let visits = 0;
  let isOpen = false;
  service.on('connection', (socket) => {
    visits++;
    if (!isOpen) socket.disconnect(true);
  });
  const { onConnect, onDisconnect, onActivity } = open();
  for (let second = 0; second < 120; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    await pause(5);
  }
  // A phone that came back each second would have come 120 times.
  expect(visits).toBeLessThan(20);

  isOpen = true;
  await vi.advanceTimersByTimeAsync(30_000);
  await vi.waitFor(() => expect(service.sockets.size).toBe(1), { timeout: 4000 });
  await called(onConnect, visits);
  for (const mock of [onConnect, onDisconnect, onActivity]) mock.mockClear();
  await vi.waitFor(() => expect(onActivity).toHaveBeenCalled(), { timeout: 4000 });
  service.disconnectSockets();
  await called(onDisconnect, 1);
  await vi.advanceTimersByTimeAsync(2000);
  await called(onConnect, 1);
});
