import { XButton, XFooter, XModal, XTextArea, XTextField } from '@team_tovi/kelpa';
import { useState } from 'react';
import { MeasuredSummary } from '../components/MeasuredSummary';
import { MeterChoice } from '../components/MeterChoice';
import { MeterHistory } from '../components/MeterHistory';
import { MeterPage } from '../components/MeterPage';
import { usePinnedTask } from '../contexts/use-pinned-task';
import { type Decision, useTaskMUH } from '../contexts/water-meter';

const QUESTIONS: Record<Decision, { title: string; subtitle?: string }> = {
  APPROVED: { title: 'Confirma a aprovação da medição informada?' },
  RETURNED: {
    title: 'Deseja solicitar que seja refeita a medição?',
    subtitle: 'Será enviado para realização de uma nova medição',
  },
};

/** The manager accepts a reading, or asks for another one. */
export function ApprovalPage() {
  const { approvals, handlerAction: sendDecision, leave } = useTaskMUH();
  // The reading with which the page has opened. No other takes its place until the list was empty.
  const task = usePinnedTask(approvals);
  const [decision, setDecision] = useState<Decision>();
  // A colleague was first, and the list is empty. The question must not come back with the next reading.
  if (!task && decision) setDecision(undefined);
  const { meter_type, meter_reading = '', commentary = '' } = task ?? {};

  const decide = async () => {
    setDecision(undefined);
    if (task && decision && (await sendDecision(task, decision))) leave();
  };
  return (
    <MeterPage
      tag="Aprovação"
      isEmpty={!task}
      footer={
        <XFooter>
          <XButton size="xl" text="Aprovar" onClick={() => setDecision('APPROVED')} />
          <XButton
            size="xl"
            type="outline"
            text="Solicitar Auditoria"
            onClick={() => setDecision('RETURNED')}
          />
          {decision && (
            <XModal
              visible
              icon="alert-circle-outline"
              {...QUESTIONS[decision]}
              actions={[
                { key: 'ok', text: 'Confirmar', type: 'solid' },
                { key: 'nok', text: 'Cancelar', type: 'outline' },
              ]}
              onActionClick={(key) => (key === 'ok' ? decide() : setDecision(undefined))}
              onClose={() => setDecision(undefined)}
            >
              <MeasuredSummary type={meter_type} reading={meter_reading} commentary={commentary} />
            </XModal>
          )}
        </XFooter>
      }
    >
      <MeterChoice value={meter_type} />
      <XTextField label="Leitura informada" disabled value={meter_reading} />
      <XTextArea label="Observações" disabled value={commentary} />
      <MeterHistory history={task?.history} />
    </MeterPage>
  );
}
