import {
  type IScanResult,
  quantityChangeText,
  useNavigation,
  useRouteState,
} from '@mobile/feature-kit';
import { capitalize, HeaderProduct, type IOrderItem } from '@mobile/ondra-br-common-components';
import { formatDay, formatQuantity, isWeighed, parseNumber, quantityKind } from '@mobile/platform';
import { Facts, textTags } from '@mobile/task-kind';
import {
  XAlert,
  XBody,
  XBox,
  XButton,
  XCardCounter,
  XFooter,
  XModal,
  XPage,
} from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { type OpenedItem, useOrder } from '../contexts/order';
import { keyOf, withItem } from '../order/items';
import { SUPPLY_ROUTES } from '../order/supply-routes';
import { convertUnit, formatInOrderUnits, formatInStockUnits, toStockUnits } from '../order/units';

/** Five digits, as in the fields for other quantities. */
const MAX_AMOUNT = 99_999;

const supplyFacts = (item: IOrderItem) => [
  { label: 'Estoque', value: formatInStockUnits(item.store_stock, item) },
  {
    label: 'Emb. Reposição',
    value: `${convertUnit(item.unitOrder)} ${formatInStockUnits(item.conversion_factor, item)}`,
  },
  { label: 'Est. Segurança', value: formatInStockUnits(item.safety_stock, item) },
  {
    label: 'Venda Média/Dia',
    value: formatQuantity(parseNumber(item.average_sale) ?? 0, {
      // An average has decimals, also that of pieces.
      weightVariable: true,
      unit: convertUnit(item.unit_measurement),
    }),
  },
  { label: 'DDE', value: Math.trunc(parseNumber(item.dde) ?? 0) }, // the days for which the stock lasts
  { label: 'Quant. ATP', value: formatQuantity(item.amount_atp, item) }, // as it came, without a unit
  { label: 'Grupo de Compra', value: capitalize(item.section) ?? '' },
  { label: 'Promoção', value: item.is_promotion === 'SIM' ? 'Sim' : 'Não' },
  { label: 'Início', value: formatDay(item.start_promotion, '-') },
  { label: 'Fim', value: formatDay(item.end_promotion, '-') },
];

/** Asks how much of a product to order. */
export function OrderStoreItem() {
  const opened = useRouteState<IScanResult<OpenedItem>>()?.data;
  const { setSelectPreCollection } = useOrder();
  const { replace, back } = useNavigation();
  const [amount, setAmount] = useState(opened?.item.amount_collect ?? '0');
  const [isConfirming, setConfirming] = useState(false);
  const isMissing = !opened;
  useEffect(() => {
    if (isMissing) replace('/tools/order-store');
  }, [isMissing, replace]);
  if (!opened) return null;

  const { preCollection, isNew: isNewOrder } = opened;
  const item: IOrderItem = { ...opened.item, amount_collect: amount };
  const { store_collect: orderingStoreId } = item;
  /** The product as the order has it already. */
  const ordered = preCollection.items.find((other) => keyOf(other) === keyOf(item));
  const unit = convertUnit(item.unitOrder);
  const addToOrder = () => {
    setConfirming(false);
    setSelectPreCollection({ ...preCollection, items: withItem(preCollection.items, item) });
    if (isNewOrder) replace('/tools/order-store/collection');
    else void back();
  };
  return (
    <XPage>
      <HeaderProduct
        onBack={() => void back()}
        tags={textTags(orderingStoreId, 'Sugestão de Pedido Loja')}
        src={item.imageUrl}
        productDescription={capitalize(item.description_product)}
        descriptionLineClamp={2}
        ean={item.ean_product}
        sku={parseNumber(item.sku_product)}
        states={[SUPPLY_ROUTES[item.type_collect].tag]}
      />
      <XBody>
        <XBox gap="m">
          <Facts facts={supplyFacts(item)} />
          <XCardCounter
            editable
            showTrash
            title={`Quantidade${unit && ` (${unit})`}`}
            decimals={quantityKind(isWeighed({ ...item, unit: item.unitOrder })).maxDecimals}
            max={MAX_AMOUNT}
            count={parseNumber(amount) ?? 0}
            onChange={(count) => setAmount(String(count))}
          />
          <XAlert
            type="info"
            title={`Quantidade Pedido: ${amount && formatInStockUnits(toStockUnits(item), item)}`}
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          text={ordered ? 'Confirmar' : 'Continuar'}
          type="solid"
          size="xl"
          disabled={!((parseNumber(amount) ?? 0) > 0)}
          onClick={() => (ordered ? setConfirming(true) : addToOrder())}
        />
      </XFooter>
      <XModal
        visible={isConfirming}
        icon="alert-bold-filled"
        title="Você já solicitou este item"
        subtitle={
          ordered &&
          `Deseja modificar a quantidade? ${quantityChangeText(formatInOrderUnits(ordered), formatInOrderUnits(item))}`
        }
        actions={[{ key: '', text: 'Sim, modificar', type: 'solid' }]}
        onActionClick={addToOrder}
        onClose={() => setConfirming(false)}
      />
    </XPage>
  );
}
