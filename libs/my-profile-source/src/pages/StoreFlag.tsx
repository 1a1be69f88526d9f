import { notify, useGoBack, useNavigation, withOverlay } from '@mobile/feature-kit';
import { type ISelectedStore, StoreClient } from '@mobile/ondra-br-common-components';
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

  async function fetchStores(idCRM: string) {
    try {
      const stores = await StoreClient.getByAplicativoId(idCRM);
      if (!stores) return notify('warning', 'Lojas não encontradas');
      push('/my-profile/store/flag/select', { idCRM, stores } satisfies StoresOfFlag);
    } catch {
      notify('error', 'Erro ao buscar lojas');
    }
  }

  return (
    <FlagSelect
      title="Selecione a bandeira"
      onBack={goBack}
      flagActive={store?.Loja.flag_idCrm}
      onClickFlag={(idCRM) => withOverlay('Buscando...', () => fetchStores(idCRM))}
    />
  );
}
