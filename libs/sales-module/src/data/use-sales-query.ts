import { useQuery } from '@tanstack/react-query';
import type { ISalesResult } from '../records';
import { queryOptions } from './controllers';

interface QueryOptions<Data> {
  cacheKey: string;
  isEnabled: boolean;
  fetcher(): Promise<ISalesResult<Data>>;
}

/** Loads one data set by itself, for other apps' screens without a sales module around them. */
export function useSalesQuery<Data>({ cacheKey, isEnabled, fetcher }: QueryOptions<Data>) {
  const query = useQuery({
    ...queryOptions,
    // A query that isn't enabled gives nothing, not even rows from the cache.
    queryKey: [isEnabled ? cacheKey : 'unwanted'],
    enabled: isEnabled,
    queryFn: fetcher,
  });
  const { data, error, isLoading, isFetching: isValidating, refetch: mutate } = query;
  return { data, error, isLoading, isValidating, mutate };
}

interface SalesQuery<Data> {
  data?: ISalesResult<Data>;
  error: unknown;
  isLoading: boolean;
  isValidating: boolean;
  mutate(): Promise<unknown>;
}

/** Gives what `useSalesQuery` has loaded the shape in which sales screens get their figures. */
export const formatController = <Data>({ data, mutate, ...state }: SalesQuery<Data>) => ({
  ...state,
  sales: data?.data,
  responseStatus: data?.success,
  update: async () => void (await mutate()),
});
