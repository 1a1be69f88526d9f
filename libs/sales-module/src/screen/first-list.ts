import type { ContextKey } from '../contexts/screen-contexts';
import { UserPerm } from '../records';

const FIRST_CONTEXTS: Partial<Record<string, ContextKey>> = {
  [UserPerm.general]: 'flags',
  [UserPerm.director]: 'flags',
  [UserPerm.regional]: 'regionals',
  [UserPerm.comercial]: 'stores',
  [UserPerm.manager]: 'stores',
};

/** The highest list that a scope (`UserPerm`) may see; none without a scope. */
export const firstContextOf = (perm = ''): ContextKey | undefined => FIRST_CONTEXTS[perm];

/** `path` is the module's own. */
export const firstListPath = (path: string, perm = ''): string | undefined =>
  firstContextOf(perm) && `${path}/list/${firstContextOf(perm)}`;
