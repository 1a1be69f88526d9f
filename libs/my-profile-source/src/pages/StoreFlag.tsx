import {
  fetchOnce,
  notify,
  rememberPage,
  useGoBack,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import { type ISelectedStore, StoreClient } from '@mobile/ondra-br-common-components';
import { FlagSelect } from '../components/FlagSelect';
import { useProfile } from '../contexts/use-profile';

/** Handed to the page with the banner's stores. */
export interface SelectedFlag {
  idCRM: string;
  stores: ISelectedStore[];
}

/** The first step to another store: its banner. */
export function StoreFlag() {
  const { store } = useProfile();
  const { push } = useNavigation();

  async function openStores(idCRM: string) {
    const isHere = rememberPage();
    try {
      const stores = await withOverlay('Buscando...', () =>
        fetchOnce({ because: 'A store is chosen at once' }, (readFrom) =>
          readFrom(StoreClient).getByAplicativoId(idCRM),
        ),
      );
      if (!isHere()) return;
      if (stores) push('/my-profile/store/flag/select', { idCRM, stores } satisfies SelectedFlag);
      else notify('warning', 'Lojas não encontradas');
    } catch {
      notify('error', 'Erro ao buscar lojas');
    }
  }
  return (
    <FlagSelect
      title="Selecione a bandeira"
      onBack={useGoBack()}
      flagActive={store?.Loja.flag_idCrm}
      onClickFlag={openStores}
    />
  );
}
