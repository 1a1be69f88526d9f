import { notify, useErrorNotice, useFetch } from '@mobile/feature-kit';
import { type ISelectedStore, StoreClient } from '@mobile/ondra-br-common-components';
import { useEffect } from 'react';

const NONE: ISelectedStore[] = [];

/** Without a banner the list is empty. */
export function useBannerStores(idCRM = '') {
  const { data, isLoading, hasFailed, refetch } = useFetch({
    queryKey: ['stores', idCRM],
    queryFn: ({ readFrom }) => readFrom(StoreClient).getByAplicativoId(idCRM),
    enabled: Boolean(idCRM),
  });
  useErrorNotice(hasFailed, 'Erro ao buscar lojas');
  useEffect(() => {
    // The service has answered, but with nothing.
    if (data === null) notify('warning', 'Lojas não encontradas');
  }, [data]);
  return { stores: data ?? NONE, isLoading, hasFailed, refetch };
}
