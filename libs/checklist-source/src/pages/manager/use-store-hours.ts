import { useFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { loadStoreData, type StoreHours } from '../../hours/get-store-hours';

/** After this, the page offers to try again. */
const TIMEOUT_SECONDS = 5;

const hasHours = ({ hojeInicio, hojeFim }: StoreHours) => Boolean(hojeInicio || hojeFim);

/** When the store opens and closes today. The hours of the user's own store have come with the rights. */
export function useStoreHours(id: string) {
  const { defaultStore } = useProfile().userPerm.userDefinition;
  const { data, hasFailed, refetch } = useFetch({
    queryKey: ['store hours', id],
    async queryFn({ readFrom }) {
      const store = await loadStoreData(readFrom, id);
      if (!hasHours(store)) throw new Error(`No hours of ${id}`);
      return store;
    },
    timeoutSeconds: TIMEOUT_SECONDS,
  });
  const defaultStoreHours =
    defaultStore?.id === id && hasHours(defaultStore) ? defaultStore : undefined;
  const hours: StoreHours | undefined = data ?? defaultStoreHours;
  return { hours, hasFailed: hasFailed && !hours, refetch };
}
