import { float2weight } from '@mobile/ondra-br-common-components';
import { XTextField } from '@team_tovi/kelpa';
import { useLayoutEffect, useRef, useState } from 'react';
import { addLine, type CountLine, readAmount, typeInto } from './count-lines';
import styles from './StockAdjustCounter.module.css';

interface StockAdjustCounterProps {
  /** Where the product is counted. */
  label: string;
  isWeightVariable: boolean;
  unitMeasurement?: string;
  /** Begins as `NOTHING_COUNTED`; `countOf` adds them up. */
  lines: CountLine[];
  onChange(lines: CountLine[]): void;
}

/** Counts a product in one place, in as many amounts as the user finds there. */
export function StockAdjustCounter(props: StockAdjustCounterProps) {
  const { label, isWeightVariable, unitMeasurement, lines, onChange } = props;
  const [focused, setFocused] = useState<number>();

  const fields = useRef<HTMLFieldSetElement>(null);
  const known = useRef(lines.length);
  // Whoever adds a line types into it next.
  useLayoutEffect(() => {
    if (lines.length > known.current) {
      [...(fields.current?.querySelectorAll('input') ?? [])].at(-1)?.focus();
    }
    known.current = lines.length;
  }, [lines.length]);

  const buttonOf = ({ position, value }: CountLine) => {
    const disabled = readAmount(value) === 0;
    if (position !== lines.at(-1)?.position) {
      return {
        icon: 'trash-outline',
        label: 'Remover',
        type: 'tonal' as const,
        disabled,
        onClick: () => onChange(lines.filter((line) => line.position !== position)),
      };
    }
    if (!value) return undefined;
    return {
      icon: 'plus-outline',
      label: 'Adicionar',
      type: 'solid' as const,
      disabled,
      onClick: () => onChange(addLine(lines)),
    };
  };
  return (
    <fieldset ref={fields} className={styles.root}>
      <legend>{label}</legend>
      {lines.map((line) => (
        <XTextField
          key={line.position}
          inputMode={isWeightVariable ? 'decimal' : 'numeric'}
          placeholder={`Digite a quantidade ${unitMeasurement ? `(${unitMeasurement})` : ''}`}
          value={
            isWeightVariable && line.value && focused !== line.position
              ? float2weight(readAmount(line.value), true)
              : line.value
          }
          onChange={({ target }) =>
            onChange(typeInto(lines, line.position, target.value, isWeightVariable))
          }
          onFocus={() => setFocused(line.position)}
          onBlur={() => setFocused(undefined)}
          button={buttonOf(line)}
        />
      ))}
    </fieldset>
  );
}
