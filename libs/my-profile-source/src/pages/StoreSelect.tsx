import {
  BANNERS,
  notify,
  useGoBack,
  useGoBackIfMissing,
  useInitialRouteState,
  useNavigation,
  VirtualList,
} from '@mobile/feature-kit';
import { type ISelectedStore, SettingsClient } from '@mobile/ondra-br-common-components';
import { searchRows, withoutAccents } from '@mobile/platform';
import { XBody, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { SearchField } from '../components/SearchField';
import { StoreConfirmation } from '../components/StoreConfirmation';
import { StoreRow } from '../components/StoreRow';
import { storeLabel } from '../components/StoreSelector';
import { useProfile } from '../contexts/use-profile';
import type { SelectedFlag } from './StoreFlag';

/** Few people type accents. */
const textsOf = (store: ISelectedStore) => [withoutAccents(storeLabel(store))];

/** The second step to another store: one of the banner's. */
export function StoreSelect() {
  const { setStore } = useProfile();
  const { back } = useNavigation();
  const goBack = useGoBack();
  const selected = useInitialRouteState<SelectedFlag>();
  useGoBackIfMissing(selected);
  const { idCRM, stores = [] } = selected ?? {};
  const [filterTerm, setFilterTerm] = useState('');
  /** Tapped, but not confirmed yet. */
  const [selectStore, setSelectStore] = useState<ISelectedStore>();
  const [isSaving, setIsSaving] = useState(false);

  const dot = BANNERS.find((banner) => banner.idCRM === idCRM)?.dot;
  const found = useMemo(
    () => searchRows(stores, withoutAccents(filterTerm), textsOf),
    [stores, filterTerm],
  );

  async function choose() {
    if (!selectStore) return;
    setIsSaving(true);
    // `setStore` makes the session ask for the rights in the new store, which it reads from the settings: these have to
    // be written without any wait in between. If the device can't keep the store, the user works in it until the app
    // starts anew.
    setStore(selectStore);
    try {
      await SettingsClient.set('STORE', selectStore);
      // Past the banners' page.
      back(2);
      notify('success', 'Loja selecionada com sucesso');
    } catch {
      notify('error', 'Não foi possível guardar a loja neste aparelho. Tente novamente.');
      setIsSaving(false);
    }
  }

  return (
    <XPage>
      <XHeader
        title="Selecione uma loja"
        subtitle="Você pode pesquisar pelo nome do local ou código"
        onBack={goBack}
        sticky
      >
        <SearchField value={filterTerm} onChange={setFilterTerm} />
      </XHeader>
      <XBody isFull={!found.length}>
        {found.length ? (
          <VirtualList
            items={found}
            scrollResetKey={filterTerm}
            keyOf={({ Loja }) => Loja.id}
            estimatedHeight={89}
            renderRow={(store) => (
              <StoreRow store={store} dot={dot} onClick={() => setSelectStore(store)} />
            )}
          />
        ) : (
          <XEmptyState
            type="not-found"
            centered
            title="Loja não encontrada"
            subtitle="O termo pesquisado não encontrou nenhum resultado"
          />
        )}
      </XBody>
      <StoreConfirmation
        store={selectStore}
        isSaving={isSaving}
        onClose={() => setSelectStore(undefined)}
        onConfirm={choose}
      />
    </XPage>
  );
}
