import { createContext, useContext } from 'react';
import type { Profile } from './use-profile-value';

export const ProfileContext = createContext<Profile | undefined>(undefined);

/** The signed-in user, the chosen store and what the user may do there; empty before sign-in. */
export function useProfile(): Profile {
  return { ...useContext(ProfileContext) } as Profile;
}
