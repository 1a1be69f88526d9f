import { AuthClient, type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import type { Socket } from 'socket.io-client';
import { socketAddress } from './socket-address';

const RECONNECTION_DELAY = 1000;
/** From a service that goes on sending the phone away. */
const LONGEST_ABSENCE = 20_000;
/** Some networks swallow a live line, and it would take the whole time-out to learn of that. */
const SILENT_AFTER = 5000;

/** What the task service tells of a task as soon as it changes. */
export interface ISyncMessage {
  flow: 'upsert' | 'remove';
  task: ITask;
}

interface Listeners {
  /** At first, and each time that a lost connection is back. */
  onConnect(): void;
  /** Nothing is heard any more until it is connected again. */
  onLoss(): void;
  /** Or only silence so far. It tries again by itself. */
  onFailure(): void;
  /** Something has come over the line, if only its heartbeat. */
  onSign(): void;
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
    upgrade: true,
    secure: true,
    // Another store or token means another connection, never one that is kept for its address.
    forceNew: true,
    extraHeaders: { connection: 'Upgrade', upgrade: 'websocket' },
    reconnection: true,
    reconnectionAttempts: Number.POSITIVE_INFINITY,
    reconnectionDelay: RECONNECTION_DELAY,
    timeout: 30_000,
    query: {
      /** As it is by then: after a night, the token of the first connection would be refused for ever. */
      get token() {
        return AuthClient.get('ACCESS_TOKEN', '');
      },
      store,
    },
  });
}

/** The address holds the access token: it belongs in no log, also not as part of an error's text. */
const withoutQuery = (message: string) => message.replace(/\?\S*/g, '');

/** Hears of every change to the store's tasks, and comes back by itself until it is closed. */
export function openTaskSocket(store: string, on: Listeners): TaskSocket {
  let isClosed = false;
  let socket: Socket | undefined;
  let retry: ReturnType<typeof setTimeout>;
  /** How long it stays away, more or less, when the service sends it away. */
  let absence = RECONNECTION_DELAY;

  function tryAgain(delay = RECONNECTION_DELAY) {
    if (!isClosed) retry = setTimeout(open, delay);
  }

  /**
   * The library takes a farewell or a refusal by the service for final. Thousands of phones may hear it at once, and each
   * loads all tasks when it is back: they come one by one, and ever more seldom.
   */
  function stayAround() {
    if (socket?.active) return;
    tryAgain(absence * (0.5 + Math.random()));
    absence = Math.min(absence * 2, LONGEST_ABSENCE);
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
      on.onFailure();
      tryAgain();
      return;
    }
    socket.on('connect', () => {
      console.log('Task WebSocket connected');
      on.onConnect();
    });
    socket.on('disconnect', () => {
      console.log('Task WebSocket disconnected');
      on.onLoss();
      stayAround();
    });
    socket.on('connect_error', ({ message }) => {
      console.log(`Task WebSocket has error due to ${withoutQuery(message)}`);
      on.onFailure();
      stayAround();
    });
    socket.on('sync', on.onMessage);
    for (const sign of ['ping', 'packet'] as const) socket.io.on(sign, on.onSign);
    // The first heartbeat comes only after a while: until then the service may still send the phone away.
    socket.io.on('ping', () => {
      absence = RECONNECTION_DELAY;
    });
    if (isClosed) socket.close();
  }
  void open();
  const silence = setTimeout(() => {
    if (!socket?.connected) on.onFailure();
  }, SILENT_AFTER);

  return {
    close() {
      isClosed = true;
      clearTimeout(retry);
      clearTimeout(silence);
      socket?.close();
    },
  };
}
