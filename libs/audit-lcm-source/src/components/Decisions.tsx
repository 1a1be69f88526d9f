import { notify } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';
import { useTaskDraft } from '@mobile/task-kind';
import { XAlert, XButton, XCardDecision, XFooter, XModal } from '@team_tovi/kelpa';
import { useState } from 'react';
import {
  type Answers,
  auditWithAnswers,
  confirmationText,
  describeNextSteps,
  toggleAnswer,
} from '../decisions';
import type { IPriceAudit } from '../price-audit';

const QUESTIONS = [
  { key: 'needsRestocking', label: 'Criar alerta de reabastecimento' },
  { key: 'isLabelRight', label: 'A etiqueta está correta?' },
] as const;

const NO_ANSWERS: Answers = {};

interface DecisionsProps {
  task: IPriceAudit;
  store?: Partial<IStore>;
  close(answered: IPriceAudit): Promise<boolean>;
}

/** Asks what the shelf needs after the change of price, and closes the audit. */
export function Decisions({ task, store, close }: DecisionsProps) {
  const [answers, setAnswers] = useTaskDraft(task, 'audit', NO_ANSWERS);
  const [isConfirming, setConfirming] = useState(false);
  const decide = (key: keyof Answers, value: boolean) =>
    setAnswers((before) => toggleAnswer(before, key, value));
  const notice = describeNextSteps(answers, store);

  const finish = () => {
    const answered = auditWithAnswers(task, answers);
    setConfirming(false);
    if (answered) void close(answered);
    // A colleague has closed the audit while the dialog was open, and the answers are gone.
    else notify('error', 'É necessário realizar as escolhas de solicitações.');
  };
  return (
    <>
      {QUESTIONS.map(({ key, label }) => (
        <XCardDecision
          key={key}
          label={label}
          answer={answers[key] ?? null}
          onAffirmative={() => decide(key, true)}
          onNegative={() => decide(key, false)}
        />
      ))}
      {notice && <XAlert type="info" icon="alert-bold-filled" title={notice} />}
      <XFooter>
        <XButton
          text="Pronto, continuar"
          type="solid"
          size="xl"
          disabled={!auditWithAnswers(task, answers)}
          onClick={() => setConfirming(true)}
        />
      </XFooter>
      <XModal
        visible={isConfirming}
        title="Deseja finalizar esse alerta ?"
        icon="alert-circle-outline"
        size="auto"
        actions={[{ key: 'finalizar', text: 'Finalizar', type: 'solid' }]}
        onActionClick={finish}
        onClose={() => setConfirming(false)}
      >
        {confirmationText(answers, store)}
      </XModal>
    </>
  );
}
