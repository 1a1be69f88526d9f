import { useGoBack } from '@mobile/feature-kit';
import { capitalize, HeaderProduct, origin2Desc } from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import { type Fact, Facts, MotiveModal, textTags, useTaskDraft } from '@mobile/task-kind';
import { XAlert, XBody, XBox, XButton, XFooter, XPage } from '@team_tovi/kelpa';
import { useLocation } from 'react-router-dom';
import type { IStockAdjustment } from '../stock-adjustment';
import { canRequestRecount, canRestart } from '../workflow/allowed-actions';
import { countsDiffer } from '../workflow/counts-differ';
import { currentCount } from '../workflow/current-count';
import { isOnlyInDeposit } from '../workflow/is-only-in-deposit';
import { STOCK_ADJUST_MANAGER_TO_REJECT, STOCK_ADJUST_MOTIVE } from '../workflow/motives';
import { ASSIGN_CHECKER_TEXTS, getSendTexts } from '../workflow/send-texts';
import { stateTags } from '../workflow/state-tags';
import { ConfirmCount } from './ConfirmCount';
import { CountInputs } from './CountInputs';
import { CountReview } from './CountReview';
import type { AEDetailProps } from './detail-props';
import { RecountSwitch } from './RecountSwitch';
import { TaskHistory } from './TaskHistory';
import { useCountEntry } from './use-count-entry';
import { useDialogAtStep } from './use-dialog-at-step';

/** For a screen that was opened by its address. */
const NO_TASK = {} as IStockAdjustment;

/** Tags of the screen. The tool and the summary of tasks have none. */
const AREA_NAMES = {
  '/approval/detail': 'Aprovação',
  '/task/ae/detail': 'Tarefa',
  '/management/detail': 'Gestão',
};

function useAreaTags(): string[] {
  const { pathname } = useLocation();
  return Object.entries(AREA_NAMES).flatMap(([path, name]) =>
    pathname.includes(path) ? [name] : [],
  );
}

/** The handlers (see `AEDetailProps`) and the task's step decide what the user may do. */
export default function AEComponentDetail(props: AEDetailProps) {
  const { store, selectTask: openTask, handleCount, handleApprove, handleReject } = props;
  const { handleReturn: requestRecount, handleRestart: sendToChecker } = props;
  const task = openTask ?? NO_TASK;
  const step = task.internal_status;
  const isCheckerOrReviewer = handleCount !== undefined;
  // `counted` is typed, `toSend` goes out, and `toConfirm` holds once it is sent.
  const entry = useCountEntry(task, isCheckerOrReviewer);
  const [commentary, setCommentary] = useTaskDraft<string | undefined>(
    openTask,
    'observation',
    undefined,
  );
  const { openDialog, setOpenDialog, closeDialog } = useDialogAtStep(step);

  const isManager = handleApprove !== undefined;
  const canSend = isCheckerOrReviewer || isManager;
  const canSendToChecker = !canSend && sendToChecker !== undefined && canRestart(task);
  const texts = canSendToChecker ? ASSIGN_CHECKER_TEXTS : getSendTexts(step);
  async function send() {
    const { hall, deposit } = entry.toSend; // empty if a reviewer confirms the last count
    if (!handleCount) await (handleApprove ?? sendToChecker)?.(commentary);
    // At any other step a colleague has taken the task on: nothing is sent, and nothing said.
    else if (entry.isCounting || entry.isReviewing) await handleCount(deposit, hall, commentary);
  }
  return (
    <XPage>
      <HeaderProduct
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id, 'Ajuste de Estoque', ...useAreaTags())}
        src={task.product_img}
        productDescription={capitalize(task.product_name)}
        descriptionLineClamp={2}
        ean={task.ean}
        sku={task.sku}
        states={openTask && stateTags(openTask)}
      />
      <XBody>
        <XBox gap="m">
          <Facts facts={getCreationFacts(task)} />
          {!entry.isCounting && (
            <CountReview
              task={task}
              isForReviewer={isCheckerOrReviewer}
              onReject={handleReject && (() => setOpenDialog('reject'))}
            >
              {entry.isReviewing && (
                <RecountSwitch
                  value={entry.typed.countAgain}
                  onChange={(countAgain) => entry.change({ countAgain })}
                />
              )}
            </CountReview>
          )}
          {entry.isFormOpen && (
            <CountInputs
              task={task}
              typed={entry.typed}
              onChange={entry.change}
              counted={entry.counted}
            />
          )}
          {entry.isCounting && isOnlyInDeposit(entry.counted) && (
            <XAlert type="info" title="Será gerado uma tarefa de reabastecimento de gôndola." />
          )}
          {countsDiffer(task) && <XAlert type="error" title="As quantidades contadas divergem." />}
          <TaskHistory task={task} />
        </XBox>
      </XBody>
      {(canSend || canSendToChecker) && (
        <XFooter>
          <XButton
            text={texts.button}
            type="solid"
            size="xl"
            disabled={!entry.isReady} // always ready if there is nothing to count
            onClick={() => setOpenDialog('send')}
          />
          {canSend && requestRecount && canRequestRecount(task) && (
            <XButton
              text="Solicitar recontagem"
              type="outline"
              size="xl"
              onClick={() => setOpenDialog('recount')}
            />
          )}
        </XFooter>
      )}
      {openDialog === 'send' && (
        <ConfirmCount
          title={texts.title}
          count={entry.toConfirm}
          onConfirm={send}
          {...{ task, commentary, setCommentary }}
          onClose={closeDialog}
        />
      )}
      {openDialog === 'recount' && (
        <ConfirmCount
          title="Confirmar a solicitação de recontagem?"
          count={currentCount(task)}
          onConfirm={async () => requestRecount?.(commentary)}
          {...{ task, commentary, setCommentary }}
          onClose={closeDialog}
        />
      )}
      <MotiveModal
        task={openTask}
        visible={openDialog === 'reject'}
        setVisible={closeDialog}
        title="Qual o motivo para rejeitar o alerta?"
        motives={isManager ? STOCK_ADJUST_MANAGER_TO_REJECT : STOCK_ADJUST_MOTIVE}
        allowsOwnText
        confirmText="Continuar"
        onConfirm={(motive) => motive && handleReject?.(motive.justification ?? motive.reason)}
      />
    </XPage>
  );
}

const getCreationFacts = ({ origin, created_at }: IStockAdjustment): Fact[] => [
  { label: 'Origem da tarefa', value: origin2Desc(origin) ?? '' },
  {
    label: 'Data e hora da criação',
    value: `${formatDateOrEmpty(created_at, 'DD/MM/YY HH:MM', BRASILIA_TIME)} hrs`,
  },
];
