import { formatInputNumber, limitWeightLength } from '@mobile/ondra-br-common-components';
import { XFormItem, XTextField } from '@team_tovi/kelpa';
import styles from './PriceField.module.css';

interface PriceFieldProps {
  /** As it was typed. */
  price?: string;
  onChange(price?: string): void;
}

/** What the competitor's label says, in reais. */
export const PriceField = ({ price, onChange }: PriceFieldProps) => (
  <XFormItem label="Preço do Concorrente (*)">
    <div className={styles.root}>
      <XTextField className={styles.currency} value="R$" disabled />
      <XTextField
        className={styles.price}
        inputMode="decimal"
        placeholder="Digite"
        value={price?.replace('.', ',') ?? ''}
        onChange={({ target }) => {
          if (!limitWeightLength(5, 2, target.value)) return;
          onChange(formatInputNumber(target.value, true) || undefined);
        }}
      />
    </div>
  </XFormItem>
);
