import { NumberField } from '@mobile/feature-kit';
import { PRICE } from '@mobile/platform';
import { XFormItem, XTextField } from '@team_tovi/kelpa';
import styles from './PriceField.module.css';

interface PriceFieldProps {
  /** As typed. */
  price?: string;
  onChange(price?: string): void;
}

/** The competitor's price, in reais. */
export const PriceField = ({ price, onChange }: PriceFieldProps) => (
  <XFormItem label="Preço do Concorrente (*)">
    <div className={styles.root}>
      <XTextField className={styles.currency} value="R$" disabled />
      <NumberField
        className={styles.price}
        kind={PRICE}
        placeholder="Digite"
        value={price}
        onChange={(typed) => onChange(typed || undefined)}
      />
    </div>
  </XFormItem>
);
