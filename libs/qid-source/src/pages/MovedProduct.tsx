import { NumberField } from '@mobile/feature-kit';
import { capitalize, type IQidItem, ProductItem } from '@mobile/ondra-br-common-components';
import { quantityKind } from '@mobile/platform';
import { XBox, XCard } from '@team_tovi/kelpa';

interface MovedProductProps {
  item: IQidItem;
  type(quantity: string): void;
  remove(): void;
}

/** A product of a movement, and how much of it is moved. */
export function MovedProduct({ item, type, remove }: MovedProductProps) {
  return (
    <XCard>
      <XBox gap="m">
        <ProductItem
          src={item.imageUrl}
          productDescription={capitalize(item.description)}
          descriptionLineClamp={1}
          ean={item.ean}
          sku={item.sku}
        />
        <NumberField
          kind={quantityKind(item.weightVariable)}
          value={item.qtdy}
          placeholder="Insira a quantidade"
          onChange={type}
          button={{ icon: 'trash-outline', label: 'Excluir', type: 'tonal', onClick: remove }}
        />
      </XBox>
    </XCard>
  );
}
