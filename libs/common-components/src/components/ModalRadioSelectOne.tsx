import { XBox, XFormItem, XModal, XOptionRadioButton, XTextArea } from '@team_tovi/kelpa';
import { type ChangeEvent, useState } from 'react';

interface ModalRadioSelectOneProps<Value> {
  title?: string;
  visible: boolean;
  /** Also called after each choice when there is no confirm button. */
  onClose?(): void;
  options: { label: string; value: Value }[];
  /** 0, false and an empty text count as no choice when there is a confirm button. */
  selected?: Value | null;
  /** Gets nothing when the choice was cleared. */
  onChange(value?: NoInfer<Value>): void;
  confirmButtom?: boolean;
  confirmLabel?: string;
  onConfirm?(key: string): void;
  /** Asks for a text beside the choice. This and the members below are for modules that are built elsewhere. */
  showTextArea?: boolean;
  textAreaLabel?: string;
  textAreaPlaceholder?: string;
  textAreaLength?: number;
  /** A reason has to be given before the choice can be confirmed. */
  textAreaMandatory?: boolean;
  onChangeTextArea?(event: ChangeEvent<HTMLTextAreaElement>): void;
}

const SHORTEST_REASON = 5;

/** Asks for one of several values, at once or with a confirm button. */
export function ModalRadioSelectOne<Value extends string | number | boolean>(
  props: ModalRadioSelectOneProps<Value>,
) {
  const { options, selected, onChange, onClose, confirmButtom, textAreaMandatory } = props;
  const [text, setText] = useState('');
  const isReady = Boolean(selected) && (!textAreaMandatory || text.length >= SHORTEST_REASON);
  const confirm = {
    key: 'confirm',
    text: props.confirmLabel ?? 'Guardar',
    type: 'solid' as const,
    disabled: !isReady,
  };
  const choose = (value: Value) => {
    onChange(value === selected ? undefined : value);
    if (!confirmButtom) onClose?.();
  };
  return (
    <XModal
      title={props.title}
      visible={props.visible}
      onClose={onClose}
      size="auto"
      actions={confirmButtom ? [confirm] : undefined}
      onActionClick={props.onConfirm}
    >
      <XBox gap="m">
        {options.map(({ label, value }) => (
          <XOptionRadioButton
            key={`${value}`}
            label={label}
            selected={value === selected}
            onChange={() => choose(value)}
          />
        ))}
        {props.showTextArea && (
          // This text always stands there, not only while the reason is missing.
          <XFormItem error="É necessário informar o motivo.">
            <XTextArea
              value={text}
              label={props.textAreaLabel}
              placeholder={props.textAreaPlaceholder}
              maxLength={props.textAreaLength ?? 100}
              required={textAreaMandatory}
              showCount
              onChange={(event) => {
                setText(event.target.value);
                props.onChangeTextArea?.(event);
              }}
            />
          </XFormItem>
        )}
      </XBox>
    </XModal>
  );
}
