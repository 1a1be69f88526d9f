import { type ITask, ModalJustifyRadioSelectOne } from '@mobile/ondra-br-common-components';
import { useTaskDraft } from '../drafts/task-drafts';

const TYPED = 'Outro motivo';

/** Why, as a closed task tells it. A listed reason takes an earlier text away. */
export interface Motive {
  reason: string;
  justification?: string;
}

/** Lies on the device while the dialog is open. */
interface Answer {
  /** By its words: the app may offer others by the time it is started again. */
  reason?: string;
  text?: string;
}

const NONE: Answer = {};

interface MotiveModalProps {
  /** What the reason is for. */
  task?: ITask;
  visible: boolean;
  setVisible(visible: boolean): void;
  title: string;
  motives: string[];
  /** The user may give a reason of their own. */
  isTyped?: boolean;
  confirmText?: string;
  /** The dialog closes when this is done. Without typed reasons there may be none. */
  confirm(motive?: Motive): unknown;
}

/** Asks for one reason and forgets it when it closes. One that the user is typing outlives the app. */
export function MotiveModal(props: MotiveModalProps) {
  const {
    task,
    visible,
    setVisible,
    title,
    motives,
    isTyped,
    confirmText = 'Finalizar',
    confirm,
  } = props;
  const [{ reason, text }, setAnswer] = useTaskDraft(isTyped ? task : undefined, 'motive', NONE);
  const change = (answer: Answer) => setAnswer((before) => ({ ...before, ...answer }));
  const offered = isTyped ? [...motives, TYPED] : motives;
  const position = offered.indexOf(reason ?? '');

  function chosen(): Motive | undefined {
    const reason = offered[position];
    return reason ? { reason, justification: reason === TYPED ? text : undefined } : undefined;
  }
  return (
    <ModalJustifyRadioSelectOne
      showModal={visible}
      setShowModal={setVisible}
      title={title}
      optionsLabel="Selecione o motivo:"
      listOfMotives={motives}
      manualInputLabelOption={isTyped ? TYPED : undefined}
      motiveSelected={position}
      setMotiveSelected={(position = -1) => change({ reason: offered[position] })}
      typeMotive={text}
      setTypeMotive={(text) => change({ text })}
      confirmButtonLabel={confirmText}
      handleAction={() => confirm(chosen())}
    />
  );
}
