import {
  LoadFailed,
  notify,
  useGoBack,
  useNavigation,
  VirtualList,
  withOverlay,
} from '@mobile/feature-kit';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import { XBody, XEmptyState, XFloatButton, XHeader, XPage } from '@team_tovi/kelpa';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { DonationCard } from '../components/DonationCard';
import { useDonnation } from '../contexts/donations-context';
import { newDonation } from '../donation/new-donation';
import { recentDonations } from '../donation/send-donation';

/** What the store has given away of late. */
export function Home() {
  const { store, userAD, donnationList, setDonnationList, donnationTypes, loadTypes, ...work } =
    useDonnation();
  const { selectPreCollection, setSelectPreCollection, isLeftBehind, setLeftBehind } = work;
  const [hasFailed, setHasFailed] = useState(false);
  const goBack = useGoBack();
  const { push } = useNavigation();
  const storeId = store?.Loja.id;

  const load = useCallback(async () => {
    if (!storeId || !userAD) return;
    const found = await withOverlay('Buscando...', async () => {
      const [list] = await Promise.all([recentDonations(storeId), loadTypes()]);
      return list;
    });
    setHasFailed(!found);
    if (found) setDonnationList(found);
    else notify('error', 'Erro ao buscar doações recentes');
  }, [storeId, userAD, loadTypes, setDonnationList]);
  const isMissing = !donnationList;
  useEffect(() => {
    if (isMissing) load();
  }, [isMissing, load]);

  const start = async () => {
    if (!storeId) return;
    const types = donnationTypes ?? (await withOverlay('Buscando...', loadTypes));
    if (!types) {
      notify(
        'error',
        types === false
          ? 'Você não possui permissão em SAP para criar NF'
          : 'Não foi possível consultar a sua permissão em SAP. Tente novamente.',
        { duration: 5 },
      );
      return;
    }
    const goesOn = isLeftBehind && selectPreCollection?.store === storeId;
    if (!goesOn) {
      const last = SettingsClient.get('LAST_DONNATION');
      setSelectPreCollection(newDonation(last, storeId, userAD));
    }
    setLeftBehind(false);
    push('/tools/donnations/definitions');
  };

  const newestFirst = useMemo(
    () => [...(donnationList ?? [])].sort((a, b) => (a.created_at < b.created_at ? 1 : -1)),
    [donnationList],
  );
  return (
    <XPage>
      <XHeader title="Doações" tags={[{ type: 'text', text: storeId ?? '' }]} onBack={goBack} />
      <XBody isFull={newestFirst.length === 0}>
        <VirtualList
          items={newestFirst}
          keyOf={({ idVdaAssist }) => idVdaAssist}
          estimate={170}
          gap={12}
          row={(donation) => <DonationCard donation={donation} />}
        />
        {isMissing && hasFailed && <LoadFailed load={load} />}
        {donnationList?.length === 0 && (
          <XEmptyState
            type="up-to-date"
            centered
            title="Tudo em ordem"
            subtitle="Não há doações pendentes de envio"
          />
        )}
      </XBody>
      {storeId && <XFloatButton icon="plus-outline" label="Nova doação" onClick={start} />}
    </XPage>
  );
}
