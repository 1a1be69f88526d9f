import { AuthClient, type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import type { Socket } from 'socket.io-client';
import { socketAddress } from './socket-address';

const RECONNECT_DELAY_MS = 1000;
/** For a service that closes the connection again and again. */
const MAX_RECONNECT_DELAY_MS = 20_000;
const CONNECT_TIMEOUT_MS = 30_000;
/** Some networks swallow such connections, and it would take the whole time-out to learn of that. */
const SILENT_AFTER_MS = 5000;

/** What the task service sends as soon as a task changes. */
export interface ISyncMessage {
  /** "remove" says that the task is closed. */
  flow: 'upsert' | 'remove';
  task: ITask;
}

interface Listeners {
  /** The socket is connected, for the first time or again. */
  onConnect(): void;
  /** Nothing comes until it is connected again. */
  onDisconnect(): void;
  /** The socket could not connect, or there was no answer so far. It tries again by itself. */
  onConnectError(): void;
  /** Something has come, if only a heartbeat. */
  onActivity(): void;
  onMessage(message: ISyncMessage): void;
}

export interface TaskSocket {
  close(): void;
}

async function createSocket(store: string): Promise<Socket> {
  const { io } = await import('socket.io-client');
  const { baseUrl, webSocketPath, webSockerNamespace } = TasksClient;
  return io(socketAddress(baseUrl, webSockerNamespace), {
    path: webSocketPath,
    transports: ['websocket'],
    // In browsers and web views the next three change nothing: the address and the transport decide.
    upgrade: true,
    secure: true,
    extraHeaders: { connection: 'Upgrade', upgrade: 'websocket' },
    // Otherwise the library may reuse a connection to this address that belongs to the store or the user from before.
    forceNew: true,
    reconnection: true,
    reconnectionAttempts: Number.POSITIVE_INFINITY,
    reconnectionDelay: RECONNECT_DELAY_MS,
    timeout: CONNECT_TIMEOUT_MS,
    query: {
      /** Read anew for each connection: after a night, the first token would be refused for ever. */
      get token() {
        return AuthClient.get('ACCESS_TOKEN', '');
      },
      store,
    },
  });
}

/** The address holds the access token: it belongs in no log, not even in an error's text. */
const withoutQuery = (message: string) => message.replace(/\?\S*/g, '');

/** Listens for every change to the store's tasks, and reconnects by itself until it is closed. */
export function openTaskSocket(store: string, on: Listeners): TaskSocket {
  let isClosed = false;
  let socket: Socket | undefined;
  let retry: ReturnType<typeof setTimeout>;
  /** The next delay after the service has closed the connection, give or take. */
  let reconnectDelay = RECONNECT_DELAY_MS;

  function openIn(delay = RECONNECT_DELAY_MS) {
    if (!isClosed) retry = setTimeout(open, delay);
  }

  /**
   * When the service has closed or refused the connection, the socket library doesn't connect again. Thousands of
   * phones may be disconnected at once, and each loads all tasks when it is back. So they reconnect at random moments,
   * and more and more seldom.
   */
  function reconnectLater() {
    if (socket?.active) return;
    openIn(reconnectDelay * (0.5 + Math.random()));
    reconnectDelay = Math.min(reconnectDelay * 2, MAX_RECONNECT_DELAY_MS);
  }

  async function open(): Promise<void> {
    if (socket) {
      socket.connect();
      return;
    }
    try {
      socket = await createSocket(store);
    } catch {
      // Without a network the library itself doesn't arrive.
      on.onConnectError();
      openIn();
      return;
    }
    socket.on('connect', () => {
      console.log('Task WebSocket connected');
      on.onConnect();
    });
    socket.on('disconnect', () => {
      console.log('Task WebSocket disconnected');
      on.onDisconnect();
      reconnectLater();
    });
    socket.on('connect_error', ({ message }) => {
      console.log(`Task WebSocket has error due to ${withoutQuery(message)}`);
      on.onConnectError();
      reconnectLater();
    });
    socket.on('sync', ({ flow, task }) => {
      // A message without the task's id (`hash`) tells nothing.
      if (task?.hash) on.onMessage({ flow, task: TasksClient.readableTask(task) });
    });
    for (const sign of ['ping', 'packet'] as const) socket.io.on(sign, on.onActivity);
    // The first heartbeat comes only after a while: until then the service may still close the connection.
    socket.io.on('ping', () => {
      reconnectDelay = RECONNECT_DELAY_MS;
    });
    if (isClosed) socket.close();
  }
  void open();
  const connectTimer = setTimeout(() => {
    if (!socket?.connected) on.onConnectError();
  }, SILENT_AFTER_MS);

  return {
    close() {
      isClosed = true;
      clearTimeout(retry);
      clearTimeout(connectTimer);
      socket?.close();
    },
  };
}
