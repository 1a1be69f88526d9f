import { XBox, XModal, XOptionRadioButton } from '@team_tovi/kelpa';
import { useState } from 'react';

interface SelectModalProps {
  title: string;
  subtitle?: string;
  options: { label: string; value: string }[];
  value?: string;
  /** One of the options has to be marked. */
  required?: boolean;
  onChange(value: string): void;
  onClose(): void;
}

/** Asks for one of several values. Leaving the dialog changes nothing. */
export function SelectModal(props: SelectModalProps) {
  const { title, subtitle, options, required, onChange, onClose } = props;
  const [marked, setMarked] = useState(props.value ?? '');
  const isMarked = options.some(({ value }) => value === marked);

  function handleAction(key: string) {
    if (key === 'ok') onChange(marked);
    onClose();
  }
  return (
    <XModal
      visible
      title={title}
      subtitle={subtitle}
      actions={[
        { key: 'ok', text: 'Aplicar', type: 'solid', disabled: required && !isMarked },
        { key: 'nok', text: 'Voltar', type: 'outline' },
      ]}
      onActionClick={handleAction}
      onClose={onClose}
    >
      <XBox gap="m">
        {options.map(({ label, value }) => (
          <XOptionRadioButton
            key={value}
            label={label}
            selected={value === marked}
            onChange={() => setMarked(value)}
          />
        ))}
      </XBox>
    </XModal>
  );
}
