import { NumberField, type usePhoto } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';
import { isWeighed, quantityKind } from '@mobile/platform';
import { LABEL_BY_HAND_TEXT, useTaskDraft } from '@mobile/task-kind';
import { XAlert, XBox, XButton, XFooter, XFormItem, XModal, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';
import type { IClearance } from '../clearance';
import { isComplete, MIN_ACTION_LENGTH, NOTHING_TYPED, type TypedProof, withProof } from '../proof';
import { filterRaisable, getFollowUps, getFollowUpText, type ShelfAnswers } from '../questions';

interface FinishButtonProps {
  task: IClearance;
  store?: Partial<IStore>;
  answers: ShelfAnswers;
  photo: ReturnType<typeof usePhoto>;
  finishTask(answered: IClearance): Promise<boolean>;
}

const MAX_ACTION_LENGTH = 255;

function getFollowUpNotice(count: number): string | undefined {
  if (count === 0) return undefined;
  return count === 1
    ? 'Ao confirmar será criado o alerta abaixo'
    : 'Ao confirmar serão criados as tarefas abaixo';
}

/**
 * Closes the task, once there is a photo. The dialog names the tasks that follow from the answers; without any, it asks
 * what the user has done.
 */
export function FinishButton({ task, store, answers, photo, finishTask }: FinishButtonProps) {
  const [typed, setTyped] = useTaskDraft<TypedProof>(task, 'proof', NOTHING_TYPED);
  const [isConfirming, setConfirming] = useState(false);
  const change = (part: Partial<TypedProof>) => setTyped((before) => ({ ...before, ...part }));
  const followUps = getFollowUps(answers);
  const hasFollowUps = followUps.length > 0;
  const newTasks = filterRaisable(store, followUps);
  // In some stores a wrong label raises no task: the user changes it by hand.
  const isLabelByHand = newTasks.length < followUps.length;

  async function finish() {
    setConfirming(false);
    await finishTask(withProof(task, answers, typed, photo.address));
  }
  return (
    <>
      <XFooter>
        <XButton
          text={hasFollowUps ? 'Finalizar' : 'Informar ação e finalizar'}
          type="solid"
          size="xl"
          disabled={!photo.isReady}
          onClick={() => setConfirming(true)}
        />
      </XFooter>
      <XModal
        visible={isConfirming}
        title="Deseja finalizar esse alerta?"
        subtitle={getFollowUpNotice(newTasks.length)}
        icon="alert-circle-outline"
        actions={[
          {
            key: 'finalizar',
            text: hasFollowUps ? 'Sim, confirmar' : 'Finalizar',
            type: 'solid',
            disabled: !isComplete(task, answers, typed),
          },
        ]}
        onActionClick={finish}
        onClose={() => setConfirming(false)}
      >
        <XBox gap="m">
          {newTasks.length > 0 && (
            <XAlert type="info">
              {newTasks.map((code) => (
                <div key={code}>{getFollowUpText(code)}</div>
              ))}
            </XAlert>
          )}
          {isLabelByHand && <XAlert type="info" title={LABEL_BY_HAND_TEXT} />}
          {!hasFollowUps && (
            <XTextArea
              label="Outra ação"
              placeholder="Insira a ação tomada..."
              caption={`Mínimo de ${MIN_ACTION_LENGTH} caracteres`}
              required
              showCount
              maxLength={MAX_ACTION_LENGTH}
              value={typed.action}
              onChange={({ target }) => change({ action: target.value })}
            />
          )}
          {/* Asked only of products on clearance again. */}
          {task.is_repeated && (
            <XFormItem label="Quantidade exposta (*)">
              <NumberField
                kind={quantityKind(isWeighed(task))}
                placeholder="Informe a quantidade de itens na gôndola"
                value={typed.shelfQuantity}
                onChange={(shelfQuantity) => change({ shelfQuantity })}
              />
            </XFormItem>
          )}
        </XBox>
      </XModal>
    </>
  );
}
