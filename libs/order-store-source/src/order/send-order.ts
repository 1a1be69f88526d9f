import { type IOrderItem, OrderStoreClient } from '@mobile/ondra-br-common-components';
import { clock, NO_ANSWER } from '@mobile/platform';
import dayjs from 'dayjs';
import { VIAS } from './routes';
import { orderedAmount } from './units';

export interface RouteResult {
  via: IOrderItem['type_collect'];
  items: IOrderItem[];
  /** The order's number; nothing when there is none. */
  cod?: number;
  /** No answer came: the ERP may have the order. */
  isUnknown?: boolean;
}

async function sendRoute(
  via: IOrderItem['type_collect'],
  items: IOrderItem[],
): Promise<RouteResult> {
  const now = dayjs(clock.now()).subtract(3, 'hour');
  const { status, data } = await OrderStoreClient.create({
    items: items.map((item) => ({
      ...item,
      date_request: now.format('YYYYMMDD'),
      time_request: now.format('HH:mm:ss'),
      amount_collect: orderedAmount(item).toFixed(3),
    })),
  });
  const created = data?.ET_RETURN?.find(({ MESSAGE = '' }) =>
    MESSAGE.toLowerCase().includes('criada com sucesso'),
  );
  if (status < 400 && created) return { via, items, cod: Number.parseInt(created.MESSAGE_V1, 10) };
  return { via, items, isUnknown: status === NO_ANSWER };
}

/**
 * Sends an order way by way. What is created leaves the store's list before the next way is sent: an app that ends in
 * between must not order it again.
 */
export async function sendOrder(
  items: IOrderItem[],
  onCreated: (result: RouteResult) => Promise<unknown>,
): Promise<RouteResult[]> {
  const results: RouteResult[] = [];
  for (const via of VIAS) {
    const ofVia = items.filter(({ type_collect }) => type_collect === via);
    if (ofVia.length === 0) continue;
    const result = await sendRoute(via, ofVia);
    if (result.cod !== undefined) await onCreated(result);
    results.push(result);
  }
  return results;
}
