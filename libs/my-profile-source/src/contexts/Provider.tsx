import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { ConnectionBanners } from '../components/ConnectionBanners';
import { SessionModals } from '../components/SessionModals';
import { createSession } from '../session/create-session';
import { ProfileContext } from './use-profile';
import { useProfileValue } from './use-profile-value';

/**
 * Runs the session while somebody is signed in. All pages lie within it, and read the user, the store and the rights
 * through `useProfile`.
 */
export function Provider({ children }: { children: ReactNode }) {
  const [session] = useState(createSession);
  const state = useSyncExternalStore(session.subscribe, session.get);
  const profile = useProfileValue(session, state);
  const { handleAnalytics } = profile;

  useEffect(() => handleAnalytics('ZADUVORIVU_OPEN'), [handleAnalytics]);
  useEffect(() => session.start(), [session]);

  return (
    <ProfileContext value={profile}>
      <ConnectionBanners {...state} />
      {children}
      <SessionModals state={state} setState={session.set} profile={profile} />
    </ProfileContext>
  );
}
