import type { IOnlineSalesEntry } from '../records';
import { storedHistory } from '../storage/history';
import { salesStorage } from '../storage/sales-storage';

/** The members that a user's access must have. */
export const stateToCheck = [
  'store',
  'userAd',
  'perm',
  'flagIdDefaultStore',
  'flags',
  'regionals',
  'stores',
] as const;

const KEY = '@initConfigOnlineSales';

export const isUserAccess = (state: unknown): state is IOnlineSalesEntry =>
  typeof state === 'object' &&
  state !== null &&
  stateToCheck.every((name) => Object.hasOwn(state, name));

export const isSameLogin = (a?: string, b?: string) => a?.toLowerCase() === b?.toLowerCase();

/** Only complete ones are saved (`isUserAccess`). */
async function readStored(): Promise<IOnlineSalesEntry | undefined> {
  const text = await salesStorage.get<string>(KEY);
  try {
    const record = typeof text === 'string' ? JSON.parse(text) : undefined;
    return record && typeof record === 'object' ? record : undefined;
  } catch {
    return undefined;
  }
}

/** Keeps it for the next visit. Another user's choices go first: the history and the picked store ("ftStoreId"). */
export async function saveUserAccess(access: IOnlineSalesEntry): Promise<void> {
  const before = await readStored();
  if (before && !isSameLogin(before.userAd, access.userAd)) {
    await Promise.all([storedHistory.clear(), salesStorage.remove('ftStoreId')]);
  }
  await salesStorage.set(KEY, JSON.stringify(access));
}

/** What the last visit left, if it was this user's. */
export async function restoreUserAccess(login: string): Promise<IOnlineSalesEntry | undefined> {
  const access = await readStored();
  return access && login && isSameLogin(access.userAd, login) ? access : undefined;
}
