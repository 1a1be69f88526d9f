import { type ConnectionStatus, Network } from '@capacitor/network';

export type { ConnectionStatus };

export const network = {
  status: (): Promise<ConnectionStatus> => Network.getStatus(),
  /** Calls back at every change; gives what ends the listening. */
  onChange(listener: (status: ConnectionStatus) => void): () => void {
    const handle = Network.addListener('networkStatusChange', listener);
    return () => void handle.then((it) => it.remove());
  },
};
