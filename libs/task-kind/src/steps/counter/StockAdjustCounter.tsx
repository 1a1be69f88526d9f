import { NumberField } from '@mobile/feature-kit';
import { formatWeight, parseTypedNumber, quantityKind } from '@mobile/platform';
import { useLayoutEffect, useRef } from 'react';
import { addLine, type CountLine } from './count-lines';
import styles from './StockAdjustCounter.module.css';

interface StockAdjustCounterProps {
  /** Where the product is counted. */
  label: string;
  isWeightVariable: boolean;
  unitMeasurement?: string;
  /** The amounts so far, at first `NOTHING_COUNTED`. `countOf` adds them up. */
  lines: CountLine[];
  onChange(lines: CountLine[]): void;
}

/** Takes the count of a product in one place. The user may add it up from several amounts, one a line. */
export function StockAdjustCounter(props: StockAdjustCounterProps) {
  const { label, isWeightVariable, unitMeasurement, lines, onChange } = props;
  const fields = useRef<HTMLFieldSetElement>(null);
  const lineCount = useRef(lines.length);
  // After adding a line, the user types into it.
  useLayoutEffect(() => {
    if (lines.length > lineCount.current) {
      [...(fields.current?.querySelectorAll('input') ?? [])].at(-1)?.focus();
    }
    lineCount.current = lines.length;
  }, [lines.length]);

  /**
   * Once typed in, the last line has a button that adds another. Those above have one that removes them. Both are
   * disabled without an amount above 0.
   */
  const buttonOf = ({ position: id, value }: CountLine) => {
    const disabled = !parseTypedNumber(value);
    if (id !== lines.at(-1)?.position) {
      return {
        icon: 'trash-outline',
        label: 'Remover',
        type: 'tonal' as const,
        disabled,
        onClick: () => onChange(lines.filter((line) => line.position !== id)),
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
        <NumberField
          key={line.position}
          kind={quantityKind(isWeightVariable)}
          placeholder={`Digite a quantidade ${unitMeasurement ? `(${unitMeasurement})` : ''}`}
          value={line.value}
          formatUnfocused={
            isWeightVariable ? (value) => formatWeight(parseTypedNumber(value) ?? 0) : undefined
          }
          onChange={(value) =>
            onChange(
              lines.map((other) => (other.position === line.position ? { ...line, value } : other)),
            )
          }
          button={buttonOf(line)}
        />
      ))}
    </fieldset>
  );
}
