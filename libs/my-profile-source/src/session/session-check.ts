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
import { followStore } from './follow-store';
import { rightsOf } from './rights-of';
import type { SessionState } from './session-state';
import { storeAfter } from './store-after';
import { checkVersion, ownVersion } from './version-check';

/** Milliseconds between two looks at the token's age. */
const TOKEN_CHECK_INTERVAL_MS = 60_000;

/** A full device is no reason to stop a check: the settings stay in memory. */
const reportFailedWrite = (error: unknown) => console.error('Setting not stored', error);

/** Milliseconds that the user waits for their rights. On a stalled line, a call takes a minute to fail. */
const PERMISSIONS_TIMEOUT_MS = 5000;

/**
 * Checks the session. One check has three parts:
 * 1. A token that is too old is renewed.
 * 2. The app's version is compared with the newest one.
 * 3. The service is asked for the user's rights in the chosen store (`fetchPermissions`). If it can't be asked, the
 *    token says what they may do until it can.
 *
 * A check runs when the store or the connection changes, and without the version when the phone wakes. The rights alone
 * are asked for when the token was renewed.
 */
export function createSessionCheck(state: SharedState<SessionState>) {
  let tokenTimer: ReturnType<typeof setInterval> | undefined;
  /** The rights in use come from the token, because the service hasn't told them yet. */
  let arePermissionsFromToken = true;
  /**
   * The access token with which the service has told the rights in use. Forgotten when the phone wakes, and after a change
   * of the store or the connection: then everything is loaded anew, even if the rights stay the same.
   */
  let toldWith: string | undefined;
  /** The phone's token for notifications that the service was told last. */
  let reportedDevice: string | undefined;
  /** How many checks are running. */
  let underWay = 0;
  /** The store and the connection for which the newest check was made. */
  let checked: Pick<SessionState, 'store' | 'isConnected'> = state.get();

  /** Takes over what the service, or the token, says of the user. */
  function keep(answer: IPermissionAnswer) {
    const userDetail = AuthClient.getInfo(answer);
    UserClient.setDetail(userDetail).catch(reportFailedWrite);

    const chosen = SettingsClient.get('STORE');
    const store = storeAfter(answer, chosen);
    if (store && store !== chosen) SettingsClient.set('STORE', store).catch(reportFailedWrite);
    const isHere = store && !state.get().storeElsewhere;
    // The chosen store only has a newer record. That is no change of store, so it must not start another check.
    if (isHere && chosen) checked = { ...checked, store };
    const rights = rightsOf(answer);
    const isRepeat = AuthClient.get('ACCESS_TOKEN') === toldWith;
    state.set({
      ...(isHere && { store }),
      userDetail,
      // A new record opens the live line anew, and that loads all tasks. While the token can't be renewed, the service
      // is asked again and again, and tells the same rights.
      userPerm: isRepeat ? replaceEqualDeep(state.get().userPerm, rights) : rights,
      arePermissionsKnown: true,
    });
  }

  /** @param isRepeat the user already has rights: only an answer of the service, not the token, replaces them */
  async function fetchPermissions(isConnected: boolean, isStillAsked: IsLatest, isRepeat = false) {
    if (!AuthClient.get('ACCESS_TOKEN')) return state.set({ modalAuthFailed: true });

    const asked = SettingsClient.get('STORE')?.Loja;
    const deviceToken = SettingsClient.get('DEVICE_TOKEN') ?? undefined;
    const answer = await AuthClient.permission(
      undefined,
      asked,
      ownVersion(),
      deviceToken,
      isConnected,
    );
    // Reads the stored tokens again: another window may have ended the session a moment ago.
    await AuthClient.sync().catch(console.error);

    const isSameStore = SettingsClient.get('STORE')?.Loja.id === asked?.id;
    if (!isStillAsked() || !isSameStore) return;
    if (!answer) return state.set({ modalAuthFailed: true });
    arePermissionsFromToken = answer.isFromToken ?? false;
    if (!arePermissionsFromToken) reportedDevice = deviceToken;
    // Without a token the user has signed out meanwhile. Nothing of theirs may be written for the next one.
    if (!AuthClient.get('ACCESS_TOKEN')) return;
    if (arePermissionsFromToken && isRepeat && state.get().arePermissionsKnown) return;
    keep(answer);
    if (arePermissionsFromToken) return;
    toldWith = AuthClient.get('ACCESS_TOKEN', '');
    emitRefreshDue();
  }

  /** Runs a check. A newer one makes it void: `isLatest` then says so. */
  const check = takeLatest(async (isLatest, run: (isLatest: IsLatest) => Promise<void>) => {
    underWay++;
    await run(isLatest).finally(() => underWay--);
  });

  /** Asks for the rights again, unless a check is running, which will ask for them anyway. */
  function checkRights() {
    const { isConnected } = state.get();
    if (!isConnected || underWay) return;
    void check((isLatest) => fetchPermissions(isConnected, isLatest, true));
  }

  /**
   * Every minute: renews a token that is too old, and asks for the rights if the service still has to tell something.
   */
  async function checkTokenAge() {
    if (!state.get().isConnected) return;
    const isDue = await AuthClient.refreshOrNot();
    // The phone may have got its token for notifications only after the last check.
    const isDeviceNew = reportedDevice !== (SettingsClient.get('DEVICE_TOKEN') ?? undefined);
    if (isDue || arePermissionsFromToken || isDeviceNew) checkRights();
  }

  /**
   * The three parts of a check. If the renewal of the token takes too long, the user works with what the old token
   * says, and the rights are asked for once the renewal has ended.
   */
  async function checkSession(isLatest: IsLatest, isWaking: boolean) {
    clearInterval(tokenTimer);
    tokenTimer = setInterval(checkTokenAge, TOKEN_CHECK_INTERVAL_MS);
    toldWith = undefined;
    const { isConnected } = state.get();
    if (isConnected === undefined) return;
    const renewal = isConnected ? AuthClient.refreshOrNot() : Promise.resolve(false);
    const isRenewed = await Promise.race([renewal, sleep(PERMISSIONS_TIMEOUT_MS)]);
    if (!isLatest()) return;

    const isStalled = isRenewed === undefined;
    const rights = () => fetchPermissions(isConnected && !isStalled, isLatest, isWaking);
    if (isRenewed) await rights();
    if (!isWaking) void checkVersion(state).catch(console.error);
    if (!isRenewed) await rights();
    if (isStalled) void renewal.then(() => checkRights());
  }
  const checkAll = () => check((isLatest) => checkSession(isLatest, false));
  const wake = () => check((isLatest) => checkSession(isLatest, true));

  /** Begins the checks. The first one runs once it is known whether there is a line. */
  function start(): () => void {
    checked = state.get();
    const unsubscribe = state.subscribe(() => {
      const now = state.get();
      if (now.store === checked.store && now.isConnected === checked.isConnected) return;
      checked = now;
      check.cancel();
      // The new store is written into the settings right after this. The check must read it there.
      queueMicrotask(checkAll);
    });
    const stopListening = [
      AuthClient.onSessionEnd(() => state.set({ modalAuthFailed: true })),
      AuthClient.onTokenRenewal(checkRights),
      SettingsClient.onChangeElsewhere(() => followStore(state)),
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
