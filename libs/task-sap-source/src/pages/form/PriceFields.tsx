import { NumberField } from '@mobile/feature-kit';
import { PRICE } from '@mobile/platform';
import { XTextField } from '@team_tovi/kelpa';
import type { ChangeEvent } from 'react';
import { isCorrection, type Motive } from '../../constants/motives';
import { marginPercent } from '../../new-request/margin';
import styles from './PriceFields.module.css';

/** Who puts in ",5" as a whole has lost the rest on the way; who types it means R$ 0,50. */
function lacksReais({ target, nativeEvent }: ChangeEvent<HTMLInputElement>): boolean {
  const { data, inputType = '' } = nativeEvent as InputEvent;
  const isTyped = data?.length === 1 || inputType.startsWith('delete');
  return !isTyped && /^\D*[.,]\d/.test(target.value);
}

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
      <NumberField
        kind={PRICE}
        label={isCorrected ? 'Preço correto' : 'Preço sugerido'}
        placeholder="R$ "
        value={price}
        onChange={(typed, event) => change(lacksReais(event) ? '' : typed.replace(',', '.'))}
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
