import type { State } from '@mobile/feature-kit';
import { type IsNewest, latest } from '@mobile/feature-kit';
import {
  AuthClient,
  type IPermissionAnswer,
  SettingsClient,
  sleep,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { onWaking, tellRenewal } from '@mobile/platform';
import { followStore } from './follow-store';
import { rightsOf } from './rights-of';
import type { SessionState } from './session-state';
import { storeAfter } from './store-after';
import { checkVersion, ownVersion } from './version-check';

const TOKEN_AGE_EVERY = 60_000;

/** Settings stay in memory when the device can't keep them: no reason to stop a check. */
const reportFailedWrite = (error: unknown) => console.error('Setting not stored', error);

/** How long the user waits for rights on a stalled line, on which a call takes a minute to fail. */
const PATIENCE = 5000;

/**
 * Looks after token, app version and rights whenever the store or the connection changes; after token and rights also
 * when the app wakes, on a phone that is never switched off, and when anybody has had the token renewed.
 */
export function createSessionCheck(state: State<SessionState>) {
  let tokenTimer: ReturnType<typeof setInterval> | undefined;
  /** What the user may do is only what the token says: the service has yet to tell. */
  let isOwed = true;
  /** The phone's token for notifications, as the service was told last. */
  let toldDevice: string | undefined;
  let underWay = 0;
  /** What the newest check is about. */
  let checked: Pick<SessionState, 'store' | 'isConnected'> = state.get();

  function keep(answer: IPermissionAnswer) {
    const userDetail = AuthClient.getInfo(answer);
    UserClient.setDetail(userDetail).catch(reportFailedWrite);

    const chosen = SettingsClient.get('STORE');
    const store = storeAfter(answer, chosen);
    if (store && store !== chosen) SettingsClient.set('STORE', store).catch(reportFailedWrite);
    const isHere = store && !state.get().storeElsewhere;
    // Another record of the chosen store is no other choice.
    if (isHere && chosen) checked = { ...checked, store };
    state.set({
      ...(isHere && { store }),
      userDetail,
      userPerm: rightsOf(answer),
      areRightsKnown: true,
    });
  }

  /** @param isRepeat Whoever has rights to work with goes on with them, unless the service tells others. */
  async function askForRights(isConnected: boolean, isStillAsked: IsNewest, isRepeat = false) {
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
    // Another window may have ended the session, and the browser not have told this one yet.
    await AuthClient.look().catch(console.error);

    const isSameStore = SettingsClient.get('STORE')?.Loja.id === asked?.id;
    if (!isStillAsked() || !isSameStore) return;
    if (!answer) return state.set({ modalAuthFailed: true });
    isOwed = answer.isFromToken ?? false;
    if (!isOwed) toldDevice = deviceToken;
    // Without a token the user has left meanwhile: nothing of theirs may be written for the next one.
    if (!AuthClient.get('ACCESS_TOKEN')) return;
    if (isOwed && isRepeat && state.get().areRightsKnown) return;
    keep(answer);
    if (!isOwed) tellRenewal();
  }

  /** An answer counts only while the question does: for the store that is still chosen, and for no older check. */
  const check = latest(async (isNewest, run: (isNewest: IsNewest) => Promise<void>) => {
    underWay++;
    await run(isNewest).finally(() => underWay--);
  });

  /** A check that is under way ends with the token that is there by then: it needs no other. */
  function checkRights() {
    const { isConnected } = state.get();
    if (!isConnected || underWay) return;
    void check((isNewest) => askForRights(isConnected, isNewest, true));
  }

  /** A new token has the rights checked by itself. Where none could be had, they tell whether the session goes on. */
  async function checkTokenAge() {
    if (!state.get().isConnected) return;
    const isDue = await AuthClient.refreshOrNot();
    // Who has just signed in may have been checked before the phone had a token.
    const isNews = toldDevice !== (SettingsClient.get('DEVICE_TOKEN') ?? undefined);
    if (isDue || isOwed || isNews) checkRights();
  }

  /** With a token that is young enough; on a stalled line, what it says will do until the service answers after all. */
  async function checkSession(isNewest: IsNewest, isWaking: boolean) {
    clearInterval(tokenTimer);
    tokenTimer = setInterval(checkTokenAge, TOKEN_AGE_EVERY);
    const { isConnected } = state.get();
    if (isConnected === undefined) return;
    const renewal = isConnected ? AuthClient.refreshOrNot() : Promise.resolve(false);
    const isRenewed = await Promise.race([renewal, sleep(PATIENCE)]);
    if (!isNewest()) return;

    const isStalled = isRenewed === undefined;
    const rights = () => askForRights(isConnected && !isStalled, isNewest, isWaking);
    if (isRenewed) await rights();
    if (!isWaking) void checkVersion(state).catch(console.error);
    if (!isRenewed) await rights();
    if (isStalled) void renewal.then(() => checkRights());
  }
  const checkAll = () => check((isNewest) => checkSession(isNewest, false));
  const wake = () => check((isNewest) => checkSession(isNewest, true));

  /** Checks after every change of store or connection; the first reading of the connection is one. */
  function start(): () => void {
    checked = state.get();
    const unsubscribe = state.subscribe(() => {
      const now = state.get();
      if (now.store === checked.store && now.isConnected === checked.isConnected) return;
      checked = now;
      check.drop();
      // Whoever chooses a store writes the setting in the same turn: the check must find it there.
      queueMicrotask(checkAll);
    });
    const stopListening = [
      AuthClient.onSessionEnd(() => state.set({ modalAuthFailed: true })),
      AuthClient.onTokenRenewal(checkRights),
      SettingsClient.onChangeElsewhere(() => followStore(state)),
      onWaking(wake),
    ];
    return () => {
      unsubscribe();
      for (const stop of stopListening) stop();
      clearInterval(tokenTimer);
      check.drop();
    };
  }

  return { start };
}
