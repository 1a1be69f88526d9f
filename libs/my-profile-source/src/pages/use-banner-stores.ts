import { notify, type ReadFrom, useErrorNotice, useFetch } from '@mobile/feature-kit';
import { type ISelectedStore, StoreClient } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect } from 'react';

const NONE: ISelectedStore[] = [];

/** Without a banner the list is empty. */
export function useBannerStores(idCRM?: string) {
  const fetchStores = useCallback(
    (readFrom: ReadFrom) => readFrom(StoreClient).getByAplicativoId(idCRM ?? ''),
    [idCRM],
  );
  const { data, isLoading, hasFailed, refetch } = useFetch(idCRM ? fetchStores : undefined);
  useErrorNotice(hasFailed, 'Erro ao buscar lojas');
  useEffect(() => {
    // The service has answered, but with nothing.
    if (data === null) notify('warning', 'Lojas não encontradas');
  }, [data]);
  return { stores: data ?? NONE, isLoading, hasFailed, refetch };
}
