import { NumberField } from '@mobile/feature-kit';
import { capitalize, type IQidItem, ProductItem } from '@mobile/ondra-br-common-components';
import { formatQuantity, quantityKind } from '@mobile/platform';
import { XAlert, XBox, XCard } from '@team_tovi/kelpa';

interface MovedProductProps {
  item: IQidItem;
  /** The same product in the rows above, if it was counted there. */
  sameProductAbove?: IQidItem;
  onQuantityChange(quantity: string): void;
  onRemove(): void;
}

export function MovedProduct({
  item,
  sameProductAbove,
  onQuantityChange,
  onRemove,
}: MovedProductProps) {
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
        {sameProductAbove && (
          <XAlert
            type="info"
            title={`Já há ${formatQuantity(sameProductAbove.qtdy, sameProductAbove)} na lista. As quantidades serão somadas.`}
          />
        )}
        <NumberField
          kind={quantityKind(item.weightVariable)}
          value={item.qtdy}
          placeholder="Insira a quantidade"
          onChange={onQuantityChange}
          button={{ icon: 'trash-outline', label: 'Excluir', type: 'tonal', onClick: onRemove }}
        />
      </XBox>
    </XCard>
  );
}
