import { XIcon } from '@team_tovi/kelpa';
import { useId } from 'react';
import './InputComponent.css';

interface InputComponentProps {
  label: string;
  type?: 'text' | 'tel' | 'number';
  value: string;
  placeholder?: string;
  /** How many characters fit in at most. For the type "number" it is also the largest number. */
  max?: string;
  /** Shows a scan icon before the text. The group wants this option, though no screen of this app uses it. */
  showicon?: boolean;
  showError?: boolean;
  showMessageError?: string;
  /**
   * While `isComposing`, the keyboard still has the word in hand. It would write the word twice if the text were changed
   * by then. The whole text comes once more when the keyboard is done.
   */
  onChange(text: string, isComposing: boolean): void;
}

/** A field of the receiving protocol. */
export function InputComponent(props: InputComponentProps) {
  const { label, type = 'text', max, showicon, showError } = props;
  const id = useId();
  return (
    <div className="protocol-input-container">
      <label htmlFor={id}>{label}</label>
      <div className="protocol-input-row">
        {showicon && <XIcon name="scan-outline" />}
        <input
          id={id}
          type={type}
          className={showicon ? 'protocol-icon' : undefined}
          value={props.value}
          placeholder={props.placeholder}
          min={0}
          max={max}
          maxLength={max ? Number(max) : undefined}
          aria-invalid={showError || undefined}
          aria-describedby={showError ? `${id}error` : undefined}
          autoComplete="off"
          autoCorrect="off"
          onChange={({ target, nativeEvent }) =>
            props.onChange(target.value, (nativeEvent as InputEvent).isComposing)
          }
          onCompositionEnd={({ currentTarget }) => props.onChange(currentTarget.value, false)}
        />
      </div>
      {showError && (
        <span id={`${id}error`} className="protocol-text-error">
          {props.showMessageError}
        </span>
      )}
    </div>
  );
}
