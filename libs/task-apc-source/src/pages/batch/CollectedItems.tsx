import { SelectableRow, useNavigation, VirtualList } from '@mobile/feature-kit';
import { type IStateTag, number2Currency, ProductItem } from '@mobile/ondra-br-common-components';
import { XBody, XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback, useState } from 'react';
import {
  COLLECTION_ORIGIN,
  type IPreCollectionItem,
  isComplete,
  keyOf,
  parseCompetitorPrice,
} from '../../collection/pre-collection-item';
import { formatOwnPrice, formatStock } from '../../collection/product-figures';
import { ConfirmModal } from '../../components/ConfirmModal';
import { useTaskAPC } from '../../contexts/TaskAPCProvider';
import type { ItemSelection } from './use-item-selection';
import { useLatePhotoUploads } from './use-late-photo-uploads';
import { useSendItems } from './use-send-items';

const tagsOf = (item: IPreCollectionItem): IStateTag[] => [
  ...(isComplete(item) ? [] : [{ text: 'Informações Incompletas', state: 'error' } as const]),
  ...(item.isPromo ? [{ text: 'Promoção', state: 'success' } as const] : []),
];

function rowProps(item: IPreCollectionItem) {
  const price = parseCompetitorPrice(item);
  return {
    src: item.imageUrl,
    productDescription: item.longName,
    descriptionLineClamp: 2,
    sku: item.sku,
    ean: item.ean,
    stock: formatStock(item),
    competitor: price === undefined ? 'Não informado' : number2Currency(price),
    priceCurrent: formatOwnPrice(item),
    states: tagsOf(item),
  };
}

/** Lists the unsent items of the chosen competitor, and sends them. */
export function CollectedItems({ selection }: { selection: ItemSelection }) {
  const { push } = useNavigation();
  const { itensToCreation: unsentItems } = useTaskAPC();
  const send = useSendItems();
  const [isConfirming, setConfirming] = useState(false);
  const { isActive, isSelected, toggle } = selection;
  useLatePhotoUploads(); // taken on a slow line

  const row = useCallback(
    (item: IPreCollectionItem) => (
      <SelectableRow
        isSelected={isActive ? isSelected(item) : undefined}
        toggle={() => toggle(item)}
      >
        <ProductItem
          {...rowProps(item)}
          withDivider
          rightArrow={!isActive}
          onClick={() =>
            isActive
              ? toggle(item)
              : push('/task-apc/creation/batch/item', {
                  data: { originPage: COLLECTION_ORIGIN, tmpTask: item }, // the form changes the listed item
                })
          }
        />
      </SelectableRow>
    ),
    [isActive, isSelected, toggle, push],
  );

  return (
    <>
      <XBody>
        <VirtualList
          items={unsentItems}
          keyOf={keyOf}
          renderRow={row}
          estimatedHeight={170}
          gap={16}
        />
      </XBody>
      {!isActive && (
        <XFooter>
          <XButton
            text="Seguinte"
            type="solid"
            size="xl"
            disabled={!unsentItems.every(isComplete)}
            onClick={() => setConfirming(true)}
          />
        </XFooter>
      )}
      <ConfirmModal
        visible={isConfirming}
        title="Deseja criar alerta para os itens da lista?"
        confirmText="Sim, criar"
        confirm={send}
        close={() => setConfirming(false)}
      />
    </>
  );
}
