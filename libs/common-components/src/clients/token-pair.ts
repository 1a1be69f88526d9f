import { clock, persistedStore } from '@mobile/platform';

/** Kept on the device under "@auth". */
export interface ITokenPair {
  ACCESS_TOKEN: string;
  REFRESH_TOKEN: string;
  /** When this phone got them, in milliseconds by its own clock. May be missing. */
  RECEIVED_AT: number;
}

const isText = (value: unknown) => typeof value === 'string';

/** The tokens of the signed-in user. */
export const tokens = persistedStore<ITokenPair>('@auth', {
  owner: 'session',
  validators: { ACCESS_TOKEN: isText, REFRESH_TOKEN: isText, RECEIVED_AT: Number.isFinite },
});

function makeEvent() {
  const listeners = new Set<() => void>();
  return {
    emit(): void {
      for (const listener of listeners) listener();
    },
    /** Gives what ends the listening. */
    on(listener: () => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

const sessionEnd = makeEvent();
const rightsCheckDue = makeEvent();

export const emitRightsCheckDue = rightsCheckDue.emit;

export const sessionEvents = {
  /** Calls back when the user has a new token, or was refused one. */
  onRightsCheckDue: rightsCheckDue.on,
  emitSessionEnd: sessionEnd.emit,
  /** Calls back when the session has ended without the user's doing. */
  onSessionEnd: sessionEnd.on,
};

/**
 * Both tokens are in memory before the first write starts, so that no half of a pair is ever stored. On a full
 * device neither is stored, and the pair serves until the app ends.
 */
export async function storePair({
  accessToken,
  refreshToken,
}: Record<string, string>): Promise<void> {
  const isStored = Promise.all([
    tokens.set('ACCESS_TOKEN', accessToken),
    tokens.set('REFRESH_TOKEN', refreshToken),
    tokens.set('RECEIVED_AT', clock.now().getTime()),
  ]);
  emitRightsCheckDue();
  await isStored.catch((error: Error) => console.error('Tokens not stored:', error.message));
}
