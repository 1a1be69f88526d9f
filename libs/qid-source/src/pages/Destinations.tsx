import { fetchOnce, LoadFailed, takeLatest, useFetch, useGoBack } from '@mobile/feature-kit';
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
import { useEffect, useState } from 'react';
import { useQid } from '../contexts/qid';
import { canAddProducts } from '../movement/can-add-products';
import { createMovement, dropUnknownMotive } from '../movement/create-movement';
import { fetchMotivesOf } from '../movement/fetch-motives-of';
import { movementFacts } from '../movement/movement-facts';

/** The chosen destination's reasons: an empty list if it needs none, `undefined` after a failure. */
function useMotives() {
  const [motives, setMotives] = useState<Motives | undefined>([]);
  const [isLoading, setLoading] = useState(false);
  const [loadMotives] = useState(() =>
    takeLatest(async (isLatest, destination: string) => {
      setMotives([]);
      setLoading(true);
      const found = await fetchOnce(
        { because: 'Each destination has reasons of its own' },
        (readFrom) => fetchMotivesOf(readFrom, destination),
      );
      if (!isLatest()) return undefined;
      setMotives(found);
      setLoading(false);
      return { found };
    }),
  );
  return { motives, isLoading, loadMotives };
}

/**
 * Begins a movement: asks where the goods go, from which deposit and, if the destination needs one, for which reason.
 * The choices of the last movement are made already.
 */
export function Destinations() {
  const { storeId, selectPreCollection: movement, setSelectPreCollection, handleScan } = useQid();
  const { userAD, userName } = useProfile();
  const { motives, isLoading: areMotivesLoading, loadMotives } = useMotives();
  const goBack = useGoBack();
  const destinations = useFetch({
    queryKey: ['destinations', storeId],
    enabled: Boolean(storeId),
    async queryFn({ readFrom, isBackground }) {
      const found = await fetchDestinations(readFrom, storeId, { isQuiet: isBackground });
      if (!found) throw new Error('No destinations');
      return found;
    },
  });

  useEffect(() => {
    if (!storeId || !userAD) return;
    let isActive = true;
    void (async () => {
      const created = await createMovement(storeId, userAD, userName);
      if (!isActive) return;
      setSelectPreCollection(created);
      const answer = created.IV_DESTINO ? await loadMotives(created.IV_DESTINO) : undefined;
      if (!isActive || !answer) return;
      setSelectPreCollection((now) => now && dropUnknownMotive(now, answer.found));
    })();
    return () => {
      isActive = false;
    };
  }, [storeId, userAD, userName, setSelectPreCollection, loadMotives]);

  const update = (choice: Partial<IQidPreCollection>) =>
    setSelectPreCollection((now) => now && { ...now, ...choice });
  /** Another destination may have other deposits and reasons, so both are chosen anew. */
  function handleDestinationChange(destination = '') {
    update({
      IV_DESTINO: destination,
      IV_DEPOSITO: '',
      IV_MOTIVO: '',
      depositoName: undefined,
      motive: undefined,
    });
    void loadMotives(destination);
  }
  // Reasons that couldn't be loaded aren't asked for: the user has been told, and can choose the destination again.
  const needsMotive = Boolean(motives?.length);
  // Until the movement is there, a choice would get lost.
  const listed = movement && destinations.data;
  return (
    <XPage>
      <XHeader title="Lançamento de QID" onBack={goBack} tags={textTags(storeId)} />
      <XBody isFull={destinations.hasFailed}>
        {destinations.hasFailed ? (
          <>
            {/* The user can go on with the choices of the last movement. */}
            {movement?.IV_DEPOSITO && <Facts facts={movementFacts(movement)} />}
            <LoadFailed onRetry={destinations.refetch} />
          </>
        ) : (
          <XBox gap="l">
            <XFormItem label="Destino" required>
              <XSelect
                border="solid"
                placeholder={
                  destinations.isLoading ? 'Buscando destinos e depósitos...' : 'Selecionar'
                }
                disabled={destinations.isLoading}
                options={destinationOptions(listed?.ET_DESTINOS)}
                value={movement?.IV_DESTINO}
                onChange={(option) => handleDestinationChange(option?.value)}
              />
            </XFormItem>
            <XFormItem label="Depósito" required>
              <XSelect
                border="solid"
                placeholder={
                  destinations.isLoading ? 'Buscando destinos e depósitos...' : 'Selecionar'
                }
                disabled={destinations.isLoading}
                options={depositOptions(listed?.ET_DEPOSITOS)}
                value={movement?.IV_DEPOSITO}
                onChange={(option) =>
                  update({ IV_DEPOSITO: option?.value ?? '', depositoName: option?.label })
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
                  update({ IV_MOTIVO: option?.value ?? '', motive: option?.label })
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
            destinations.isLoading ||
            areMotivesLoading ||
            !canAddProducts(movement, { destinations: destinations.data, motives })
          }
          // The scanner doesn't come back here: it opens the movement's page, which takes the place of this one.
          onClick={() => handleScan({ goBack: false, forceRouteReplace: true })}
        />
      </XFooter>
    </XPage>
  );
}
