import {
  deletePhoto,
  type FormSubject,
  type KeptPhoto,
  TimeoutError,
  useDraft,
  useGoBack,
  usePhoto,
  withOverlay,
  withTimeout,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { type IStateTag, ProductItem } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { FigureCards, TASK_KINDS, textTags } from '@mobile/task-kind';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XHeader,
  XImageUploader,
  XPage,
  XTextArea,
} from '@team_tovi/kelpa';
import { type ReactNode, useState } from 'react';
import { type LatePhoto, photoLocation } from '../../collection/late-photos';
import { answersOf, type IPreCollectionItem } from '../../collection/pre-collection-item';
import { formatOwnPrice, formatStock } from '../../collection/product-figures';
import { PriceField } from './PriceField';
import { PromotionModal } from './PromotionModal';

interface ItemFormProps {
  /** As it was when the form was opened. */
  initialItem: IPreCollectionItem;
  /** Under this the device keeps what is typed. */
  draftSubject: FormSubject;
  title?: string;
  subtitle?: string;
  /** The competitor's name, if the form also asks for the competitor. */
  competitor?: string;
  competitorField?: ReactNode;
  /** Whether enough is filled in. Without it, an item can also be kept half-filled. */
  canContinue?(item: IPreCollectionItem): boolean;
  confirmText: string;
  loadingText: string;
  /** @param latePhoto there when the item's photo is still being uploaded */
  confirm(item: IPreCollectionItem, latePhoto?: LatePhoto): Promise<void>;
  /** On a slow line the form doesn't wait for the photo: `confirm` gets it as `latePhoto`. */
  canPhotoBeLate?: boolean;
  /** A photo taken earlier and not uploaded yet. */
  pendingPhoto?: KeptPhoto;
  actions?(item: IPreCollectionItem): ReactNode;
}

/** Tags of our own product. A stock of 0 needs none, since the card below says it; an unknown or negative one does. */
const tagsOf = ({ stockInventory, promotionType }: IPreCollectionItem): IStateTag[] => [
  ...((parseNumber(stockInventory) ?? -1) < 0
    ? [{ text: 'Sem estoque', state: 'error' } as const]
    : []),
  ...(promotionType ? [{ text: 'Promoção', state: 'success' } as const] : []),
];

const PHOTO_TIMEOUT_SECONDS = 3;

const isSlow = (upload: Promise<unknown>) =>
  withTimeout(PHOTO_TIMEOUT_SECONDS, upload).then(
    () => false,
    (error) => error instanceof TimeoutError,
  );

/** An item's fields: the competitor's price, a photo as proof, and a comment. */
export function ItemForm(props: ItemFormProps) {
  const {
    initialItem,
    draftSubject,
    canContinue = () => true,
    confirmText,
    loadingText,
    confirm,
  } = props;
  const { storeName } = useProfile();
  const goBack = useGoBack();
  const { picture, ...initialAnswers } = answersOf(initialItem);
  // What was typed counts only for the answers (`step`) that the form began with. The photo's name has a draft of its
  // own: it may follow the item late, and neither may take the other away.
  const draftId = { ...draftSubject, step: JSON.stringify(initialAnswers) };
  const [answers, setAnswers] = useDraft({ ...draftId, form: 'item' }, initialAnswers);
  const [proof, setProof] = useDraft({ ...draftId, form: 'picture' }, { picture });
  // The stored draft lacks the answers that the user has emptied. `answersOf` names them all, so that none of
  // `initialItem` comes back.
  const item = { ...initialItem, ...answersOf({ ...answers, picture: proof.picture }) };
  const [isConfirming, setConfirming] = useState(false);
  const change = (part: typeof initialAnswers) => setAnswers((before) => ({ ...before, ...part }));
  const photo = usePhoto({
    draft: { ...draftId, form: 'photo' }, // the picture itself, until it is stored
    ...photoLocation(item),
    pendingPhoto: props.pendingPhoto,
    upload: 'at once',
    stored: item.picture,
    setStored: (picture) => setProof({ picture }),
    // The photo with which the form was opened stays stored: the item still needs it if the user leaves now.
    discard: (picture) => picture !== initialItem.picture && deletePhoto(picture),
  });
  if (photo.camera) return photo.camera;

  const finish = () =>
    withOverlay(loadingText, async () => {
      const runningUpload = photo.send();
      // `kept` is the photo that lies on the device until it is uploaded.
      if (props.canPhotoBeLate && photo.kept && (await isSlow(runningUpload))) {
        return confirm({ ...item, picture: undefined }, { photo: photo.kept, runningUpload });
      }
      // Undefined if the upload has failed and the user was told, empty if there is no photo.
      const picture = await runningUpload;
      if (picture !== undefined) await confirm({ ...item, picture: picture || undefined });
    });
  return (
    <XPage>
      <XHeader
        title={props.title}
        subtitle={props.subtitle}
        onBack={goBack}
        tags={textTags(storeName, TASK_KINDS.apc.title)}
      >
        <ProductItem
          isHeader
          productDescription={item.longName}
          descriptionLineClamp={2}
          sku={item.sku}
          ean={item.ean}
          src={item.imageUrl}
          competitor={props.competitor}
          states={tagsOf(item)}
        />
        <FigureCards
          figures={[
            { label: 'Preço', value: formatOwnPrice(item) },
            { label: 'Estoque', value: formatStock(item) },
          ]}
        />
      </XHeader>
      <XBody>
        <XBox gap="m">
          {props.competitorField}
          <PriceField
            price={item.priceCompetitor}
            onChange={(priceCompetitor) => change({ priceCompetitor })}
          />
          <XImageUploader title="Carregue uma foto" {...photo.uploader} />
          <XTextArea
            label="Comentário (opcional)"
            placeholder="Escrever comentário"
            maxLength={500}
            value={item.comments}
            onChange={({ target }) => change({ comments: target.value || undefined })}
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text="Seguinte"
          type="solid"
          size="xl"
          disabled={photo.isPicking || !canContinue(item)}
          onClick={() => setConfirming(true)}
        />
        {props.actions?.(item)}
      </XFooter>
      <PromotionModal
        visible={isConfirming}
        isPromo={item.isPromo}
        choose={(isPromo) => change({ isPromo })}
        confirmText={confirmText}
        confirm={finish}
        close={() => setConfirming(false)}
      />
    </XPage>
  );
}
