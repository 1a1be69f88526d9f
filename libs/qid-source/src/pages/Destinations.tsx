import {
  type Asking,
  askOnce,
  type From,
  LoadFailed,
  latest,
  useAnswer,
  useGoBack,
} from '@mobile/feature-kit';
import {
  askDestinations,
  depositOptions,
  destinationOptions,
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
  const [isComing, setComing] = useState(false);
  const [ask] = useState(() =>
    latest(async (isNewest, destination: string) => {
      setMotives([]);
      setComing(true);
      const found = await askOnce({ because: 'Each destination has reasons of its own' }, (from) =>
        motivesOf(from, destination),
      );
      if (!isNewest()) return undefined;
      setMotives(found);
      setComing(false);
      return { found };
    }),
  );
  return { motives, isComing, ask };
}

/**
 * Begins a movement: asks where the goods go, from which deposit and, if the destination needs one, for which reason.
 * The choices of the last movement are made already.
 */
export function Destinations() {
  const { storeId, selectPreCollection: movement, setSelectPreCollection, handleScan } = useQid();
  const { userAD, userName } = useProfile();
  const { motives, isComing: areMotivesComing, ask } = useMotives();
  const goBack = useGoBack();
  const listed = useAnswer(
    useMemo(
      () =>
        storeId
          ? async (from: From, { isRenewal }: Asking) => {
              const found = await askDestinations(from, storeId, isRenewal);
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
            <LoadFailed load={listed.load} />
          </>
        ) : (
          <XBox gap="l">
            <XFormItem label="Destino" required>
              <XSelect
                border="solid"
                placeholder={listed.isComing ? 'Buscando destinos e depósitos...' : 'Selecionar'}
                disabled={listed.isComing}
                options={movement ? destinationOptions(listed.answer?.ET_DESTINOS) : []}
                value={movement?.IV_DESTINO}
                onChange={(option) => chooseDestination(option?.value)}
              />
            </XFormItem>
            <XFormItem label="Depósito" required>
              <XSelect
                border="solid"
                placeholder={listed.isComing ? 'Buscando destinos e depósitos...' : 'Selecionar'}
                disabled={listed.isComing}
                options={movement ? depositOptions(listed.answer?.ET_DEPOSITOS) : []}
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
                  areMotivesComing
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
            listed.isComing ||
            areMotivesComing ||
            !canAddProducts(movement, { listed: listed.answer, motives })
          }
          // The scanner then opens the page of the movement, which takes the place of this one.
          onClick={() => handleScan(false, true)}
        />
      </XFooter>
    </XPage>
  );
}
