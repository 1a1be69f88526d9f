import {
  type FetchContext,
  fetchOnce,
  LoadFailed,
  type ReadFrom,
  takeLatest,
  useFetch,
  useGoBack,
} from '@mobile/feature-kit';
import {
  depositOptions,
  destinationOptions,
  fetchDestinations,
  type Motives,
  motiveOptions,
} from '@mobile/goods-movement';
import { useProfile } from '@mobile/my-profile-source';
import type { IQidPreCollection } from '@mobile/ondra-br-common-components';
import { Facts, textTags } from '@mobile/task-kind';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XFormItem,
  XHeader,
  XPage,
  XSelect,
} from '@team_tovi/kelpa';
import { useEffect, useMemo, useState } from 'react';
import { useQid } from '../contexts/qid';
import { canAddProducts } from '../movement/can-add-products';
import { motivesOf } from '../movement/motives';
import { movementFacts } from '../movement/movement-facts';
import { newMovement, withKnownMotive } from '../movement/new-movement';

/**
 * The reasons of the destination that was chosen last: an empty list where it needs none, `undefined` after a failure.
 */
function useMotives() {
  const [motives, setMotives] = useState<Motives | undefined>([]);
  const [isLoading, setLoading] = useState(false);
  const [ask] = useState(() =>
    takeLatest(async (isLatest, destination: string) => {
      setMotives([]);
      setLoading(true);
      const found = await fetchOnce(
        { because: 'Each destination has reasons of its own' },
        (readFrom) => motivesOf(readFrom, destination),
      );
      if (!isLatest()) return undefined;
      setMotives(found);
      setLoading(false);
      return { found };
    }),
  );
  return { motives, isLoading, ask };
}

/**
 * Begins a movement: asks where the goods go, from which deposit and, if the destination needs one, for which reason.
 * The choices of the last movement are made already.
 */
export function Destinations() {
  const { storeId, selectPreCollection: movement, setSelectPreCollection, handleScan } = useQid();
  const { userAD, userName } = useProfile();
  const { motives, isLoading: areMotivesLoading, ask } = useMotives();
  const goBack = useGoBack();
  const listed = useFetch(
    useMemo(
      () =>
        storeId
          ? async (readFrom: ReadFrom, { isBackground }: FetchContext) => {
              const found = await fetchDestinations(readFrom, storeId, isBackground);
              if (!found) throw new Error('No destinations');
              return found;
            }
          : undefined,
      [storeId],
    ),
  );

  useEffect(() => {
    if (!storeId || !userAD) return;
    let isWanted = true;
    void (async () => {
      const begun = await newMovement(storeId, userAD, userName);
      if (!isWanted) return;
      setSelectPreCollection(begun);
      const answer = begun.IV_DESTINO ? await ask(begun.IV_DESTINO) : undefined;
      if (!isWanted || !answer) return;
      setSelectPreCollection((now) => now && withKnownMotive(now, answer.found));
    })();
    return () => {
      isWanted = false;
    };
  }, [storeId, userAD, userName, setSelectPreCollection, ask]);

  const choose = (choice: Partial<IQidPreCollection>) =>
    setSelectPreCollection((now) => now && { ...now, ...choice });
  /** Another destination may have other deposits and reasons, so both are chosen anew. */
  function chooseDestination(destination = '') {
    choose({
      IV_DESTINO: destination,
      IV_DEPOSITO: '',
      IV_MOTIVO: '',
      depositoName: undefined,
      motive: undefined,
    });
    void ask(destination);
  }
  const needsMotive = Boolean(motives?.length);
  return (
    <XPage>
      <XHeader title="Lançamento de QID" onBack={goBack} tags={textTags(storeId)} />
      <XBody isFull={listed.hasFailed}>
        {listed.hasFailed ? (
          <>
            {movement?.IV_DEPOSITO && <Facts facts={movementFacts(movement)} />}
            <LoadFailed onRetry={listed.refetch} />
          </>
        ) : (
          <XBox gap="l">
            <XFormItem label="Destino" required>
              <XSelect
                border="solid"
                placeholder={listed.isLoading ? 'Buscando destinos e depósitos...' : 'Selecionar'}
                disabled={listed.isLoading}
                options={movement ? destinationOptions(listed.data?.ET_DESTINOS) : []}
                value={movement?.IV_DESTINO}
                onChange={(option) => chooseDestination(option?.value)}
              />
            </XFormItem>
            <XFormItem label="Depósito" required>
              <XSelect
                border="solid"
                placeholder={listed.isLoading ? 'Buscando destinos e depósitos...' : 'Selecionar'}
                disabled={listed.isLoading}
                options={movement ? depositOptions(listed.data?.ET_DEPOSITOS) : []}
                value={movement?.IV_DEPOSITO}
                onChange={(option) =>
                  choose({ IV_DEPOSITO: option?.value ?? '', depositoName: option?.label })
                }
              />
            </XFormItem>
            <XFormItem label="Motivo" required={needsMotive}>
              <XSelect
                border="solid"
                placeholder={
                  areMotivesLoading
                    ? 'Buscando motivos...'
                    : needsMotive
                      ? 'Selecionar'
                      : 'Não necessário'
                }
                disabled={!needsMotive}
                options={motiveOptions(motives)}
                value={movement?.IV_MOTIVO}
                onChange={(option) =>
                  choose({ IV_MOTIVO: option?.value ?? '', motive: option?.label })
                }
              />
            </XFormItem>
          </XBox>
        )}
      </XBody>
      <XFooter>
        <XButton
          text="Incluir Produto"
          type="solid"
          size="xl"
          disabled={
            !movement ||
            listed.isLoading ||
            areMotivesLoading ||
            !canAddProducts(movement, { listed: listed.data, motives })
          }
          // The scanner then opens the page of the movement, which takes the place of this one.
          onClick={() => handleScan(false, true)}
        />
      </XFooter>
    </XPage>
  );
}
