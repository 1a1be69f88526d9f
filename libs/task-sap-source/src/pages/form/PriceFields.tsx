import { NumberField } from '@mobile/feature-kit';
import { PRICE } from '@mobile/platform';
import { XTextField } from '@team_tovi/kelpa';
import type { ChangeEvent } from 'react';
import { marginPercent } from '../../new-request/margin';
import type { FieldsProps } from './MotiveFields';
import styles from './PriceFields.module.css';

/**
 * Whether a text such as ",5" was pasted. Then the reais before the comma are missing, and the field stays empty. Typed
 * key by key it means R$ 0,50.
 */
function lacksReais({ target, nativeEvent }: ChangeEvent<HTMLInputElement>): boolean {
  const { data, inputType = '', isComposing } = nativeEvent as InputEvent;
  const isTyped = isComposing || data?.length === 1 || inputType.startsWith('delete');
  return !isTyped && /^\D*[.,]\d/.test(target.value);
}

/** The new price, with the margin that results. */
export function PriceFields(props: FieldsProps & { correctsWrongPrice: boolean }) {
  const { typed, change, product, isManager, correctsWrongPrice } = props;
  const price = typed.suggestedPrice;
  return (
    <div className={styles.root}>
      <NumberField
        kind={PRICE}
        label={correctsWrongPrice ? 'Preço correto' : 'Preço sugerido'}
        placeholder="R$ "
        value={price}
        onChange={(text, event) =>
          // The field shows the point as a comma.
          change({ suggestedPrice: lacksReais(event) ? '' : text.replace(',', '.') })
        }
      />
      {isManager && (
        <XTextField
          // For figures: the kit has no type for percentages.
          type="currency"
          label="Margem nova"
          disabled
          value={`${marginPercent(product.pricePmz, price) ?? '0.00'}%`}
        />
      )}
    </div>
  );
}
