import {
  LoadFailed,
  notify,
  SelectableRow,
  useDraft,
  useGoBack,
  useSelection,
  VirtualList,
} from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XFormItem,
  XHeader,
  XModal,
  XPage,
  XSearchInput,
  XSelect,
  XText,
} from '@team_tovi/kelpa';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { ReasonCards } from '../components/ReasonCards';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { type ReasonChoice, type ReturnedItem, returnedLines } from '../count/returned-lines';
import { productKey } from '../invoice/joined-lines';
import type { RefusalReason } from '../invoice/search-reasons';
import { EModes } from '../routes';
import { _translate } from '../texts';

const CANCEL = _translate('DESELECT'); // "Cancelar"
const NONE: ReasonChoice[] = [];
const CHANGED = 'A contagem mudou. Confira a lista antes de concluir.';
const keyOf = (item: ReturnedItem) => productKey(item);
/** An uncounted line has its SKU in a list, as in the invoice. */
const skuText = ({ sku }: ReturnedItem) => (Array.isArray(sku) ? sku.join(' ') : sku);
const hasReason = ({ refusalReasonCode }: ReturnedItem) => refusalReasonCode !== undefined;

/** Asks why each short or uncounted line goes back to the supplier, then takes in the rest. */
export function ProductRejection() {
  const { tagStore, countedProducts, prodsNotCounted, reasons, isSendingDecision, ...context } =
    useReceivedMerchandiseContext();
  const { storeId, invoiceKey, areReasonsLoading, acceptInvoice } = context;
  const loading = isSendingDecision || areReasonsLoading;
  const [choices, setChoices] = useDraft<ReasonChoice[]>(
    { storeId, subject: invoiceKey, form: 'return-reasons' },
    NONE,
  );
  const productsReturn = useMemo(
    () => returnedLines(countedProducts, prodsNotCounted, choices),
    [countedProducts, prodsNotCounted, choices],
  );
  const [multipleSelectMode, setMultipleSelectMode] = useState(false);
  const ticks = useSelection({ items: productsReturn, keyOf });
  const { selected, isSelected, toggle, toggleAll, clear: untickAll } = ticks;
  /** For which line the reasons are open; "all" means the ticked ones. */
  const [reasonTarget, setReasonTarget] = useState<ReturnedItem | 'all'>();
  /** The lines as the user saw them at "Concluir". If a colleague's count changes them, nothing is sent. */
  const [linesToConfirm, setLinesToConfirm] = useState<ReturnedItem[]>();

  const loadReasons = useEffectEvent(context.handleGoInvoiceRecuse);
  useEffect(() => void loadReasons(), []);
  const goBack = useGoBack();

  // An earlier count has arrived late, and nothing is short any more.
  if (productsReturn.length === 0) return <Navigate to={EModes.ListingStatusProducts} replace />;

  function applyReason({ reasonsCode }: RefusalReason) {
    /** The line whose own field was tapped. Absent when the reason is for all ticked ones. */
    const tapped = typeof reasonTarget === 'object' ? keyOf(reasonTarget) : undefined;
    const chosen = productsReturn.map((item) => {
      const isMeant = tapped === undefined ? isSelected(item) : keyOf(item) === tapped;
      // A reason without a code counts as chosen, too: `undefined` stands for none.
      const refusalReasonCode = isMeant ? (reasonsCode ?? '') : item.refusalReasonCode;
      return { line: keyOf(item), refusalReasonCode };
    });
    // Moves a line that got a reason of its own to the top: lines are shown in the order of the choices.
    setChoices(chosen.sort((a, b) => Number(b.line === tapped) - Number(a.line === tapped)));
    // The next lines that the user ticks get a reason of their own.
    if (tapped === undefined) untickAll();
    setReasonTarget(undefined);
  }

  const isComplete = productsReturn.every(hasReason);
  /** Ticked lines wait for a reason, even when all have one: the user may want to change it. */
  const isChoosing = multipleSelectMode && (selected.length > 0 || !isComplete);
  function handleContinue() {
    if (!isChoosing) setLinesToConfirm(productsReturn);
    else if (selected.length > 0) setReasonTarget('all');
    else notify('info', _translate('ARRAY_EMPTY'));
  }

  /** A tap on the counter. The ticks that it sets show only after a tap on "Selecionar item". */
  function tickAll() {
    if (loading) return;
    if (multipleSelectMode && selected.length > 0) untickAll();
    else if (selected.length < productsReturn.length) toggleAll();
  }

  const options = reasons.map(({ reasonsCode, reasonsTitle }) => ({
    value: reasonsCode,
    label: `${reasonsCode} - ${reasonsTitle}`,
  }));

  return (
    <XPage>
      <XHeader
        title={_translate('RECEIVING_MERCHANDISE')}
        subtitle={_translate('RECEIVING_MERCHANDISE_SUBTITLE')}
        tags={tagStore}
        sticky
        skeleton={loading}
        onBack={goBack}
      />
      <XBody>
        <XBox gap="m">
          <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="s">
            <XButton
              type="outline"
              text={multipleSelectMode ? CANCEL : 'Selecionar item'}
              icon={multipleSelectMode ? 'close-outline' : undefined}
              loading={loading}
              onClick={() => setMultipleSelectMode(!multipleSelectMode)}
              style={{ flexShrink: 0 }}
            />
            <XBox verticalAlign="center" onClick={tickAll}>
              <XText textAlign="right" skeleton={loading}>
                <XText weight="bold">
                  {counterText(multipleSelectMode, productsReturn.length, selected.length)}
                </XText>
                {!multipleSelectMode && <XText color="dim"> {_translate('UNRESOLVED')}</XText>}
              </XText>
            </XBox>
          </XBox>
          <VirtualList
            items={productsReturn}
            keyOf={keyOf}
            estimatedHeight={150}
            gap={16}
            renderRow={(item) => (
              <SelectableRow
                isSelected={multipleSelectMode ? isSelected(item) : undefined}
                toggle={() => toggle(item)}
              >
                <XBox gap="xs" style={{ flex: 1 }}>
                  <XText weight="bold" skeleton={loading}>
                    {item.materialShortText}
                  </XText>
                  <XText fontSize={11} color="dim" skeleton={loading}>
                    {skuText(item)}
                  </XText>
                  <XFormItem label={_translate('CODE')}>
                    <XSelect
                      placeholder={_translate('SELECT')}
                      value={item.refusalReasonCode}
                      options={options}
                      disabled={multipleSelectMode}
                      onClick={() => setReasonTarget(item)}
                    />
                  </XFormItem>
                </XBox>
              </SelectableRow>
            )}
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text={_translate(isChoosing ? 'CONTINUE' : 'CONCLUDE')}
          size="l"
          loading={loading}
          disabled={!multipleSelectMode && !isComplete}
          onClick={handleContinue}
        />
      </XFooter>
      <ReasonModal
        isOpen={reasonTarget !== undefined}
        onChoose={applyReason}
        onClose={() => setReasonTarget(undefined)}
      />
      <XModal
        visible={linesToConfirm !== undefined}
        size="xs"
        icon="alert-bold-filled"
        title="Deseja gerar as notas de devolução ?"
        onClose={() => setLinesToConfirm(undefined)}
        actions={[
          { key: 'accept', text: 'Gerar notas', type: 'solid' },
          { key: 'cancel', text: CANCEL, type: 'clear' },
        ]}
        onActionClick={(key) => {
          setLinesToConfirm(undefined);
          if (key !== 'accept') return;
          if (linesToConfirm !== productsReturn) return notify('info', CHANGED);
          void acceptInvoice(productsReturn);
          setMultipleSelectMode(false);
        }}
      />
    </XPage>
  );
}

function counterText(multipleSelectMode: boolean, items: number, ticked: number): string {
  if (!multipleSelectMode) return `${items} ${items === 1 ? 'item' : 'itens'}`;
  return ticked > 0 ? 'Desmarcar todos' : 'Selecionar todos';
}

interface ReasonModalProps {
  isOpen: boolean;
  onChoose(reason: RefusalReason): void;
  onClose(): void;
}

function ReasonModal({ isOpen, onChoose, onClose }: ReasonModalProps) {
  const {
    reasons: allReasons,
    propsSearchReason,
    handleGoInvoiceRecuse: loadReasons,
  } = useReceivedMerchandiseContext();
  return (
    <XModal
      visible={isOpen}
      size="auto"
      title={_translate('RETURN_CODE')}
      header={<XSearchInput {...propsSearchReason} />}
      onClose={onClose}
    >
      {allReasons.length === 0 && <LoadFailed onRetry={loadReasons} retriesOnceOnline />}
      <XBox gap="s">
        <ReasonCards onChoose={onChoose} />
      </XBox>
    </XModal>
  );
}
