import { newestFirst } from '@mobile/task-kind';
import { XBox, XModal, XText, XTextArea } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import type { Decision } from '../workflow/decisions';
import { JUSTIFY } from '../workflow/motives';
import { getDecisionTexts } from './dialog-texts';
import { HistoryEntries } from './HistoryEntries';
import { ProductCard } from './ProductCard';
import { ReasonChoice } from './ReasonChoice';

/** How many entries of the history are shown. */
const LATEST = 2;

interface DecisionModalProps {
  decision: Decision;
  task: IWholesaleAdjustment;
  /** The text that goes with the decision: the chosen reason of a justification, or the comment on any other. */
  justify?: string;
  setJustify(text: string): void;
  onConfirm(justification?: string): void;
  onClose(): void;
}

/** Asks before a decision is sent. Unless it is an approval, the user can say why. */
export function DecisionModal(props: DecisionModalProps) {
  const { decision, task, justify, setJustify, onConfirm, onClose } = props;
  const isJustifying = decision === 'JUSTIFIED';
  const isApproving = decision === 'APPROVED';
  const latest = <HistoryEntries entries={newestFirst(task).slice(0, LATEST)} task={task} />;
  return (
    <XModal
      visible
      {...getDecisionTexts(decision, task)}
      header={!isJustifying && <ProductCard task={task} />}
      actions={[
        {
          key: 'confirm',
          text: 'Confirmar',
          type: 'solid',
          // `justify` may hold a comment that was typed for a rejection. That isn't one of the reasons.
          disabled: isJustifying && !JUSTIFY.includes(justify ?? ''),
        },
        { key: 'back', text: 'Voltar', type: 'outline' },
      ]}
      onActionClick={(key) => {
        onClose();
        if (key === 'confirm') onConfirm(isApproving ? undefined : justify);
      }}
      onClose={onClose}
    >
      {isApproving && latest}
      {isJustifying && <ReasonChoice reason={justify} onChange={setJustify} />}
      {!isApproving && !isJustifying && (
        <XBox gap="m">
          <XTextArea
            label="Comentário (Opcional)"
            placeholder="Insira um comentário caso desejar."
            maxLength={200}
            showCount
            value={justify ?? ''}
            onChange={({ target }) => setJustify(target.value)}
          />
          <XText weight="bold">Últimas atividades</XText>
          {latest}
        </XBox>
      )}
    </XModal>
  );
}
