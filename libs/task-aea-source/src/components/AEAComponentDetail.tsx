import { LoadFailed, useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  capitalize,
  HeaderProduct,
  type IProduct,
  type IStore,
  PERMISSIONS,
  taskExpire,
} from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import {
  countOf,
  Facts,
  NOTHING_COUNTED,
  newestFirst,
  TASK_KINDS,
  textTags,
  useTaskDraft,
} from '@mobile/task-kind';
import { XAlert, XBody, XBox, XCollapseCard, XPage, XText } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useLocation } from 'react-router-dom';
import { useSubmitStep } from '../contexts/use-submit-step';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { canCount, getPageMode } from '../workflow/can-count';
import { isComplete } from '../workflow/count';
import { getApproval } from '../workflow/steps';
import { CountForm, type TypedCount } from './CountForm';
import { CountModal } from './CountModal';
import { CountSummary } from './CountSummary';
import { DecisionModal } from './DecisionModal';
import { HistoryEntries } from './HistoryEntries';
import { StepButtons, type StepDialog } from './StepButtons';
import { getCreationFacts, getHeaderTags } from './task-facts';

const NOTHING_TYPED: TypedCount = { hall: NOTHING_COUNTED, deposit: NOTHING_COUNTED };

interface AEADetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  selectTask: IWholesaleAdjustment;
  product?: IProduct;
  productLoading?: boolean;
  /** Loads the product again. Absent in the summary of tasks, where an unknown stock has no row. */
  loadProduct?(): void;
}

/** The task's step and the page's address decide whether the user can count, decide on the count, or only read. */
export default function AEAComponentDetail(props: AEADetailProps) {
  const { store, selectTask: task, product, productLoading, loadProduct } = props;
  const { hasPermByName } = useProfile();
  const { sendCount, sendAction: sendDecision } = useSubmitStep();
  const mode = getPageMode(useLocation().pathname);
  const isStockManager =
    hasPermByName(PERMISSIONS.TASK_AEA_STOCK_MANAGER) ||
    hasPermByName(PERMISSIONS.TASK_AEA_GENERAL);
  const isCounting = canCount(task, mode, isStockManager);
  const [typed, setTyped] = useTaskDraft(isCounting ? task : undefined, 'count', NOTHING_TYPED);
  // Adds up the amounts in hall and deposit.
  const count = { ...typed, hall: countOf(typed.hall), deposit: countOf(typed.deposit) };
  // The summary of tasks ("resume") only shows a task, so no text is kept for it.
  const [justify, setJustify] = useTaskDraft<string | undefined>(
    mode === 'resume' ? undefined : task,
    'justify',
    undefined,
  );
  /** The open dialog, with the task as it was then: what the user confirms applies to that step only. */
  const [dialog, setDialog] = useState<{ name: StepDialog; task: IWholesaleAdjustment }>();
  const openDialog = (name: StepDialog) => setDialog({ name, task });
  const decision = dialog?.name === 'count' ? undefined : dialog?.name;
  const close = () => setDialog(undefined);

  const stock = parseNumber(product?.stockInventory);
  const awaitsApproval = getApproval(task) !== undefined;
  const isDeciding = mode === 'approval' && awaitsApproval;
  return (
    <XPage>
      <HeaderProduct
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, TASK_KINDS.aea.title)}
        src={task.product_img}
        productDescription={capitalize(task.product_name)}
        descriptionLineClamp={2}
        ean={task.ean}
        sku={task.sku}
        states={getHeaderTags(task, product)}
      />
      <XBody>
        <XBox gap="m">
          {taskExpire(task) && <XAlert type="error" title="A tarefa vence hoje." />}
          {task.list_name && <XText weight="bold">{task.list_name}</XText>}
          <Facts
            facts={getCreationFacts(task, { product, reservesStockRow: loadProduct !== undefined })}
          />
          {/* A task without a recorded stock shows no summary, and so no "Rejeitar". */}
          {awaitsApproval && parseNumber(task.stock) !== undefined && (
            <CountSummary
              task={task}
              onReject={isDeciding ? () => openDialog('REJECTED') : undefined}
            />
          )}
          {isCounting && (
            <CountForm
              task={task}
              typed={typed}
              onChange={(change) => setTyped((before) => ({ ...before, ...change }))}
              count={count}
              stock={stock ?? 0} // while it is unknown, `sendCount` sends nothing
            />
          )}
          {/* Above the form, it would move the form while the user counts. */}
          {isCounting && stock === undefined && !productLoading && loadProduct && (
            <LoadFailed title="Não foi possível carregar o estoque atual" onRetry={loadProduct} />
          )}
          <XCollapseCard title="Histórico" defaultOpen>
            <HistoryEntries entries={newestFirst(task)} task={task} />
          </XCollapseCard>
        </XBox>
      </XBody>
      {(isCounting || isDeciding) && (
        <StepButtons
          task={task}
          isCounting={isCounting}
          isReady={isComplete(task, count)}
          openDialog={openDialog}
        />
      )}
      {dialog?.name === 'count' && (
        <CountModal
          task={dialog.task}
          count={count}
          onConfirm={() => sendCount(dialog.task, count, product?.stockInventory)}
          onClose={close}
        />
      )}
      {dialog && decision && (
        <DecisionModal
          decision={decision}
          task={dialog.task}
          justify={justify}
          setJustify={setJustify}
          onConfirm={(justification) => {
            sendDecision(dialog.task, decision, justification); // none for an approval
          }}
          onClose={close}
        />
      )}
    </XPage>
  );
}
