import type { Profile } from '@mobile/my-profile-source';

/** Who looks at the tasks, and in which store: their rights decide what they see. */
export type TaskUser = Pick<Profile, 'store' | 'hasPermByName' | 'findUserProfile'>;
