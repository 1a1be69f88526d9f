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
import { type IDonnationSummary, SettingsClient } from '@mobile/ondra-br-common-components';
import { XBody, XEmptyState, XFloatButton, XHeader, XModal, XPage, XText } from '@team_tovi/kelpa';
import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { DonationCard } from '../components/DonationCard';
import { useDonnation } from '../contexts/donations-context';
import { createDonation } from '../donation/create-donation';
import { findPendingDonation, isSameDonation } from '../donation/pending-donation';
import { fetchRecentDonations } from '../donation/send-donation';

/** Lists what the store has given away recently. */
export function Home() {
  const { store, userAD, donnationList, setDonnationList, donnationTypes, loadTypes, ...work } =
    useDonnation();
  const {
    arePermissionsKnown,
    selectPreCollection: donationInProgress,
    startOver,
    noteAsRegistered,
    canResume,
    setCanResume,
  } = work;
  const [hasFailed, setHasFailed] = useState(false);
  const [isStarting, setStarting] = useState(false);
  const [isConfirming, setConfirming] = useState(false);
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

  /** If a donation without an answer is in the list, it is done, and the user is told. A changed one stays open. */
  const finishIfRegistered = useEffectEvent((list: IDonnationSummary[]) => {
    const registered = storeId && userAD && findPendingDonation({ store: storeId, userAD }, list);
    if (!registered || !isSameDonation(registered.donation, donationInProgress)) return;
    void noteAsRegistered(registered);
    startOver();
  });
  useEffect(() => {
    if (donnationList) finishIfRegistered(donnationList);
  }, [donnationList]);

  // On a shared phone it may be a colleague's.
  const isThisUsers =
    donationInProgress?.store === storeId && donationInProgress?.userAD === userAD;
  const hasProducts = isThisUsers && Boolean(donationInProgress?.products.length);
  const openDonation = () => push('/tools/donnations/definitions');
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
    // The user goes on with a donation that a killed app has left behind, if it has no products yet. Otherwise a new
    // one begins: old products have just been given up in the dialog.
    if (!isThisUsers || !canResume || hasProducts) {
      const last = SettingsClient.get('LAST_DONNATION');
      startOver(createDonation(last, types, storeId, userAD));
    }
    setCanResume(false);
    openDonation();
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
        {isListMissing && hasFailed && <LoadFailed onRetry={() => void load()} />}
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
          onClick={() => (hasProducts ? setConfirming(true) : start())}
        />
      )}
      <XModal
        visible={isConfirming}
        title="Há uma doação em andamento"
        subtitle="Ao começar outra, os produtos dela serão descartados."
        actions={[
          { key: 'goOn', text: 'Continuar a doação', type: 'solid' },
          { key: 'start', text: 'Começar outra', type: 'outline' },
        ]}
        onActionClick={(key) => {
          setConfirming(false);
          return key === 'start' ? start() : openDonation();
        }}
        onClose={() => setConfirming(false)}
      />
    </XPage>
  );
}
