import { LabelledValue } from '@mobile/feature-kit';
import {
  formatInputNumber,
  type IDonnationProduct,
  limitWeightLength,
} from '@mobile/ondra-br-common-components';
import { XBox, XCard, XTextInput } from '@team_tovi/kelpa';
import { amountOf } from '../donation/new-donation';

interface DonnationProductInputProps {
  product: IDonnationProduct;
  setProduct(product: IDonnationProduct): void;
  handleAddProduct(): void;
}

/** How much is given of what was just scanned. */
export function DonnationProductInput(props: DonnationProductInputProps) {
  const { product, setProduct, handleAddProduct } = props;
  const { quantity = '', weightVariable, unit_measurement } = product;
  return (
    <XCard>
      <XBox gap="m">
        <LabelledValue bold label="Produto">
          {product.productDescription}
        </LabelledValue>
        <LabelledValue bold label="SKU">
          {product.sku}
        </LabelledValue>
        <XTextInput
          label={`Quant. ${unit_measurement}`}
          placeholder="Insira a quantidade"
          inputMode={weightVariable ? 'decimal' : 'numeric'}
          value={quantity}
          onChange={({ target }) => {
            if (!limitWeightLength(5, 3, target.value)) return;
            setProduct({ ...product, quantity: formatInputNumber(target.value, weightVariable) });
          }}
          button={{
            icon: 'chevron-right-outline',
            label: 'Adicionar',
            disabled: amountOf(quantity) <= 0,
            onClick: handleAddProduct,
          }}
        />
      </XBox>
    </XCard>
  );
}
