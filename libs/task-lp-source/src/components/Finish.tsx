import { NumberField, type usePhoto } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';
import { isWeighed, quantityKind } from '@mobile/platform';
import { LABEL_BY_HAND, useTaskDraft } from '@mobile/task-kind';
import { XAlert, XBox, XButton, XFooter, XFormItem, XModal, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';
import type { IClearance } from '../clearance';
import { isComplete, NOTHING_TYPED, type Typed, withProof } from '../proof';
import { followUpsOf, inWords, raisedIn } from '../questions';

interface FinishProps {
  task: IClearance;
  store?: Partial<IStore>;
  /** The answers to the questions about the shelf, as they stand in the page's address. */
  answers: URLSearchParams;
  photo: ReturnType<typeof usePhoto>;
  close(answered: IClearance): Promise<boolean>;
}

const MOST_TYPED = 255;

function consequence(count: number): string | undefined {
  if (count === 0) return undefined;
  return count === 1
    ? 'Ao confirmar será criado o alerta abaixo'
    : 'Ao confirmar serão criados as tarefas abaixo';
}

/**
 * The button that closes the task, once there is a photo. Its dialog names the tasks that follow from the answers;
 * without any, it asks what the user has done.
 */
export function Finish({ task, store, answers, photo, close }: FinishProps) {
  const [typed, setTyped] = useTaskDraft<Typed>(task, 'proof', NOTHING_TYPED);
  const [isAsking, setAsking] = useState(false);
  const change = (part: Partial<Typed>) => setTyped((before) => ({ ...before, ...part }));
  const followUps = followUpsOf(answers);
  const hasFollowUps = followUps.length > 0;
  const raised = raisedIn(store, followUps);
  // In some stores a wrong label raises no task: the user changes it by hand.
  const isLabelByHand = raised.length < followUps.length;

  async function finish() {
    setAsking(false);
    await close(withProof(task, answers, typed, photo.address));
  }
  return (
    <>
      <XFooter>
        <XButton
          text={hasFollowUps ? 'Finalizar' : 'Informar ação e finalizar'}
          type="solid"
          size="xl"
          disabled={!photo.isReady}
          onClick={() => setAsking(true)}
        />
      </XFooter>
      <XModal
        visible={isAsking}
        title="Deseja finalizar esse alerta?"
        subtitle={consequence(raised.length)}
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
        onClose={() => setAsking(false)}
      >
        <XBox gap="m">
          {raised.length > 0 && (
            <XAlert type="info">
              {raised.map((code) => (
                <div key={code}>{inWords(code)}</div>
              ))}
            </XAlert>
          )}
          {isLabelByHand && <XAlert type="info" title={LABEL_BY_HAND} />}
          {!hasFollowUps && (
            <XTextArea
              label="Outra ação"
              placeholder="Insira a ação tomada..."
              caption="Mínimo de 5 caracteres"
              required
              showCount
              maxLength={MOST_TYPED}
              value={typed.action}
              onChange={({ target }) => change({ action: target.value })}
            />
          )}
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
