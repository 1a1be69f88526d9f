import type { State } from '@mobile/feature-kit';
import { type IsNewest, latest } from '@mobile/feature-kit';
import {
  AuthClient,
  type IPermissionAnswer,
  SettingsClient,
  sleep,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { appVersion, platformName } from '@mobile/platform';
import { rightsOf } from './rights-of';
import type { SessionState } from './session-state';

const TOKEN_AGE_EVERY = 60_000;

/** Settings stay in memory when the device can't keep them: no reason to stop a check. */
const reportFailedWrite = (error: unknown) => console.error('Setting not stored', error);

/** Home and profile are the same in every store. */
const isAboutStore = () => !/^\/(my-profile|$)/.test(location.pathname);

/** How long the user waits for rights on a stalled line, on which a call takes a minute to fail. */
const PATIENCE = 5000;

/** Looks after token age, app version and rights whenever the store or the connection changes. */
export function createSessionCheck(state: State<SessionState>) {
  let tokenTimer: ReturnType<typeof setInterval> | undefined;
  const version = `${platformName()} - ${appVersion}`;

  function keep(answer: IPermissionAnswer) {
    const userDetail = AuthClient.getInfo(answer);
    UserClient.setDetail(userDetail).catch(reportFailedWrite);

    const defaultStore = answer.payload?.meta_data?.defaultStore;
    let store = SettingsClient.get('STORE');
    if (!store && defaultStore) {
      store = { Loja: defaultStore };
      SettingsClient.set('STORE', store).catch(reportFailedWrite);
    }
    state.set({
      ...(store && !state.get().storeElsewhere && { store }),
      userDetail,
      userPerm: rightsOf(answer),
      canShowVEQWarning: true,
    });
  }

  async function askForRights(isConnected: boolean, isStillAsked: IsNewest) {
    if (!AuthClient.get('ACCESS_TOKEN')) return state.set({ modalAuthFailed: true });

    const asked = SettingsClient.get('STORE')?.Loja;
    const deviceToken = SettingsClient.get('DEVICE_TOKEN') ?? undefined;
    const answer = await AuthClient.permission(undefined, asked, version, deviceToken, isConnected);
    // Another window may have ended the session, and the browser not have told this one yet.
    await AuthClient.look().catch(console.error);

    const isSameStore = SettingsClient.get('STORE')?.Loja.id === asked?.id;
    if (!isStillAsked() || !isSameStore) return;
    if (!answer) return state.set({ modalAuthFailed: true });
    // Without a token the user has left meanwhile: nothing of theirs may be written for the next one.
    if (AuthClient.get('ACCESS_TOKEN')) keep(answer);
  }

  /** An answer counts only while the question does: for the store that is still chosen, and for no older check. */
  const checkPermissions = latest(async (isNewestQuestion, isNewestCheck: IsNewest) => {
    const { isConnected } = state.get();
    if (isConnected === undefined) return;
    await askForRights(isConnected, () => isNewestQuestion() && isNewestCheck());
  });

  /** Whether the tokens were renewed; their rights are then checked at once. */
  async function checkTokenAge(isNewest: IsNewest): Promise<boolean> {
    if (!state.get().isConnected || !(await AuthClient.refreshOrNot())) return false;
    // Asked by an older check, it would take the newer one's answer away.
    if (isNewest()) await checkPermissions(isNewest);
    return true;
  }

  async function checkVersion() {
    if (!state.get().isConnected) return;
    const before = SettingsClient.get('VERSION');
    await SettingsClient.set('VERSION', version).catch(reportFailedWrite);
    if (before && before !== version) return state.set({ modalVersionFailed: true });
    if (!(await AuthClient.checkVersion(appVersion))) state.set({ modalHasNewVersion: true });
  }

  const checkAll = latest(async (isNewest) => {
    clearInterval(tokenTimer);
    tokenTimer = setInterval(() => void checkTokenAge(isNewest), TOKEN_AGE_EVERY);
    const tokenAge = checkTokenAge(isNewest);
    const isRenewed = await Promise.race([tokenAge, sleep(PATIENCE)]);
    if (!isNewest()) return;
    void checkVersion().catch(console.error);
    // Until the service has answered after all, what the token says will do.
    if (isRenewed === undefined) await askForRights(false, isNewest);
    if (isRenewed === false) await checkPermissions(isNewest);
  });

  /**
   * All windows of a browser work in the store that was chosen last: it is what new tasks are raised for. A page with
   * the tasks and products of another store can't go on.
   */
  function followStore() {
    const chosen = SettingsClient.get('STORE');
    if (!chosen) return;
    const { store, storeElsewhere } = state.get();
    const isHere = chosen.Loja.id === store?.Loja.id;
    if (isHere && !storeElsewhere) return;
    const mayFollow = isHere || !store || !isAboutStore();
    state.set(
      mayFollow ? { store: chosen, storeElsewhere: undefined } : { storeElsewhere: chosen },
    );
  }

  /** Checks after every change of store or connection; the first reading of the connection is one. */
  function start(): () => void {
    let { store, isConnected } = state.get();
    const unsubscribe = state.subscribe(() => {
      const now = state.get();
      if (now.store === store && now.isConnected === isConnected) return;
      ({ store, isConnected } = now);
      checkAll.drop();
      // Whoever chooses a store writes the setting in the same turn: the check must find it there.
      queueMicrotask(checkAll);
    });
    const stopListening = [
      AuthClient.onSessionEnd(() => state.set({ modalAuthFailed: true })),
      SettingsClient.onChangeElsewhere(followStore),
    ];
    return () => {
      unsubscribe();
      for (const stop of stopListening) stop();
      clearInterval(tokenTimer);
      checkAll.drop();
    };
  }

  return { start };
}
