import { capitalize, type IQidItem, ProductItem } from '@mobile/ondra-br-common-components';
import { XBox, XCard, XTextInput } from '@team_tovi/kelpa';

interface MovedProductProps {
  item: IQidItem;
  type(text: string): void;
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
        <XTextInput
          value={item.qtdy ?? ''}
          placeholder="Insira a quantidade"
          inputMode={item.weightVariable ? 'decimal' : 'numeric'}
          onChange={(event) => type(event.target.value)}
          button={{ icon: 'trash-outline', label: 'Excluir', type: 'tonal', onClick: remove }}
        />
      </XBox>
    </XCard>
  );
}
