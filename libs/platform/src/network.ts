import { type ConnectionStatus, Network } from '@capacitor/network';

export type { ConnectionStatus };

export const network = {
  /** Some phones can't tell: they count as online until a call fails. */
  status: (): Promise<ConnectionStatus> =>
    Network.getStatus().catch(() => ({ connected: true, connectionType: 'unknown' })),
  /** Calls back at every change. The returned function ends the calls. */
  onChange(listener: (status: ConnectionStatus) => void): () => void {
    const handle = Network.addListener('networkStatusChange', listener);
    return () => void handle.then((subscription) => subscription.remove());
  },
};
