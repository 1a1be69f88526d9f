import { type PersistedStore, persistedStore } from '@mobile/platform';
import { decodeToken } from './token';

/** Kept on the device under "@auth". */
export interface ITokenPair {
  ACCESS_TOKEN: string;
  REFRESH_TOKEN: string;
}

const isText = (value: unknown) => typeof value === 'string';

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
    ACCESS_TOKEN: isText,
    REFRESH_TOKEN: isText,
  });
  const listeners = new Set<() => void>();
  let isElsewhere = false;

  function tellSessionEnd(): void {
    for (const listener of listeners) listener();
  }

  stored.onChangeElsewhere(({ ACCESS_TOKEN: before }) => {
    if (isElsewhere || !before) return;
    if (userOf(before) === userOf(stored.get('ACCESS_TOKEN'))) return;
    isElsewhere = true;
    tellSessionEnd();
  });

  const tokens: PersistedStore<ITokenPair> = {
    ...stored,
    get: (name: keyof ITokenPair, otherwise: unknown = null) =>
      (isElsewhere ? otherwise : stored.get(name, otherwise)) as never,
  };

  return {
    tokens,
    tellSessionEnd,
    /** Calls back when the session has ended without the user's doing; gives what ends the listening. */
    onSessionEnd(listener: () => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Whether what the device holds now is another session's. */
    isSessionElsewhere: () => isElsewhere,
  };
}
