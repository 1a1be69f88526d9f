import type { Selection } from '@mobile/feature-kit';
import { XButton, XFooter, XModal } from '@team_tovi/kelpa';
import { useState } from 'react';
import { DECISION_BUTTONS, DECISION_TEXTS } from '../components/dialog-texts';
import { ReasonChoice } from '../components/ReasonChoice';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getApproval } from '../workflow/steps';
import type { BatchDecision } from './batch-texts';
import { useBulkDecision } from './use-bulk-decision';

const TEXTS: Record<BatchDecision, { title: string; subtitle: string }> = {
  APPROVED: {
    title: 'Você está prestes a fazer uma aprovação',
    subtitle: 'Tem certeza de que deseja aprovar as tarefas?',
  },
  REJECTED: {
    title: 'Você está prestes a fazer uma rejeição',
    subtitle: 'Tem certeza de que deseja rejeitar as tarefas?',
  },
  JUSTIFIED: DECISION_TEXTS.JUSTIFIED,
};

const formatCount = (count: number) =>
  count === 1 ? '1 tarefa selecionada.' : `${count} tarefas selecionadas.`;

interface BatchFooterProps {
  selection: Selection<IWholesaleAdjustment>;
}

/** Decides on all chosen tasks at once. They are at the same step, so the same buttons apply. */
export function BatchFooter({ selection }: BatchFooterProps) {
  const { isActive: isSelecting, selected, clear } = selection;
  const [decision, setDecision] = useState<BatchDecision>();
  /** The reason of a justification. It stays chosen for the next time. */
  const [reason, setReason] = useState<string>();
  const submitDecision = useBulkDecision();
  const close = () => setDecision(undefined);
  const approval = selected[0] && getApproval(selected[0]);
  const isJustifying = decision === 'JUSTIFIED';
  return (
    <>
      {isSelecting && approval && (
        <XFooter>
          <XButton
            text={approval.button}
            type="solid"
            size="xl"
            onClick={() => setDecision('APPROVED')}
          />
          <XButton
            text={DECISION_BUTTONS[approval.otherBulkDecision]}
            type="outline"
            size="xl"
            onClick={() => setDecision(approval.otherBulkDecision)}
          />
        </XFooter>
      )}
      <XModal
        visible={decision !== undefined}
        {...(decision && TEXTS[decision])}
        actions={[
          { key: 'confirm', text: 'Confirmar', type: 'solid', disabled: isJustifying && !reason },
          { key: 'back', text: 'Voltar', type: 'outline' },
        ]}
        onActionClick={(key) => {
          close();
          if (key !== 'confirm' || !decision) return;
          submitDecision(selected, decision, isJustifying ? reason : undefined).finally(clear);
        }}
        onClose={close}
      >
        {isJustifying ? (
          <ReasonChoice reason={reason} onChange={setReason} />
        ) : (
          formatCount(selected.length)
        )}
      </XModal>
    </>
  );
}
