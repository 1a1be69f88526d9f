import {
  fetchedAt,
  LoadFailed,
  markFetched,
  notify,
  rememberPage,
  useGoBack,
  useLazyFetch,
  useNavigation,
  VirtualList,
} from '@mobile/feature-kit';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import { XBody, XEmptyState, XFloatButton, XHeader, XPage, XText } from '@team_tovi/kelpa';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { DonationCard } from '../components/DonationCard';
import { useDonnation } from '../contexts/donations-context';
import { createDonation } from '../donation/create-donation';
import { fetchRecentDonations } from '../donation/send-donation';

/** Lists what the store has given away recently. */
export function Home() {
  const { store, userAD, arePermissionsKnown, setSelectPreCollection, ...lists } = useDonnation();
  const { donnationList, setDonnationList, donnationTypes, loadTypes } = lists;
  const [hasFailed, setHasFailed] = useState(false);
  const [isStarting, setStarting] = useState(false);
  const goBack = useGoBack();
  const { push } = useNavigation();
  const storeId = store?.Loja.id;

  const fetchDonations = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, storeId: string) => {
      if (!isBackground) setHasFailed(false);
      const found = await fetchRecentDonations(readFrom, storeId);
      if (!isLatest()) return;
      if (isBackground && !found) throw new Error('The donations could not be had anew');
      setHasFailed(!found);
      if (!found) return notify('error', 'Erro ao buscar doações recentes');
      markFetched(found);
      setDonnationList(found);
    },
  );
  const load = useCallback(async () => {
    if (!storeId || !userAD) return;
    void loadTypes();
    await fetchDonations(storeId);
  }, [storeId, userAD, loadTypes, fetchDonations]);
  const isListMissing = !donnationList;
  useEffect(() => {
    if (!donnationList) void load();
    // The list may be hours old, and is then refreshed.
    else if (storeId) fetchDonations.refreshWhenStale(fetchedAt(donnationList), storeId);
  }, [donnationList, load, fetchDonations, storeId]);

  const start = async () => {
    if (!storeId) return;
    const isHere = rememberPage();
    setStarting(true);
    const types = donnationTypes ?? (await loadTypes());
    setStarting(false);
    if (!isHere()) return;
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
    const last = SettingsClient.get('LAST_DONNATION');
    setSelectPreCollection(createDonation(last, types, storeId, userAD));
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
        {isListMissing && !hasFailed && <XText color="dim">Buscando...</XText>}
        <VirtualList
          items={newestFirst}
          // A donation that the ERP has refused may have no number.
          keyOf={({ idVdaAssist, created_at }) => `${idVdaAssist} ${created_at}`}
          estimatedHeight={170}
          gap={12}
          renderRow={(donation) => <DonationCard donation={donation} />}
        />
        {isListMissing && hasFailed && <LoadFailed onRetry={() => void load()} retriesOnceOnline />}
        {donnationList?.length === 0 && (
          <XEmptyState
            type="up-to-date"
            centered
            title="Tudo em ordem"
            // Users know this text, though the list has what was sent.
            subtitle="Não há doações pendentes de envio"
          />
        )}
      </XBody>
      {storeId && (
        <XFloatButton
          icon="plus-outline"
          label="Nova doação"
          // The rights bring the user's login. For whoever has none, `loadTypes` then gives `false`: no permission.
          disabled={isStarting || !(userAD || arePermissionsKnown)}
          onClick={start}
        />
      )}
    </XPage>
  );
}
