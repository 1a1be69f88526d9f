import { notify } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { XButton, XCardDecision, XFooter, XModal } from '@team_tovi/kelpa';
import { type ReactNode, useState } from 'react';
import { type Motive, MotiveModal } from './MotiveModal';
import { ShelfChecklist } from './ShelfChecklist';
import { scrollIntoView } from './scroll-into-view';

interface AskMotive {
  title: string;
  motives: string[];
  allowsOwnText?: boolean;
}

interface AskConfirmation {
  /** What the answer leads to. */
  text: string;
  /** Otherwise the dialog stays, so that the user can try again after a failure. */
  closesDialogAtOnce?: boolean;
}

interface ShelfQuestionProps {
  task?: ITask;
  label: string;
  onYes: AskMotive;
  onNo: AskMotive | AskConfirmation;
  /** What a no leads to, below the question. */
  noticeForNo?: ReactNode;
  /** Absent if there is no task to close. `motive` is missing if the user was only asked to confirm. */
  closeTask?(isOnShelf: boolean, motive?: Motive): unknown;
}

/** Whether the product is where it should be, and why the alert came up. A second tap on an answer takes it back. */
export function ShelfQuestion(props: ShelfQuestionProps) {
  const { task, label, onYes, onNo, noticeForNo, closeTask } = props;
  const [isOnShelf, setIsOnShelf] = useState<boolean>();
  const [isAsking, setIsAsking] = useState(false);
  const answer = (given: boolean) => setIsOnShelf(isOnShelf === given ? undefined : given);
  const dialog = isOnShelf ? onYes : onNo;
  const notice = isOnShelf ? <ShelfChecklist /> : isOnShelf === false && noticeForNo;

  async function finish(motive?: Motive) {
    // No page of this app gets here without a task and an answer.
    if (!closeTask || isOnShelf === undefined) {
      notify('error', 'É necessário selecionar uma tarefa!');
    } else if ('motives' in dialog && !motive) {
      notify('error', 'É necessário informar um motivo!');
    } else {
      await closeTask(isOnShelf, motive);
    }
  }
  return (
    <>
      <XCardDecision
        label={label}
        onAffirmative={() => answer(true)}
        onNegative={() => answer(false)}
      />
      {notice && (
        // A new element for each answer, so that each notice is brought into sight.
        <div key={String(isOnShelf)} ref={scrollIntoView}>
          {notice}
        </div>
      )}
      <XFooter>
        <XButton
          text={isOnShelf ? 'Pronto, continuar' : 'Finalizar'}
          type="solid"
          size="xl"
          disabled={isOnShelf === undefined}
          onClick={() => setIsAsking(true)}
        />
      </XFooter>
      {'motives' in dialog ? (
        <MotiveModal
          task={task}
          visible={isAsking}
          setVisible={setIsAsking}
          onConfirm={finish}
          {...dialog}
        />
      ) : (
        <XModal
          visible={isAsking}
          title="Deseja finalizar esse alerta ?"
          subtitle={dialog.text}
          actions={[{ key: 'finalizar', text: 'Finalizar', type: 'solid' }]}
          onActionClick={() => {
            if (dialog.closesDialogAtOnce) setIsAsking(false);
            finish();
          }}
          onClose={() => setIsAsking(false)}
        />
      )}
    </>
  );
}
