import type { ComponentProps } from 'react';
import { XTextInput } from './XTextInput';

interface NumberInputProps extends Omit<ComponentProps<typeof XTextInput>, 'button'> {
  /** Adds a button that opens the camera. */
  onScan?(): void;
}

/** A code or a quantity, typed or scanned. */
export function XNumberInput({ onScan, ...props }: NumberInputProps) {
  const button = { icon: 'camera-outline', label: 'Escanear código', disabled: props.disabled };
  return (
    <XTextInput
      icon="scan-outline"
      inputMode="numeric"
      {...props}
      button={onScan && { ...button, onClick: () => onScan() }}
    />
  );
}
