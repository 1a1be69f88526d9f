import type { KeyboardEvent } from 'react';
import { XButtonIcon } from '../actions';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import { FieldBox, fieldClass } from './FieldBox';
import { useCaretSafeInput } from './use-caret-safe-input';
import styles from './XCardScan.module.css';
import { useFormItem } from './XFormItem';

interface CardScanProps extends RootProps {
  value: string;
  onChange(text: string): void;
  placeholder?: string;
  size?: 's';
  inputMode?: 'text' | 'numeric' | 'decimal';
  disabled?: boolean;
  /** False hides the camera's button, which is there even without `onScan`. */
  showScan?: boolean;
  onScan?(): void;
  /** Looks the typed code up, from a button of its own or the keyboard's Enter. */
  onSubmit?(): void;
}

/** A card for one code, typed or scanned. */
export function XCardScan(props: CardScanProps) {
  const { value, onChange, disabled, showScan = true, onScan, onSubmit } = props;
  const { fieldProps } = useFormItem();
  const { textProps } = useCaretSafeInput<HTMLInputElement>(value, (event) =>
    onChange(event.target.value),
  );
  const submitOnEnter = (event: KeyboardEvent) => {
    if (event.key === 'Enter' && !event.repeat) onSubmit?.();
  };
  const search = onSubmit && (
    <XButtonIcon
      size="s"
      icon="search-outline"
      type="tonal"
      label="Pesquisar"
      disabled={disabled}
      onClick={() => onSubmit()}
    />
  );
  const scan = showScan && (
    <XButtonIcon
      size="s"
      icon="camera-outline"
      type="solid"
      label="Escanear código"
      disabled={disabled}
      onClick={() => onScan?.()}
    />
  );
  return (
    <div {...rootProps(props, styles.root)}>
      <FieldBox
        icon="scan-outline"
        // Larger than other fields, unless it shall be small.
        size={props.size === 's' ? undefined : 'l'}
        disabled={disabled}
        end={
          <>
            {search}
            {scan}
          </>
        }
      >
        <input
          {...fieldProps}
          {...textProps}
          type="text"
          className={fieldClass}
          placeholder={props.placeholder}
          inputMode={props.inputMode}
          enterKeyHint={onSubmit && 'search'}
          disabled={disabled}
          autoComplete="off"
          autoCorrect="off"
          onKeyDown={submitOnEnter}
        />
      </FieldBox>
    </div>
  );
}
