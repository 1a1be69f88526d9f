import { XBox, XModal, XOptionRadioButton } from '@team_tovi/kelpa';
import { useState } from 'react';

interface SortModalProps {
  options: { value: string; label: string }[];
  order: string;
  onChange(order: string): void;
  onClose(): void;
}

/** Asks in which order the list is to be. Closing it changes nothing. */
export function SortModal({ options, order, onChange, onClose }: SortModalProps) {
  const [chosen, setChosen] = useState(order);
  return (
    <XModal
      visible
      size="auto"
      title="Ordernar por"
      actions={[{ key: 'confirm', text: 'Guardar', type: 'solid', disabled: chosen === order }]}
      onActionClick={() => {
        onChange(chosen);
        onClose();
      }}
      onClose={onClose}
    >
      <XBox gap="s">
        {options.map(({ value, label }) => (
          <XOptionRadioButton
            key={value}
            label={label}
            selected={value === chosen}
            onChange={() => setChosen(value)}
          />
        ))}
      </XBox>
    </XModal>
  );
}
