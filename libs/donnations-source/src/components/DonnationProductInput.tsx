import { LabelledValue, NumberField } from '@mobile/feature-kit';
import type { IDonnationProduct } from '@mobile/ondra-br-common-components';
import { isWeighed, parseTypedNumber, quantityKind } from '@mobile/platform';
import { XBox, XCard } from '@team_tovi/kelpa';

interface DonnationProductInputProps {
  product: IDonnationProduct;
  setProduct(product: IDonnationProduct): void;
  handleAddProduct(): void;
}

/** Asks how much is given of the scanned product. */
export function DonnationProductInput(props: DonnationProductInputProps) {
  const { product, setProduct, handleAddProduct } = props;
  const { quantity, weightVariable, unit_measurement } = product;
  return (
    <XCard>
      <XBox gap="m">
        <LabelledValue bold label="Produto">
          {product.productDescription}
        </LabelledValue>
        <LabelledValue bold label="SKU">
          {product.sku}
        </LabelledValue>
        <NumberField
          label={`Quant. ${unit_measurement}`}
          placeholder="Insira a quantidade"
          kind={quantityKind(isWeighed({ weightVariable, unit: unit_measurement }))}
          value={quantity}
          onChange={(quantity) => setProduct({ ...product, quantity })}
          button={{
            icon: 'chevron-right-outline',
            label: 'Adicionar',
            disabled: !parseTypedNumber(quantity),
            onClick: handleAddProduct,
          }}
        />
      </XBox>
    </XCard>
  );
}
