import { clock, type PersistedStore, persistedStore } from '@mobile/platform';
import { decodeToken } from './token';

/** Kept on the device under "@auth". */
export interface ITokenPair {
  ACCESS_TOKEN: string;
  REFRESH_TOKEN: string;
  /** When this phone got them, in milliseconds by its own clock. May be missing. */
  RECEIVED_AT: number;
}

const isText = (value: unknown) => typeof value === 'string';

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

/** The login in a token, and nothing without a token. */
const userOf = (token?: string | null) =>
  token ? (decodeToken(token)?.payload?.meta_data?.user?.ad ?? '') : undefined;

/**
 * The tokens of the signed-in user. All windows of a browser share what is stored, but each works for one person. Its
 * session is over once another person has signed in in another window, or the same one has logged out there. Then
 * the window must neither work with the other person's rights nor end their session.
 */
export function tokenPair() {
  const stored = persistedStore<ITokenPair>('@auth', {
    owner: 'session',
    validators: { ACCESS_TOKEN: isText, REFRESH_TOKEN: isText, RECEIVED_AT: Number.isFinite },
  });
  const sessionEnd = makeEvent();
  const rightsCheckDue = makeEvent();
  /** Whether this window's session is over, and the stored tokens are another one's. It stays so until a reload. */
  let isElsewhere = false;

  stored.onChangeElsewhere(({ ACCESS_TOKEN: before }) => {
    const now = stored.get('ACCESS_TOKEN');
    if (isElsewhere || !before || now === before) return;
    if (userOf(before) === userOf(now)) return rightsCheckDue.emit();
    isElsewhere = true;
    sessionEnd.emit();
  });

  // Reading is enough: whoever writes has read before, or asked `isSessionElsewhere`.
  const tokens: PersistedStore<ITokenPair> = {
    ...stored,
    get: (name: keyof ITokenPair, otherwise: unknown = null) =>
      (isElsewhere ? otherwise : stored.get(name, otherwise)) as never,
  };

  return {
    tokens,
    /**
     * Both tokens are in memory before the first write starts, so that no half of a pair is ever stored. On a full
     * device neither is stored, and the pair serves until the app ends.
     */
    async storePair({ accessToken, refreshToken }: Record<string, string>): Promise<void> {
      const isStored = Promise.all([
        tokens.set('ACCESS_TOKEN', accessToken),
        tokens.set('REFRESH_TOKEN', refreshToken),
        tokens.set('RECEIVED_AT', clock.now().getTime()),
      ]);
      rightsCheckDue.emit();
      await isStored.catch((error: Error) => console.error('Tokens not stored:', error.message));
    },
    /** Calls back when the user has a new token, from this window or another, or was refused one. */
    onRightsCheckDue: rightsCheckDue.on,
    emitRightsCheckDue: rightsCheckDue.emit,
    emitSessionEnd: sessionEnd.emit,
    /** Calls back when the session has ended without the user's doing. */
    onSessionEnd: sessionEnd.on,
    /** Whether what the device holds now is another session's. */
    isSessionElsewhere: () => isElsewhere,
  };
}
