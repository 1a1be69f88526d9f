import { number2Currency } from '@mobile/ondra-br-common-components';
import { XBox, XCard, XText } from '@team_tovi/kelpa';
import { useProductFacts } from '../contexts/material-context';
import { readDecimal } from '../lookup/read-decimal';
import { quantityText } from '../product/quantity-text';

/** What everybody asks first: the price and the stock. */
export function MaterialDetailHeader() {
  const product = useProductFacts();
  return (
    <XBox orientation="horizontal" gap="m">
      <Figure caption="Preço" value={number2Currency(readDecimal(product.priceCurrent) ?? 0)} />
      <Figure
        caption="Estoque"
        value={quantityText(product.stockInventory, product.weightVariable, product.saleUnit)}
      />
    </XBox>
  );
}

const Figure = ({ caption, value }: { caption: string; value: string }) => (
  <XCard border="solid" radius="l" size="s">
    <XText fontSize={12} color="dim">
      {caption}
    </XText>
    <XText fontSize={8} weight="bold" lineHeight="title">
      {value}
    </XText>
  </XCard>
);
