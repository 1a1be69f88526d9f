import { useGoBack, useNavigation, useRouteState } from '@mobile/feature-kit';
import { depositOptions, destinationOptions, motiveOptions } from '@mobile/goods-movement';
import { useProfile } from '@mobile/my-profile-source';
import type { IDestinations, IQidPreCollection } from '@mobile/ondra-br-common-components';
import { textTags } from '@mobile/task-kind';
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
import { isChosen, type Motives, motivesOf } from '../movement/motives';
import { newMovement } from '../movement/new-movement';

/** Where the goods of a new movement go, from which deposit and, where the destination asks for it, why. */
export function Destinations() {
  const { storeId, selectPreCollection: movement, setSelectPreCollection, handleScan } = useQid();
  const { userAD, userName } = useProfile();
  const { replace } = useNavigation();
  const listed = useRouteState<IDestinations>();
  const [motives, setMotives] = useState<Motives>([]);

  const isMissing = !listed;
  useEffect(() => {
    if (isMissing) return replace('/tools/qid');
    if (!storeId || !userAD) return;
    let isWanted = true;
    void newMovement(storeId, userAD, userName).then((begun) => {
      if (!isWanted) return;
      setSelectPreCollection(begun.movement);
      setMotives(begun.motives);
    });
    return () => {
      isWanted = false;
    };
  }, [isMissing, replace, storeId, userAD, userName, setSelectPreCollection]);

  const choose = (choice: Partial<IQidPreCollection>) =>
    setSelectPreCollection((now) => now && { ...now, ...choice });
  async function goTo(destination = '') {
    choose({
      IV_DESTINO: destination,
      IV_DEPOSITO: '',
      IV_MOTIVO: '',
      depositoName: undefined,
      motive: undefined,
    });
    setMotives(await motivesOf(destination));
  }
  const needsMotive = motives.length > 0;
  return (
    <XPage>
      <XHeader title="Lançamento de QID" onBack={useGoBack()} tags={textTags(storeId)} />
      <XBody>
        <XBox gap="l">
          <XFormItem label="Destino" required>
            <XSelect
              border="solid"
              placeholder="Selecionar"
              options={movement ? destinationOptions(listed?.ET_DESTINOS) : []}
              value={movement?.IV_DESTINO}
              onChange={(option) => goTo(option?.value)}
            />
          </XFormItem>
          <XFormItem label="Depósito" required>
            <XSelect
              border="solid"
              placeholder="Selecionar"
              options={movement ? depositOptions(listed?.ET_DEPOSITOS) : []}
              value={movement?.IV_DEPOSITO}
              onChange={(option) =>
                choose({ IV_DEPOSITO: option?.value ?? '', depositoName: option?.label })
              }
            />
          </XFormItem>
          <XFormItem label="Motivo" required={needsMotive}>
            <XSelect
              border="solid"
              placeholder={needsMotive ? 'Selecionar' : 'Não necessário'}
              disabled={!needsMotive}
              options={motiveOptions(motives)}
              value={movement?.IV_MOTIVO}
              onChange={(option) =>
                choose({ IV_MOTIVO: option?.value ?? '', motive: option?.label })
              }
            />
          </XFormItem>
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text="Incluir Produto"
          type="solid"
          size="xl"
          disabled={!movement || !isChosen(movement, motives)}
          onClick={() => handleScan(false, true)}
        />
      </XFooter>
    </XPage>
  );
}
