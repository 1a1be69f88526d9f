import type { SharedState } from '@mobile/feature-kit';
import { type IsLatest, takeLatest } from '@mobile/feature-kit';
import {
  AuthClient,
  type IPermissionAnswer,
  SettingsClient,
  sleep,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { emitRefreshDue, onWake } from '@mobile/platform';
import { replaceEqualDeep } from '@tanstack/react-query';
import { parsePermissions } from './parse-permissions';
import type { SessionState } from './session-state';
import { updateSelectedStore } from './update-selected-store';
import { checkVersion, versionWithPlatform } from './version-check';

const TOKEN_CHECK_INTERVAL_MS = 60_000;

/** A full device must not stop a check: the settings stay in memory. */
const reportFailedWrite = (error: unknown) => console.error('Setting not stored', error);

/** How long the rights wait for a newer token, whose refresh takes a minute to fail on a stalled connection. */
const TOKEN_REFRESH_TIMEOUT_MS = 5000;

interface PermissionsRequest {
  isConnected: boolean;
  isLatest: IsLatest;
  /** The user already has rights: only an answer of the service, not the token, replaces them. */
  isRecheck: boolean;
}

/**
 * One check has three parts:
 * 1. A token that is too old is refreshed.
 * 2. The app's version is compared with the newest one.
 * 3. The rights in the chosen store are fetched (`fetchPermissions`). Until the service answers, the token says what
 *    they are.
 *
 * A check runs when the store or the connection changes, and without the version when the phone wakes. When the
 * token is refreshed between checks, only the rights are fetched.
 */
export function createSessionCheck(state: SharedState<SessionState>) {
  let tokenTimer: ReturnType<typeof setInterval> | undefined;
  /** The rights in use come from the token: the service hasn't answered yet. */
  let arePermissionsFromToken = true;
  /**
   * The access token with which the rights in use were fetched. Forgotten when the phone wakes, and after a change of
   * the store or the connection: then all is loaded anew, even with the same rights.
   */
  let permissionsToken: string | undefined;
  /** The phone's token for notifications, as the service knows it. */
  let reportedDeviceToken: string | undefined;
  let runningChecks = 0;
  /** The store and the connection for which the newest check was made. */
  let lastChecked: Pick<SessionState, 'store' | 'isConnected'> = state.get();

  /** Takes over what the service, or the token, says of the user. */
  function applyPermissions(answer: IPermissionAnswer) {
    const userDetail = AuthClient.getInfo(answer);
    UserClient.setDetail(userDetail).catch(reportFailedWrite);

    const selected = SettingsClient.get('STORE');
    const store = updateSelectedStore(answer, selected);
    if (store && store !== selected) SettingsClient.set('STORE', store).catch(reportFailedWrite);
    // A newer record of the chosen store is no change of store, and must not start another check. The first store must:
    // these rights were fetched without one.
    if (selected) lastChecked = { ...lastChecked, store };
    const userPerm = parsePermissions(answer);
    const isRepeat = AuthClient.get('ACCESS_TOKEN') === permissionsToken;
    state.set({
      store,
      userDetail,
      // A new record would open the live connection anew, and load all tasks. While the token can't be refreshed, the
      // same rights are fetched again and again.
      userPerm: isRepeat ? replaceEqualDeep(state.get().userPerm, userPerm) : userPerm,
      arePermissionsKnown: true,
    });
  }

  async function fetchPermissions({ isConnected, isLatest, isRecheck }: PermissionsRequest) {
    if (!AuthClient.get('ACCESS_TOKEN')) return state.set({ modalAuthFailed: true });

    const requestedStore = SettingsClient.get('STORE')?.Loja;
    const deviceToken = SettingsClient.get('DEVICE_TOKEN') ?? undefined;
    const answer = await AuthClient.permission(
      undefined, // the stored token
      requestedStore,
      versionWithPlatform(),
      deviceToken,
      isConnected,
    );
    const isSameStore = SettingsClient.get('STORE')?.Loja.id === requestedStore?.id;
    if (!isLatest() || !isSameStore) return;
    if (!answer) return state.set({ modalAuthFailed: true });
    arePermissionsFromToken = answer.isFromToken ?? false;
    if (!arePermissionsFromToken) reportedDeviceToken = deviceToken;
    // The user has signed out meanwhile: nothing of theirs may be written for the next one.
    if (!AuthClient.get('ACCESS_TOKEN')) return;
    if (arePermissionsFromToken && isRecheck && state.get().arePermissionsKnown) return;
    applyPermissions(answer);
    if (arePermissionsFromToken) return;
    permissionsToken = AuthClient.get('ACCESS_TOKEN', '');
    emitRefreshDue();
  }

  /** Once a newer check has begun, `isLatest` is false, and this one changes nothing any more. */
  const check = takeLatest(async (isLatest, run: (isLatest: IsLatest) => Promise<void>) => {
    runningChecks++;
    await run(isLatest).finally(() => runningChecks--);
  });

  /** Does nothing while a check is running, which fetches the rights anyway. */
  function refreshPermissions() {
    const { isConnected } = state.get();
    if (!isConnected || runningChecks) return;
    void check((isLatest) => fetchPermissions({ isConnected, isLatest, isRecheck: true }));
  }

  /** Every minute: refreshes an old token, and fetches the rights if there may be new ones. */
  async function checkTokenAge() {
    if (!state.get().isConnected) return;
    const isTokenRefreshed = await AuthClient.refreshOrNot();
    // The phone may get its token for notifications after the last check.
    const isDeviceNew = reportedDeviceToken !== (SettingsClient.get('DEVICE_TOKEN') ?? undefined);
    if (isTokenRefreshed || arePermissionsFromToken || isDeviceNew) refreshPermissions();
  }

  /**
   * If refreshing the token takes too long, the user works with the old token's rights, and the new ones are fetched
   * once the refresh has ended.
   */
  async function checkSession(isLatest: IsLatest, { isWaking }: { isWaking: boolean }) {
    clearInterval(tokenTimer);
    tokenTimer = setInterval(checkTokenAge, TOKEN_CHECK_INTERVAL_MS);
    permissionsToken = undefined;
    const { isConnected } = state.get();
    if (isConnected === undefined) return;
    const tokenRefresh = isConnected ? AuthClient.refreshOrNot() : Promise.resolve(false);
    const isTokenRefreshed = await Promise.race([tokenRefresh, sleep(TOKEN_REFRESH_TIMEOUT_MS)]);
    if (!isLatest()) return;

    const isStalled = isTokenRefreshed === undefined;
    const loadPermissions = () =>
      fetchPermissions({ isConnected: isConnected && !isStalled, isLatest, isRecheck: isWaking });
    // A new token may bring new rights, so these come first. Otherwise the version is checked meanwhile.
    if (isTokenRefreshed) await loadPermissions();
    if (!isWaking) void checkVersion(state).catch(console.error);
    if (!isTokenRefreshed) await loadPermissions();
    // By a timer: `refreshPermissions` does nothing before this check has ended.
    if (isStalled) void tokenRefresh.then(() => setTimeout(refreshPermissions));
  }
  const checkAll = () => check((isLatest) => checkSession(isLatest, { isWaking: false }));
  const wake = () => check((isLatest) => checkSession(isLatest, { isWaking: true }));

  /** The first check runs once it is known whether the phone is online. */
  function start(): () => void {
    lastChecked = state.get();
    const unsubscribe = state.subscribe(() => {
      const now = state.get();
      if (now.store === lastChecked.store && now.isConnected === lastChecked.isConnected) return;
      lastChecked = now;
      check.cancel();
      // The new store is written into the settings right after this, where the check must read it.
      queueMicrotask(checkAll);
    });
    const stopListening = [
      AuthClient.onSessionEnd(() => state.set({ modalAuthFailed: true })),
      // When there is a new token, or one was refused.
      AuthClient.onRightsCheckDue(refreshPermissions),
      onWake(wake),
    ];
    return () => {
      unsubscribe();
      for (const stop of stopListening) stop();
      clearInterval(tokenTimer);
      check.cancel();
    };
  }

  return { start };
}
