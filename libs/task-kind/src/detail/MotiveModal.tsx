import { ModalJustifyRadioSelectOne } from '@mobile/ondra-br-common-components';
import { useState } from 'react';

const TYPED = 'Outro motivo';

/** Why, as a closed task tells it. A listed reason takes an earlier text away. */
export interface Motive {
  reason: string;
  justification?: string;
}

interface MotiveModalProps {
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

/** Asks for one reason and forgets it when it closes. */
export function MotiveModal(props: MotiveModalProps) {
  const {
    visible,
    setVisible,
    title,
    motives,
    isTyped,
    confirmText = 'Finalizar',
    confirm,
  } = props;
  const [position, setPosition] = useState<number>();
  const [text, setText] = useState<string>();

  function chosen(): Motive | undefined {
    if (position === undefined) return undefined;
    const reason = motives[position];
    return reason ? { reason, justification: undefined } : { reason: TYPED, justification: text };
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
      setMotiveSelected={setPosition}
      typeMotive={text}
      setTypeMotive={setText}
      confirmButtonLabel={confirmText}
      handleAction={() => confirm(chosen())}
    />
  );
}
