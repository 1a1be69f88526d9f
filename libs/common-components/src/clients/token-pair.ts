import { clock, type PersistedStore, persistedStore } from '@mobile/platform';
import { decodeToken } from './token';

/** Kept on the device under "@auth". */
export interface ITokenPair {
  ACCESS_TOKEN: string;
  REFRESH_TOKEN: string;
  /** When this phone got them, in milliseconds by its own clock. Versions before this one didn't note it. */
  RECEIVED_AT: number;
}

const isText = (value: unknown) => typeof value === 'string';

/** Something that others want to hear of. */
function occasion() {
  const listeners = new Set<() => void>();
  return {
    tell(): void {
      for (const listener of listeners) listener();
    },
    /** Gives what ends the listening. */
    on(listener: () => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** Nothing without a token. */
const userOf = (token?: string | null) =>
  token ? (decodeToken(token)?.payload?.meta_data?.user?.ad ?? '') : undefined;

/**
 * The tokens of the signed-in user. All windows of a browser share what is stored, but a window works for the person
 * it was opened by: once another one has signed in, or the person has left, its session is over. It must neither work
 * with their rights nor end their session.
 */
export function tokenPair() {
  const stored = persistedStore<ITokenPair>('@auth', {
    of: 'session',
    usable: { ACCESS_TOKEN: isText, REFRESH_TOKEN: isText, RECEIVED_AT: Number.isFinite },
  });
  const sessionEnd = occasion();
  const renewal = occasion();
  let isElsewhere = false;

  stored.onChangeElsewhere(({ ACCESS_TOKEN: before }) => {
    const now = stored.get('ACCESS_TOKEN');
    if (isElsewhere || !before || now === before) return;
    if (userOf(before) === userOf(now)) return renewal.tell();
    isElsewhere = true;
    sessionEnd.tell();
  });

  const tokens: PersistedStore<ITokenPair> = {
    ...stored,
    get: (name: keyof ITokenPair, otherwise: unknown = null) =>
      (isElsewhere ? otherwise : stored.get(name, otherwise)) as never,
  };

  return {
    tokens,
    /**
     * Both are in memory before the first write starts, so that no half of a pair is ever stored. A full device stores
     * neither, which is no reason to stop the work: the pair serves until the app ends.
     */
    async keepPair({ accessToken, refreshToken }: Record<string, string>): Promise<void> {
      const isStored = Promise.all([
        tokens.set('ACCESS_TOKEN', accessToken),
        tokens.set('REFRESH_TOKEN', refreshToken),
        tokens.set('RECEIVED_AT', clock.now().getTime()),
      ]);
      renewal.tell();
      await isStored.catch((error: Error) => console.error('Tokens not stored:', error.message));
    },
    /** Calls back when the user has another token, whoever had it renewed and in whichever window, or is refused one. */
    onTokenRenewal: renewal.on,
    tellRenewal: renewal.tell,
    tellSessionEnd: sessionEnd.tell,
    /** Calls back when the session has ended without the user's doing. */
    onSessionEnd: sessionEnd.on,
    /** Whether what the device holds now is another session's. */
    isSessionElsewhere: () => isElsewhere,
  };
}
