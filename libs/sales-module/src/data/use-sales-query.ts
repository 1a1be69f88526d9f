import { useQuery } from '@tanstack/react-query';
import type { ISalesResult } from '../records';
import { queryOptions } from './controllers';

/** One data set by itself, for a screen that has no sales context around it. Such screens are built by others. */
export function useSalesQuery<Data>(
  key: string,
  isWanted: boolean,
  ask: () => Promise<ISalesResult<Data>>,
) {
  const query = useQuery({
    ...queryOptions,
    queryKey: [isWanted ? key : 'unwanted'],
    enabled: isWanted,
    queryFn: ask,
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

/** The same as the screens know their data sets. */
export const formatController = <Data>({ data, mutate, ...state }: SalesQuery<Data>) => ({
  ...state,
  sales: data?.data,
  responseStatus: data?.success,
  update: async () => void (await mutate()),
});
