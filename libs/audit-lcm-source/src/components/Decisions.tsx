import { notify } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';
import { useTaskDraft } from '@mobile/task-kind';
import { XAlert, XButton, XCardDecision, XFooter, XModal } from '@team_tovi/kelpa';
import { useState } from 'react';
import { type Answers, announcement, answer, answeredAudit, consequence } from '../decisions';
import type { IPriceAudit } from '../price-audit';

const QUESTIONS = [
  { key: 'needsRestocking', label: 'Criar alerta de reabastecimento' },
  { key: 'isLabelRight', label: 'A etiqueta está correta?' },
] as const;

const UNANSWERED: Answers = {};

interface DecisionsProps {
  task: IPriceAudit;
  store?: Partial<IStore>;
  close(answered: IPriceAudit): Promise<boolean>;
}

/** Asks what this shelf needs after the change of price, and closes the audit. */
export function Decisions({ task, store, close }: DecisionsProps) {
  const [answers, setAnswers] = useTaskDraft(task, 'audit', UNANSWERED);
  const [isConfirming, setConfirming] = useState(false);
  const decide = (key: keyof Answers, value: boolean) =>
    setAnswers((before) => answer(before, key, value));
  const notice = announcement(answers, store);

  const finish = () => {
    const answered = answeredAudit(task, answers);
    setConfirming(false);
    if (answered) void close(answered);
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
          disabled={!answeredAudit(task, answers)}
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
        {consequence(answers, store)}
      </XModal>
    </>
  );
}
