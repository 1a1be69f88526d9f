import type { ContextKey } from '../contexts/screen-contexts';
import { UserPerm } from '../records';

const TOP: Partial<Record<string, ContextKey>> = {
  [UserPerm.general]: 'flags',
  [UserPerm.director]: 'flags',
  [UserPerm.regional]: 'regionals',
  [UserPerm.comercial]: 'stores',
  [UserPerm.manager]: 'stores',
};

/** The highest list that a scope may see; none without a scope. */
export const topOf = (perm = ''): ContextKey | undefined => TOP[perm];

export const topList = (path: string, perm = ''): string | undefined =>
  topOf(perm) && `${path}/list/${topOf(perm)}`;
