import { UserPerm } from '../records';

const TOP: Partial<Record<string, string>> = {
  [UserPerm.general]: 'flags',
  [UserPerm.director]: 'flags',
  [UserPerm.regional]: 'regionals',
  [UserPerm.comercial]: 'stores',
  [UserPerm.manager]: 'stores',
};

/** The highest list that a scope may see. */
export const topList = (path: string, perm = ''): string | undefined =>
  TOP[perm] && `${path}/list/${TOP[perm]}`;
