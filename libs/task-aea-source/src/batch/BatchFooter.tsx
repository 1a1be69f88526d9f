import type { Selection } from '@mobile/feature-kit';
import { XButton, XFooter, XModal } from '@team_tovi/kelpa';
import { useState } from 'react';
import { DECISION_BUTTONS, DECISION_WORDS } from '../components/questions';
import { ReasonChoice } from '../components/ReasonChoice';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { approvalOf } from '../workflow/steps';
import type { BatchDecision } from './batch-texts';
import { useBatch } from './use-batch';

const WORDS: Record<BatchDecision, { title: string; subtitle: string }> = {
  APPROVED: {
    title: 'Você está prestes a fazer uma aprovação',
    subtitle: 'Tem certeza de que deseja aprovar as tarefas?',
  },
  REJECTED: {
    title: 'Você está prestes a fazer uma rejeição',
    subtitle: 'Tem certeza de que deseja rejeitar as tarefas?',
  },
  JUSTIFIED: DECISION_WORDS.JUSTIFIED,
};

const countText = (count: number) =>
  count === 1 ? '1 tarefa selecionada.' : `${count} tarefas selecionadas.`;

interface BatchFooterProps {
  selection: Selection<IWholesaleAdjustment>;
}

/** Decides on all chosen tasks at once. They are at the same step, so the same buttons apply. */
export function BatchFooter({ selection: { isActive, selected, clear } }: BatchFooterProps) {
  const [question, setQuestion] = useState<BatchDecision>();
  /** The reason of a justification. It stays chosen for the next time. */
  const [reason, setReason] = useState<string>();
  const decide = useBatch();
  const close = () => setQuestion(undefined);
  const approval = selected[0] && approvalOf(selected[0]);
  const isJustifying = question === 'JUSTIFIED';
  return (
    <>
      {isActive && approval && (
        <XFooter>
          <XButton
            text={approval.button}
            type="solid"
            size="xl"
            onClick={() => setQuestion('APPROVED')}
          />
          <XButton
            text={DECISION_BUTTONS[approval.otherForMany]}
            type="outline"
            size="xl"
            onClick={() => setQuestion(approval.otherForMany)}
          />
        </XFooter>
      )}
      <XModal
        visible={question !== undefined}
        {...(question && WORDS[question])}
        actions={[
          { key: 'confirm', text: 'Confirmar', type: 'solid', disabled: isJustifying && !reason },
          { key: 'back', text: 'Voltar', type: 'outline' },
        ]}
        onActionClick={(key) => {
          close();
          if (key !== 'confirm' || !question) return;
          decide(selected, question, isJustifying ? reason : undefined).finally(clear);
        }}
        onClose={close}
      >
        {isJustifying ? (
          <ReasonChoice reason={reason} choose={setReason} />
        ) : (
          countText(selected.length)
        )}
      </XModal>
    </>
  );
}
