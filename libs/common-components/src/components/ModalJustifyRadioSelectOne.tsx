import { XBox, XFormItem, XModal, XOptionRadioButton, XText, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';

interface ModalJustifyRadioSelectOneProps {
  showModal: boolean;
  setShowModal(shown: boolean): void;
  /** The fixed reasons. */
  listOfMotives: string[];
  /** One more option, whose reason the user types. */
  manualInputLabelOption?: string;
  /** Position of the chosen option: the fixed reasons, then the typed one. */
  motiveSelected?: number | null;
  setMotiveSelected(position?: number): void;
  typeMotive?: string | null;
  setTypeMotive(text?: string): void;
  /** The dialog closes once this is done, and stays as it is when it fails. */
  handleAction(): unknown;
  title?: string;
  subtitle?: string;
  optionsLabel?: string;
  confirmButtonLabel?: string;
}

const MIN_TEXT_LENGTH = 4;
const MAX_TEXT_LENGTH = 100;

/** The field comes up below the reasons, and so often out of sight. */
const scrollIntoView = (field: HTMLElement | null): void => field?.scrollIntoView({ block: 'end' });

/** Asks why: for one of the fixed reasons, or for one in the user's own words. */
export function ModalJustifyRadioSelectOne(props: ModalJustifyRadioSelectOneProps) {
  const { listOfMotives, manualInputLabelOption: manual, typeMotive } = props;
  const { setShowModal, setMotiveSelected, setTypeMotive } = props;
  const [isRunning, setIsRunning] = useState(false);
  const options = manual ? [...listOfMotives, manual] : listOfMotives;
  const chosen = options[props.motiveSelected ?? -1];
  const isManual = Boolean(manual) && chosen === manual;
  const isTooShort = (typeMotive ?? '').length < MIN_TEXT_LENGTH;
  // A reason is required only where the user can type one. Elsewhere the dialog can be confirmed with nothing chosen.
  const isMissing = Boolean(manual) && (chosen === undefined || (isManual && isTooShort));

  const close = () => {
    setShowModal(false);
    setMotiveSelected(undefined);
    setTypeMotive(undefined);
  };
  const confirm = async () => {
    setIsRunning(true);
    try {
      await props.handleAction();
    } finally {
      setIsRunning(false);
    }
    close();
  };
  return (
    <XModal
      title={props.title}
      subtitle={props.subtitle}
      visible={props.showModal}
      closable={!isRunning}
      onClose={close}
      size="auto"
      actions={[
        {
          key: 'confirm',
          text: props.confirmButtonLabel ?? '',
          type: 'solid',
          disabled: isMissing || isRunning,
        },
      ]}
      onActionClick={confirm}
    >
      <XBox gap="m">
        <XText weight="bold">{props.optionsLabel}</XText>
        {options.map((label, position) => (
          <XOptionRadioButton
            // biome-ignore lint/suspicious/noArrayIndexKey: options are told apart by their position
            key={position}
            label={label}
            selected={position === props.motiveSelected}
            onChange={() => setMotiveSelected(position)}
          />
        ))}
        {isManual && (
          <div ref={scrollIntoView}>
            <XFormItem
              label="Qual é o motivo? (*)"
              error={isTooShort ? 'É necessário informar o motivo.' : undefined}
            >
              <XTextArea
                value={typeMotive ?? ''}
                maxLength={MAX_TEXT_LENGTH}
                onChange={({ target }) => setTypeMotive(target.value)}
              />
            </XFormItem>
          </div>
        )}
      </XBox>
    </XModal>
  );
}
