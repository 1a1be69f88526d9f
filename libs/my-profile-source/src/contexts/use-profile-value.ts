import type { Navigation } from '@mobile/feature-kit';
import { GoogleAnalytics } from '@mobile/ondra-br-common-components';
import { useMemo } from 'react';
import type { Session } from '../session/create-session';
import { logOut } from '../session/log-out';
import { permissionQueries, storePermissionQueries } from '../session/permission-queries';
import type { SessionState } from '../session/session-state';
import { userFields } from '../session/user-fields';
import { withNumericIds } from '../session/with-numeric-ids';

const setter =
  <Name extends keyof SessionState>(session: Session, name: Name) =>
  (value: SessionState[Name]) =>
    session.set({ [name]: value });

function actionsOf(session: Session) {
  const handleAnalytics = (view: string, params?: Record<string, unknown>): void =>
    void GoogleAnalytics.setLogEvent(view, 'CLICK', session.get().store?.Loja.id ?? '', params);

  return {
    setStore: setter(session, 'store'),
    setListVeqs: setter(session, 'listVeqs'),
    // These two are for modules that are built elsewhere.
    setUserPerm: setter(session, 'userPerm'),
    setIsConnected: session.setIsConnected, // also tells of a reconnection
    handleAnalytics,
    handleLogout(router?: Pick<Navigation, 'replace'>): Promise<void> {
      handleAnalytics('LOGOUT_APP');
      const { userEmail } = userFields(session.get().userDetail);
      return logOut(userEmail, router);
    },
  };
}

/** The record that `useProfile` copies: a new object only when a member has changed. */
export function useProfileValue(session: Session, state: SessionState) {
  const { userPerm, userDetail, arePermissionsKnown, listVeqs, isConnected } = state;
  // The ids of its banner, region and format become numbers; its own, such as "B031", stays.
  const store = useMemo(() => withNumericIds(state.store), [state.store]);
  const actions = useMemo(() => actionsOf(session), [session]);
  const byRights = useMemo(() => permissionQueries(userPerm), [userPerm]);
  const byStore = useMemo(() => storePermissionQueries(userPerm, store), [userPerm, store]);
  const user = useMemo(() => userFields(userDetail), [userDetail]);
  return useMemo(
    () => ({
      store,
      storeName: store?.Loja.id,
      userPerm,
      userDetail,
      arePermissionsKnown,
      /** `arePermissionsKnown`, as modules that are built elsewhere know it. */
      canShowVEQWarning: arePermissionsKnown,
      listVeqs,
      isConnected,
      ...user,
      ...byRights,
      ...byStore,
      ...actions,
    }),
    [
      store,
      userPerm,
      userDetail,
      arePermissionsKnown,
      listVeqs,
      isConnected,
      user,
      byRights,
      byStore,
      actions,
    ],
  );
}

export type Profile = ReturnType<typeof useProfileValue>;
