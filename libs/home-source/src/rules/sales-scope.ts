import type { Profile } from '@mobile/my-profile-source';

type ScopeFacts = Pick<Profile, 'store' | 'userAD' | 'userPerm' | 'onlineSalesView'>;

const extractId = (list: { id: number }[] = []): number[] => list.map(({ id }) => id);

/**
 * Whose sales the user may see, for both sales modules. They check that every member is there, even if it has no value.
 * @param isService the record is for the sales of services, which begin with the chosen store instead of the user's own
 */
export function configs(
  { store, userAD, userPerm, onlineSalesView }: ScopeFacts,
  { isService = false } = {},
) {
  const { defaultStore, directorFlags, managerRegions, managerStores } = userPerm.userDefinition;
  return {
    perm: onlineSalesView(),
    userAd: userAD,
    flags: extractId(directorFlags),
    regionals: extractId(managerRegions),
    store: isService ? store?.Loja.id : defaultStore?.id,
    flagIdDefaultStore: defaultStore?.flag_id?.toString(),
    stores: managerStores, // these are ids already
  };
}
