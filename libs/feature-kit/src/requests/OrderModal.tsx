import { XBox, XModal, XOptionRadioButton } from '@team_tovi/kelpa';
import { useState } from 'react';

interface OrderModalProps {
  options: { value: string; label: string }[];
  order: string;
  choose(order: string): void;
  close(): void;
}

/** Asks in which order the list is to be. Closing it changes nothing. */
export function OrderModal({ options, order, choose, close }: OrderModalProps) {
  const [chosen, setChosen] = useState(order);
  return (
    <XModal
      visible
      size="auto"
      title="Ordernar por"
      actions={[{ key: 'confirm', text: 'Guardar', type: 'solid', disabled: chosen === order }]}
      onActionClick={() => {
        choose(chosen);
        close();
      }}
      onClose={close}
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
