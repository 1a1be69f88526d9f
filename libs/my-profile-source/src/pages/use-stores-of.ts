import { type From, notify, useAnswer, useComplaint } from '@mobile/feature-kit';
import { type ISelectedStore, StoreClient } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect } from 'react';

const NONE: ISelectedStore[] = [];

/** Loads the stores of a banner. Without a banner the list is empty. */
export function useStoresOf(idCRM?: string) {
  const ask = useCallback(
    (from: From) => from(StoreClient).getByAplicativoId(idCRM ?? ''),
    [idCRM],
  );
  const { answer, isComing, hasFailed, load } = useAnswer(idCRM ? ask : undefined);
  useComplaint(hasFailed, 'Erro ao buscar lojas');
  useEffect(() => {
    if (answer === null) notify('warning', 'Lojas não encontradas');
  }, [answer]);
  return { stores: answer ?? NONE, isComing, hasFailed, load };
}
