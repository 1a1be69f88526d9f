import type { Server as HttpServer, IncomingMessage } from 'node:http';
import { Server } from 'socket.io';
import { verifyToken } from './tokens';
import type { World } from './world';

/** Live events to the phones, by store. */
export class Socket {
  private readonly server: Server;
  private isRefusing = false;
  /** How often each event is sent. */
  copies = 1;
  /** Milliseconds until a connection is taken. */
  latency = 0;

  constructor(http: HttpServer, world: () => World) {
    this.server = new Server(http, {
      path: '/v1/socket',
      transports: ['websocket'],
      // The development server's own connections go the same way.
      destroyUpgrade: false,
      // A refusal by a middleware of the namespace would keep the client from ever trying again.
      allowRequest: (request, decide) =>
        void setTimeout(
          () => decide(null, !this.isRefusing && isKnown(request, world())),
          this.latency,
        ),
    });
    this.server.of('/tasks').on('connection', (connection) => {
      const store = connection.handshake.query.store;
      if (typeof store === 'string') connection.join(store);
    });
  }

  broadcast(store: string, event: string, message: unknown): void {
    for (let copy = 0; copy < this.copies; copy++) {
      this.server.of('/tasks').to(store).emit(event, message);
    }
  }

  /** The stores for which phones are connected, one for each phone. */
  get stores(): string[] {
    const phones = [...this.server.of('/tasks').sockets.values()];
    return phones.map(({ handshake }) => String(handshake.query.store));
  }

  /** Cuts all connections; phones come back by themselves. */
  disconnectAll(): void {
    for (const { conn } of this.server.of('/tasks').sockets.values()) conn.close();
  }

  /** Cuts all connections and takes none until `acceptConnections`. */
  refuseConnections(): void {
    this.isRefusing = true;
    this.disconnectAll();
  }

  acceptConnections(): void {
    this.isRefusing = false;
  }

  close(): Promise<void> {
    return this.server.close();
  }
}

function isKnown(request: IncomingMessage, world: World): boolean {
  const { searchParams } = new URL(request.url ?? '', 'http://localhost');
  try {
    verifyToken(world, 'access', searchParams.get('token') ?? '');
    return true;
  } catch {
    return false;
  }
}
