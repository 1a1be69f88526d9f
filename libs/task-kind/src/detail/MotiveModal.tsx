import { type ITask, ModalJustifyRadioSelectOne } from '@mobile/ondra-br-common-components';
import { useTaskDraft } from '../drafts/task-drafts';

/** The reason of a task whose `justification` is in the user's own words. */
export const OWN_MOTIVE = 'Outro motivo';
const NONE_CHOSEN = -1;

/**
 * As written into the closed task. `justification` is the user's own text; with a listed reason it is undefined, which
 * removes an earlier text.
 */
export interface Motive {
  reason: string;
  justification?: string;
}

/** What the user has chosen or typed so far. The device keeps it while the dialog is open, in case the app ends. */
interface Answer {
  /** Text and not a position: after an update, the app may offer other reasons. */
  reason?: string;
  text?: string;
}

const NONE: Answer = {};

interface MotiveModalProps {
  task?: ITask;
  visible: boolean;
  setVisible(visible: boolean): void;
  title: string;
  motives: string[];
  allowsOwnText?: boolean;
  /** Choosing another reason, or closing, removes the user's text. */
  newReasonClearsText?: boolean;
  confirmText?: string;
  /** The dialog closes when this has ended. It insists on a reason only with `allowsOwnText`. */
  onConfirm(motive?: Motive): unknown;
}

/** Asks for one reason. */
export function MotiveModal(props: MotiveModalProps) {
  const {
    task,
    visible,
    setVisible,
    title,
    motives,
    allowsOwnText,
    newReasonClearsText,
    confirmText = 'Finalizar',
    onConfirm,
  } = props;
  const [{ reason, text }, setAnswer] = useTaskDraft(
    allowsOwnText ? task : undefined, // only what was typed is worth keeping on the device
    'motive',
    NONE,
  );
  // The dialog counts the user's own reason last, too.
  const offered = allowsOwnText ? [...motives, OWN_MOTIVE] : motives;
  const position = offered.indexOf(reason ?? '');
  // When it closes, the dialog calls this without a position.
  function choose(next = NONE_CHOSEN) {
    const dropsText = newReasonClearsText && next !== position;
    setAnswer(({ text }) => ({ reason: offered[next], text: dropsText ? undefined : text }));
  }

  function chosen(): Motive | undefined {
    const reason = offered[position];
    return reason ? { reason, justification: reason === OWN_MOTIVE ? text : undefined } : undefined;
  }
  return (
    <ModalJustifyRadioSelectOne
      showModal={visible}
      setShowModal={setVisible}
      title={title}
      optionsLabel="Selecione o motivo:"
      listOfMotives={motives}
      manualInputLabelOption={allowsOwnText ? OWN_MOTIVE : undefined}
      motiveSelected={position}
      setMotiveSelected={choose}
      typeMotive={text}
      setTypeMotive={(text) => setAnswer((before) => ({ ...before, text }))}
      confirmButtonLabel={confirmText}
      handleAction={() => onConfirm(chosen())}
    />
  );
}
