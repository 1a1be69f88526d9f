import { useReadonlyContext } from '@mobile/feature-kit';
import { createContext } from 'react';
import type { Profile } from './use-profile-value';

export const ProfileContext = createContext({} as Profile);

/** The signed-in user, the chosen store and what the user may do there; empty before sign-in. */
export const useProfile = (): Profile => useReadonlyContext(ProfileContext);
