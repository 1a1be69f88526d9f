import { createContext, useContext } from 'react';
import type { Profile } from './use-profile-value';

export const ProfileContext = createContext<Profile | undefined>(undefined);

/** The signed-in user, the store in which they work and what they may do there; empty before sign-in. */
export function useProfile(): Profile {
  return { ...useContext(ProfileContext) } as Profile;
}
