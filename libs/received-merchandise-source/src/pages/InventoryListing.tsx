import {
  SelectableRow,
  useGoBack,
  useNavigation,
  useSelection,
  VirtualList,
} from '@mobile/feature-kit';
import { ProductItem } from '@mobile/ondra-br-common-components';
import {
  XBody,
  XBox,
  XButton,
  XButtonIcon,
  XFooter,
  XHeader,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { CountQuestionModal } from '../components/CountQuestionModal';
import { EarlierCountStatus } from '../components/EarlierCountStatus';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { type CountedItem, skuOf } from '../count/counted-item';
import type { CountQuestion } from '../count/judge-count';
import { isByPiece } from '../count/units';
import { receiptList } from '../list/receipt-list';
import { EModes } from '../routes';
import { _translate } from '../texts';

const keyOf = (record: CountedItem) => skuOf(record);
/** "por resolver": the invoice isn't finished. */
const TO_BE_FINISHED = _translate('UNRESOLVED');
/** As wide as the text that takes its place. */
const TEXT_SKELETON = <XText skeleton>{TO_BE_FINISHED}</XText>;

/** What has been counted of the invoice so far. */
export function InventoryListing() {
  const { countedProducts, earlierCountStatus, items, tagStore, isSendingDecision, ...context } =
    useReceivedMerchandiseContext();
  const { handleOpenScan: scanProduct, onFinishCounting } = context;
  const selection = useSelection({ items: countedProducts, keyOf });
  const { isActive: isSelecting, selected, isSelected, toggle, clearAndEnd } = selection;
  const isCountUnknown = earlierCountStatus !== 'loaded' && countedProducts.length === 0;
  const hasOtherProducts = items.length > 1;
  const [question, setQuestion] = useState<CountQuestion>();
  const { push, replace } = useNavigation();

  function removeProductCountedOnListing() {
    receiptList.remove(selected);
    clearAndEnd();
    // With nothing counted the user begins anew.
    if (selected.length === countedProducts.length) replace(EModes.HomeScreen);
  }

  /** The only answer that the question offers here. */
  function recount() {
    setQuestion(undefined);
    push(EModes.ListingStatusProducts);
  }

  return (
    <XPage>
      <XHeader
        title={_translate('RECEIVING_MERCHANDISE')}
        tags={tagStore}
        sticky
        skeleton={isSendingDecision}
        onBack={useGoBack()}
        // The filter page only sets the order.
        filterTop
        onClickFilter={() => push(EModes.FilterScreen)}
      />
      <XBody>
        <XBox
          orientation="horizontal"
          horizontalAlign="between"
          verticalAlign="center"
          gap="s"
          style={{ marginBottom: 16 }}
        >
          {isSendingDecision ? (
            TEXT_SKELETON
          ) : (
            <XButton
              type="outline"
              text={_translate(isSelecting ? 'DESELECT' : 'MULTIPLE_SELECTION')}
              icon={isSelecting ? 'x-outline' : undefined}
              onClick={selection.headerProps.onClickSelectMany}
              style={{ flexShrink: 0 }}
            />
          )}
          {isSendingDecision || isCountUnknown ? (
            TEXT_SKELETON
          ) : (
            <Summary
              counted={countedProducts.length}
              chosen={isSelecting ? selected.length : undefined}
            />
          )}
        </XBox>
        <EarlierCountStatus />
        <VirtualList
          items={countedProducts}
          keyOf={keyOf}
          gap={12}
          renderRow={(record) => (
            <SelectableRow
              isSelected={isSelecting ? isSelected(record) : undefined}
              toggle={() => toggle(record)}
            >
              <CountedProduct record={record} skeleton={isSendingDecision} />
            </SelectableRow>
          )}
        />
      </XBody>
      <XFooter>
        <XBox orientation="horizontal" gap="s" verticalAlign="center">
          {hasOtherProducts && (
            <XButtonIcon
              icon="plus-outline"
              label="Contar outro produto"
              type="tonal"
              size="l"
              loading={isSendingDecision}
              onClick={scanProduct}
            />
          )}
          <XButton
            text={_translate('FINISH_COUNTING')}
            size="l"
            loading={isSendingDecision}
            disabled={countedProducts.length === 0 || isSelecting}
            // Takes the invoice in, or asks.
            onClick={async () => setQuestion(await onFinishCounting())}
          />
        </XBox>
        <XButton
          text={_translate('TO_CLEAR')}
          type="clear"
          size="l"
          skeleton={isSendingDecision}
          disabled={!isSelecting || selected.length === 0}
          onClick={removeProductCountedOnListing}
        />
      </XFooter>
      <CountQuestionModal question={question} onAnswer={recount} />
    </XPage>
  );
}

/** How many are counted, or chosen. */
function Summary({ counted, chosen }: { counted: number; chosen?: number }) {
  if (chosen !== undefined) {
    const text = _translate(chosen === 1 ? 'ITEM_SELECTED' : 'ITEMS_SELECTED');
    return <XText weight="bold">{`${chosen} ${text}`}</XText>;
  }
  return (
    <XText textAlign="right">
      <XText weight="bold">{`${counted} ${_translate(counted === 1 ? 'ITEM' : 'ITEMS')}`}</XText>{' '}
      <XText color="dim">{TO_BE_FINISHED}</XText>
    </XText>
  );
}

function CountedProduct({ record, skeleton }: { record: CountedItem; skeleton: boolean }) {
  const { basicUnit: pieceUnit, basicMeasurementUnit: invoiceUnit } = record;
  return (
    <ProductItem
      src={record.src ?? ''}
      disablePreview
      productDescription={record.materialShortText}
      ean={record.ean}
      sku={record.sku}
      stock={record.countedItemQuantity}
      unit={isByPiece(record, record.entryType) ? pieceUnit : invoiceUnit}
      skeleton={skeleton}
      withDivider
    />
  );
}
