import { useProfile } from '@mobile/my-profile-source';
import { addLeftZeroes, PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useTaskDraft } from '@mobile/task-kind';
import { XButton, XFooter, XModal, XTextArea, XTextField } from '@team_tovi/kelpa';
import { useState } from 'react';
import { MeasuredSummary } from '../components/MeasuredSummary';
import { MeterChoice } from '../components/MeterChoice';
import { MeterHistory } from '../components/MeterHistory';
import { MeterPage } from '../components/MeterPage';
import { useLastReading } from '../contexts/use-last-reading';
import { usePinnedTask } from '../contexts/use-pinned-task';
import { useTaskMUH } from '../contexts/water-meter';
import type { MeterType } from '../meter-task';

const METER_DIGITS = 7;

/** What the user has entered. The device keeps it until the reading is sent. */
interface ReadingDraft {
  reading: string;
  commentary: string;
  type?: MeterType;
  /** The user has confirmed that the meter was changed to this kind. */
  confirmed?: MeterType;
}

const BLANK: ReadingDraft = { reading: '', commentary: '' };

/** The user writes down what the store's water meter shows. */
export function ReadingPage() {
  const { hasPermByName } = useProfile();
  const { tasks, finishTask, leave } = useTaskMUH();
  // Stays the same, even if a colleague closes it, until the next day's task comes.
  const task = usePinnedTask(tasks, { isDaily: true });
  const mayRead = hasPermByName(PERMISSIONS.TASK_MUH);
  const [typed, setTyped] = useTaskDraft<ReadingDraft>(task, 'reading', BLANK);
  const lastReading = useLastReading(mayRead ? task?.store : undefined);
  const lastType = lastReading.data?.meter_type;
  /** The hash of the dialog's task. If the next day's task has come by then, the dialog closes. */
  const [confirmingHash, setConfirmingHash] = useState<string>();
  // Until the user chooses, the last reading's kind of meter counts.
  const { reading, commentary, type = lastType, confirmed } = typed;
  const change = (changes: Partial<ReadingDraft>) => setTyped((now) => ({ ...now, ...changes }));

  const isReady = Boolean(reading && type);
  const isAnotherMeter = Boolean(lastType && type && type !== lastType);

  const send = async () => {
    setConfirmingHash(undefined);
    if (!task || !type) return;
    const measured = {
      meter_reading: reading,
      meter_type: type,
      meter_type_changed: type !== lastType, // also true when no last reading is known
      commentary,
    };
    if (await finishTask(task, measured)) leave();
  };
  return (
    <MeterPage
      tag="Tarefa"
      isEmpty={!task || !mayRead}
      footer={
        <XFooter>
          <XButton
            size="xl"
            text="Enviar"
            disabled={!isReady}
            // The reading also tells whether the meter was changed, so it waits for the last reading.
            loading={isReady && lastReading.isLoading}
            onClick={() => {
              change({ reading: addLeftZeroes(reading, METER_DIGITS) });
              setConfirmingHash(task?.hash);
            }}
          />
          <XModal
            visible={confirmingHash !== undefined && confirmingHash === task?.hash}
            title="Deseja concluir a tarefa Medição de uso hídrico?"
            actions={[
              { key: 'send', text: 'Sim, confirmar!', type: 'solid' },
              { key: 'abort', text: 'Voltar', type: 'outline' },
            ]}
            onActionClick={(key) => (key === 'send' ? send() : setConfirmingHash(undefined))}
            onClose={() => setConfirmingHash(undefined)}
          >
            <MeasuredSummary type={type} reading={reading} commentary={commentary} />
          </XModal>
          <XModal
            visible={isAnotherMeter && confirmed !== type}
            icon="alert-circle-outline"
            title="Divergência de Hidrômetro"
            subtitle="O hidrômetro selecionado diverge do enviado na última medição. Você confirma a mudança do hidrômetro?"
            actions={[
              { key: 'ok', text: 'Confirmar', type: 'solid' },
              { key: 'nok', text: 'Cancelar', type: 'outline' },
            ]}
            onActionClick={(key) => change(key === 'ok' ? { confirmed: type } : { type: lastType })}
            // Who only closes the dialog keeps the chosen meter, and isn't asked again.
            onClose={() => change({ confirmed: type })}
          />
        </XFooter>
      }
    >
      <MeterChoice
        value={type}
        // The question about another meter is asked anew for each choice.
        onChange={(chosen) => chosen !== type && change({ type: chosen, confirmed: undefined })}
      />
      <XTextField
        label="Informe a leitura do hidrômetro"
        placeholder="Digite os dígitos"
        required
        inputMode="numeric"
        value={reading}
        onChange={({ target }) => {
          // All digits of the meter count, so a comma or point between them ends nothing.
          const digits = target.value.replace(/\D/g, '');
          if (digits.length <= METER_DIGITS) change({ reading: digits });
        }}
      />
      <XTextArea
        label="Observações (Opcional)"
        placeholder="Escreva sua resposta"
        maxLength={500}
        showCount
        value={commentary}
        onChange={({ target }) => change({ commentary: target.value })}
      />
      <MeterHistory history={task?.history} />
    </MeterPage>
  );
}
