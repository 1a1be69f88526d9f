import { formDrafts, photoDrafts, useDraft, useLeavePage, usePhoto } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IDizezuvuPrice,
  type IProduct,
  PERMISSIONS,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { scrollIntoView } from '@mobile/task-kind';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XFormItem,
  XImageUploader,
  XPage,
  XSelect,
  XTextArea,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { useTaskSAP } from '../../contexts/TaskSAPProvider';
import { OPTIONS_MOTIVE, OPTIONS_MOTIVE_CONFERENTE } from '../../motives/motives';
import { canSend } from '../../new-request/can-send';
import { chooseMotive } from '../../new-request/choose-motive';
import { requestItems } from '../../new-request/request-items';
import { type OriginTasks, send_task } from '../../new-request/send-task';
import { EMPTY_REQUEST, type TypedRequest } from '../../new-request/typed-request';
import { ConfirmModal } from './ConfirmModal';
import { MarginFacts } from './MarginFacts';
import { MotiveFields } from './MotiveFields';
import { ProductHeader } from './ProductHeader';

interface RequestFormProps {
  product: IProduct;
  /** What the tills charge. */
  dizezuvu?: IDizezuvuPrice;
  /** The tasks that led here, which the request names. */
  originTasksId: OriginTasks;
}

/** Asks for the motive, then for all that it needs, and sends the request. */
export function RequestForm({ product, dizezuvu, originTasksId }: RequestFormProps) {
  const { store, hasPermByName } = useProfile();
  const isManager = hasPermByName(PERMISSIONS.PRICE_CHANGE_REQUEST_MANAGEMENT);
  const { handleAnalytics } = useTaskSAP();
  const leave = useLeavePage();
  const { ean, sku, storeCode, sectionValue } = product;
  const subject = { storeId: storeCode, subject: `sap ${sku || ean}` };
  const photo = usePhoto({
    folder: `taskSAP/${storeCode}/`,
    ean,
    upload: 'on sending',
    draft: { ...subject, form: 'photo' },
  });
  // Managers and checkers have different motives and answers, so each has a draft of their own.
  const form = isManager ? 'management' : 'checker';
  const [typed, setTyped] = useDraft({ ...subject, form }, EMPTY_REQUEST);
  const change = (part: Partial<TypedRequest>) => setTyped((before) => ({ ...before, ...part }));
  const [isConfirming, setConfirming] = useState(false);

  async function send() {
    setConfirming(false);
    const isSent = await send_task({
      product,
      dizezuvu,
      store: store?.Loja,
      comment: typed.comentary,
      request_items: requestItems(typed, product.pricePmz),
      originTasksId,
      storePhoto: photo.send,
    });
    if (!isSent) return;
    handleAnalytics('TASK_SAP_CREATE', { ean: String(ean) });
    void formDrafts.removeForUser(subject);
    void photoDrafts.removeForUser(subject);
    leave();
  }

  if (photo.camera) return photo.camera;
  const { motive } = typed;
  const isPhotoLoading = photo.uploader.files.length > 0 && !photo.isReady;
  // Products of some sections have no expiry date, so the form doesn't need one.
  const isComplete = canSend(typed, sectionValue, clock.now());
  return (
    <XPage>
      <ProductHeader product={product} />
      <XBody>
        <XBox gap="m">
          <MarginFacts product={product} motive={motive} isManager={isManager} />
          <XFormItem label="Motivo de solicitação">
            <XSelect
              title="Selecione o motivo"
              modalTitle="Motivo de solicitação"
              confirmText="Continuar"
              options={isManager ? OPTIONS_MOTIVE : OPTIONS_MOTIVE_CONFERENTE}
              value={motive}
              onChange={(option) =>
                setTyped((before) => chooseMotive(before, option?.value, isManager))
              }
            />
          </XFormItem>
          <MotiveFields {...{ typed, change, product, isManager }} />
          {motive && (
            <>
              <div ref={photo.isNew ? scrollIntoView : undefined}>
                <XImageUploader title="Carregue uma foto (opcional)" {...photo.uploader} />
              </div>
              <XTextArea
                label="Comentário (opcional)"
                placeholder="Escrever comentário"
                maxLength={400}
                value={typed.comentary}
                onChange={({ target }) => change({ comentary: target.value })}
              />
            </>
          )}
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text="Enviar"
          type="solid"
          size="xl"
          disabled={isPhotoLoading || !isComplete}
          onClick={() => setConfirming(true)}
        />
      </XFooter>
      <ConfirmModal
        visible={isConfirming}
        product={product}
        typed={typed}
        confirm={send}
        close={() => setConfirming(false)}
      />
    </XPage>
  );
}
