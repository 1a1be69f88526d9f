import type { ContextKey } from '../contexts/screen-contexts';
import { UserPerm } from '../records';

/** The context that each scope begins with. */
const TOP: Partial<Record<string, ContextKey>> = {
  [UserPerm.general]: 'flags',
  [UserPerm.director]: 'flags',
  [UserPerm.regional]: 'regionals',
  [UserPerm.comercial]: 'stores',
  [UserPerm.manager]: 'stores',
};

/** The highest list that a scope (`UserPerm`) may see; none without a scope. */
export const topOf = (perm = ''): ContextKey | undefined => TOP[perm];

/** The address of the highest list that a scope may see. `path` is the module's own. */
export const topList = (path: string, perm = ''): string | undefined =>
  topOf(perm) && `${path}/list/${topOf(perm)}`;
