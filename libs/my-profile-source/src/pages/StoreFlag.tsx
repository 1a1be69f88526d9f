import { latest, notify, useGoBack, useNavigation, withOverlay } from '@mobile/feature-kit';
import { type ISelectedStore, StoreClient } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { FlagSelect } from '../components/FlagSelect';
import { useProfile } from '../contexts/use-profile';

/** What the banner page hands to the store list. */
export interface StoresOfFlag {
  idCRM: string;
  stores: ISelectedStore[];
}

export function StoreFlag() {
  const { store } = useProfile();
  const { push } = useNavigation();
  const goBack = useGoBack();

  const [fetchStores] = useState(() =>
    latest(async (isNewest, idCRM: string) => {
      try {
        const stores = await StoreClient.getByAplicativoId(idCRM);
        if (!isNewest()) return;
        if (!stores) return notify('warning', 'Lojas não encontradas');
        push('/my-profile/store/flag/select', { idCRM, stores } satisfies StoresOfFlag);
      } catch {
        if (isNewest()) notify('error', 'Erro ao buscar lojas');
      }
    }),
  );
  // A browser steps back also while the user waits: nothing may lead them on from there.
  useEffect(() => fetchStores.drop, [fetchStores]);

  return (
    <FlagSelect
      title="Selecione a bandeira"
      onBack={goBack}
      flagActive={store?.Loja.flag_idCrm}
      onClickFlag={(idCRM) => withOverlay('Buscando...', () => fetchStores(idCRM))}
    />
  );
}
