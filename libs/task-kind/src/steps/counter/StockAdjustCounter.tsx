import { float2weight } from '@mobile/ondra-br-common-components';
import { XTextField } from '@team_tovi/kelpa';
import { useLayoutEffect, useRef, useState } from 'react';
import { addLine, type CountLine, countOf, FIRST_LINE, readAmount, typeInto } from './count-lines';
import styles from './StockAdjustCounter.module.css';

interface StockAdjustCounterProps {
  /** Where the product is counted. */
  label: string;
  isWeightVariable: boolean;
  unitMeasurement?: string;
  /** Gets the new total, or nothing when all that was typed is gone. */
  onChange(total?: number): void;
}

/** Counts a product in one place, in as many amounts as the user finds there. */
export function StockAdjustCounter(props: StockAdjustCounterProps) {
  const { label, isWeightVariable, unitMeasurement, onChange } = props;
  const [lines, setLines] = useState([FIRST_LINE]);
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

  const change = (next: CountLine[]) => {
    setLines(next);
    onChange(countOf(next));
  };
  const buttonOf = ({ position, value }: CountLine) => {
    const disabled = readAmount(value) === 0;
    if (position !== lines.at(-1)?.position) {
      return {
        icon: 'trash-outline',
        label: 'Remover',
        type: 'tonal' as const,
        disabled,
        onClick: () => change(lines.filter((line) => line.position !== position)),
      };
    }
    if (!value) return undefined;
    return {
      icon: 'plus-outline',
      label: 'Adicionar',
      type: 'solid' as const,
      disabled,
      onClick: () => change(addLine(lines)),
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
            change(typeInto(lines, line.position, target.value, isWeightVariable))
          }
          onFocus={() => setFocused(line.position)}
          onBlur={() => setFocused(undefined)}
          button={buttonOf(line)}
        />
      ))}
    </fieldset>
  );
}
