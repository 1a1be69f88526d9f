import { XTextField } from '@team_tovi/kelpa';
import { isCorrection, type Motive } from '../../constants/motives';
import { marginPercent } from '../../new-request/margin';
import { readPrice } from '../../new-request/read-typed';
import styles from './PriceFields.module.css';

interface PriceFieldsProps {
  price: string;
  pmz?: string;
  motive?: Motive;
  isManager: boolean;
  change(price: string): void;
}

/** The new price, and what would be earned with it. */
export function PriceFields({ price, pmz, motive, isManager, change }: PriceFieldsProps) {
  const isCorrected = isCorrection(motive);
  return (
    <div className={styles.root}>
      <XTextField
        type="currency"
        inputMode="numeric"
        label={isCorrected ? 'Preço correto' : 'Preço sugerido'}
        placeholder="R$ "
        maxNumber={999999}
        value={price.replace('.', ',')}
        onChange={({ target }) => change(readPrice(target.value, price))}
      />
      {(isManager || !isCorrected) && (
        <XTextField
          type="currency"
          label="Margem nova"
          disabled
          value={`${marginPercent(pmz, price) ?? '0.00'}%`}
        />
      )}
    </div>
  );
}
