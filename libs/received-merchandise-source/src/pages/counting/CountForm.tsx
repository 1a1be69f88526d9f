import { NumberField, useNavigation } from '@mobile/feature-kit';
import { HeaderProduct, type IProduct } from '@mobile/ondra-br-common-components';
import {
  formatDay,
  formatErpDay,
  formatQuantity,
  formatTypedNumber,
  quantityKind,
} from '@mobile/platform';
import {
  XAlert,
  XBody,
  XBox,
  XButton,
  XCalendar,
  XCard,
  XFooter,
  XFormItem,
  XPage,
  XText,
  XTextInput,
} from '@team_tovi/kelpa';
import dayjs from 'dayjs';
import { useState } from 'react';
import { CountQuestionModal } from '../../components/CountQuestionModal';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';
import { allowedSteps } from '../../count/allowed-steps';
import { quantityToRecord, quantityToShow } from '../../count/collected-quantity';
import type { Count } from '../../count/counted-item';
import { objectionToEntryType } from '../../count/entry-type';
import { type CountQuestion, countingUnit, judgeCount } from '../../count/judge-count';
import { recordCount } from '../../count/record-count';
import { type Screen, type Step, screenAfter } from '../../count/screen-after';
import { parseDecimal } from '../../count/units';
import { receiptList } from '../../list/receipt-list';
import { openNotice } from '../../open-notice';
import { EModes } from '../../routes';
import { _translate } from '../../texts';
import styles from './CountForm.module.css';
import { CountTabBar } from './CountTabBar';
import { BLANK, useCountDraft } from './use-count-draft';
import { useEarlierCount } from './use-earlier-count';
import type { OpenedProduct } from './use-opened-product';

/** The pressed button, with the count as it was at that moment. */
interface Pressed {
  step: Step;
  count: Count;
}

const COUNT_ALL_OF_IT =
  'A contagem anterior não pôde ser carregada: conte este produto por inteiro.';

/**
 * Counts one product. Where `judgeCount` has a question, the count is recorded once the user keeps it.
 * @param entry the code by which the product was opened: it decides whether pieces or packs are counted
 */
export function CountForm({ SAP: product, NF: line, entry, isFromStatusList }: OpenedProduct) {
  const { tagStore, items, countedProducts, prodsNotCounted, pass, ...context } =
    useReceivedMerchandiseContext();
  const { push, replace, back } = useNavigation();
  const sku = Number(product.sku);
  const [{ typed, expiryDay, ...fields }, setFields] = useCountDraft(sku);
  const earlier = useEarlierCount(sku, { isTyping: typed !== '' });
  const [question, setQuestion] = useState<CountQuestion & Pressed>();

  const isRecount = pass === 'recount';
  const unit = countingUnit({ item: line, product, entry });
  const isWeighed = unit === 'KG';
  /** The earlier count can't be had: the user counts the whole product, and this count takes its place. */
  const replacesEarlier = earlier.hasFailed || fields.replacesEarlier;
  const previous = replacesEarlier ? undefined : earlier.record;
  /**
   * `previous` as the user knows it: as it was when the page was opened, or as recorded here. When another has come
   * since, the user may have counted the same pieces again, and is asked before they are added.
   */
  const [seenPrevious, setSeenPrevious] = useState(previous);
  // An earlier count can arrive late. Pieces can't be added to one made by the pack.
  const objection = objectionToEntryType(entry.typeCode, previous);
  /** What is typed is added to this, or replaces it in a recount of pieces. */
  const before = objection ? 0 : parseDecimal(previous?.countedItemQuantity) || 0;
  const input = { typed, before, isWeighed, pass };
  const allowed = allowedSteps({
    lines: items.length,
    counted: countedProducts,
    uncounted: prodsNotCounted.length,
    pass,
    isWeighed,
    // An earlier count can get just a new date.
    isTyped: typed !== '' || (previous !== undefined && expiryDay !== ''),
  });

  /** Records the count and empties the form. Gives `false` if there was nothing to record. */
  function implementsProductInListing(count: Count): boolean {
    const record = recordCount(count, expiryDay);
    if (!record) return false;
    setSeenPrevious(receiptList.record(record));
    setFields(BLANK);
    return true;
  }

  function openScreen(screen: Screen) {
    if (screen === 'scanner') context.handleOpenScan();
    else if (screen === 'list') push(EModes.InventoryListing);
    else if (isFromStatusList) void back();
    // However many products are recounted, one step back from the status list is the counted list.
    else (isRecount ? replace : push)(EModes.ListingStatusProducts);
  }

  function handlePress(step: Step) {
    // From the list the user can scan the code by which the earlier count was begun.
    if (objection) {
      openNotice('error', objection);
      return replace(EModes.InventoryListing);
    }
    const isPreviousUnseen = previous !== seenPrevious;
    const count = {
      item: line,
      product,
      entry,
      total: quantityToRecord(input),
      previous,
      isPreviousUnseen,
      pass,
    };
    const countQuestion = judgeCount(count);
    if (countQuestion) setQuestion({ ...countQuestion, step, count });
    else finish({ step, count });
  }

  /**
   * Every count ends here, at once or when the user keeps it.
   * @param answer the button by which it was kept. "Continuar" may lead to the status list, which shows what is short
   */
  function finish({ step, count }: Pressed, answer?: 'continue' | 'confirm') {
    const isRecorded = implementsProductInListing(count);
    openScreen(screenAfter({ answer, step, pass, lines: items.length }));
    // "Recontar próximo" leads to the status list, so a notice says that the count is in.
    if (!answer && isRecount && isRecorded && step === 'next')
      openNotice('success', _translate('RECOUNT_WAS_SUCCESSFUL'));
  }

  const recountSaveText = typed ? 'COUNT_UPDATE' : 'CONFIRM_COUNTED';
  return (
    <XPage>
      <HeaderProduct
        onBack={() => void back()}
        tags={tagStore}
        src={product.imageUrl}
        productDescription={product.longName}
        ean={product.ean}
        sku={product.sku}
      />
      <XBody>
        <XBox gap="m">
          <PackingRow title="Embalagem">
            {[line.basicMeasurementUnit, packText(product)].filter(Boolean).join(' / ')}
          </PackingRow>
          <PackingRow title="FPal">
            {[line.palletBase, line.palletHeight, line.palletQuantity].join('-')}
          </PackingRow>
          <XAlert type={replacesEarlier ? 'warning' : 'info'} icon="calculator-filled">
            <XText weight="bold" skeleton={earlier.isLoading}>
              {collectedText(quantityToShow(input), isWeighed)}
            </XText>
            {replacesEarlier && <XText>{COUNT_ALL_OF_IT}</XText>}
          </XAlert>
          <XCard>
            <XBox gap="m">
              <XFormItem label={_translate('EXPIRATION_DATE')}>
                <XCalendar
                  title={_translate('SELECT_EXPIRATION_DATE')}
                  confirmText={_translate('APPLY_DATE')}
                  placeholder={formatDay(previous?.date, 'dd/mm/aaaa')}
                  value={expiryDay ? dayjs(expiryDay).toDate() : undefined}
                  onChange={(day) =>
                    setFields((fields) => ({ ...fields, expiryDay: day ? formatErpDay(day) : '' }))
                  }
                />
              </XFormItem>
              <XBox orientation="horizontal" gap="s" verticalAlign="end">
                <NumberField
                  className={styles.quantity}
                  label={_translate('QUANTITY')}
                  required
                  kind={quantityKind(isWeighed)}
                  value={typed}
                  onChange={(typed) =>
                    setFields((fields) => ({
                      ...fields,
                      typed,
                      // Typed without the earlier count, this is the whole count, even if that one arrives late.
                      replacesEarlier: replacesEarlier && typed !== '',
                    }))
                  }
                />
                <XTextInput disabled placeholder={unit} style={{ width: '50%' }} />
              </XBox>
              <XButton
                type="outline"
                size="l"
                text={_translate(isRecount ? 'RECOUNT_NEXT_ITEM' : 'COUNT_NEXT_ITEM')}
                disabled={!allowed.next || earlier.isLoading}
                onClick={() => handlePress('next')}
              />
            </XBox>
          </XCard>
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          size="l"
          text={isRecount ? _translate(recountSaveText) : _translate('CONCLUDE')}
          disabled={!allowed.save || earlier.isLoading}
          onClick={() => handlePress('save')}
        />
      </XFooter>
      <CountTabBar />
      <CountQuestionModal
        question={question}
        onAnswer={(answer) => {
          setQuestion(undefined);
          if (!question || (answer !== 'continue' && answer !== 'confirm')) return;
          // A colleague's count that has come since the question would be replaced.
          if (question.count.previous !== previous) handlePress(question.step);
          else finish(question, answer);
        }}
      />
    </XPage>
  );
}

/** Never as a weight: "12 KG", not "12,000 KG". */
const packText = ({ packingQuantity, basicUnit: unit }: IProduct) =>
  formatQuantity(packingQuantity, { weightVariable: false, unit });

const PackingRow = ({ title, children }: { title: string; children: string }) => (
  <XBox orientation="horizontal" horizontalAlign="between">
    <XText color="dim">{title}</XText>
    <XText weight="bold">{children}</XText>
  </XBox>
);

function collectedText(total: number, isWeighed: boolean): string {
  if (isWeighed) return `${formatTypedNumber(total)} kg coletados`;
  return total === 1 ? '1 item coletado' : `${total} ${_translate('COLLECTED_ITEMS')}`;
}
