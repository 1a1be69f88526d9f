import { LabelledValue } from '@mobile/feature-kit';
import { type IDiscountSale, number2Currency } from '@mobile/ondra-br-common-components';
import { formatDateOrEmpty } from '@mobile/platform';
import cart from '@phosphor-icons/core/duotone/shopping-cart-duotone.svg?url';
import { mapWithIndexKeys, XBox, XCard, XText } from '@team_tovi/kelpa';
import { storeCode } from '../discounts/store-code';
import { Picture } from './Picture';
import styles from './Purchases.module.css';

/** Bought at a discount in this period. */
export function Purchases({ sales }: { sales: IDiscountSale[] }) {
  if (!sales.length)
    return (
      <div className={styles.none}>
        <Picture src={cart} alt="" />
        <XText weight="bold" textAlign="center">
          Nenhuma compra efetuada no período atual
        </XText>
      </div>
    );
  return (
    <XBox gap="m">
      {mapWithIndexKeys(sales, (sale) => (
        <XCard border="shadow">
          <XBox gap="s">
            <LabelledValue label="Data de compra" bold>
              {formatDateOrEmpty(sale.DataC, 'DD/MM/YYYY')}
            </LabelledValue>
            <LabelledValue label="Unidades">
              {storeCode(sale.Loja)} | PDV {sale.Pdv}
            </LabelledValue>
            <LabelledValue label="Cupom">{sale.Cupom}</LabelledValue>
            <LabelledValue label="Preço de compra" bold>
              {number2Currency(sale.ValorCompra)}
            </LabelledValue>
            <LabelledValue label="Preço de desconto" color="turquoise">
              {number2Currency(sale.ValorDesconto)}
            </LabelledValue>
          </XBox>
        </XCard>
      ))}
    </XBox>
  );
}
