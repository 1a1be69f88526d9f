import { type SendOutcome, writeOnce } from '@mobile/feature-kit';
import {
  type IOrderAnswer,
  type IOrderItem,
  OrderStoreClient,
} from '@mobile/ondra-br-common-components';
import { clock, extractMessages, NO_ANSWER, recordWithLists } from '@mobile/platform';
import dayjs from 'dayjs';
import { ROUTE_CODES, type RouteCode } from './supply-routes';
import { toStockUnits } from './units';

/** What became of the part of an order that goes by one supply route. */
export interface SupplyRouteResult {
  route: RouteCode;
  items: IOrderItem[];
  /** The number of the created order, `NaN` where the ERP gives none. Absent when no order was created. */
  cod?: number;
  /** No answer came: the ERP may have the order. */
  isUnknown?: boolean;
  /** Why the ERP refused. One bad product may hold up all others of its route. */
  objections?: string[];
}

/** An order counts as created only when all its parts are. */
export function getSendOutcome(results: SupplyRouteResult[]): SendOutcome {
  if (results.some(({ isUnknown }) => isUnknown)) return 'unknown';
  return results.every(({ cod }) => cod !== undefined) ? 'created' : 'refused';
}

/** The ERP's messages. `undefined` where the answer has none, and so doesn't say what became of the order. */
const messagesIn = (answer: unknown) =>
  (recordWithLists('ET_RETURN')(answer) as Partial<IOrderAnswer> | undefined)?.ET_RETURN;

async function sendRoute(route: RouteCode, items: IOrderItem[]): Promise<SupplyRouteResult> {
  // Not `toStoreTime`: the ERP wants what the phone's own clock shows, minus three hours.
  const requestedAt = dayjs(clock.now()).subtract(3, 'hour');
  const { status, data, isUnsent } = await writeOnce(
    { because: 'The ERP lists no orders' },
    (writeTo) =>
      writeTo(OrderStoreClient).create({
        items: items.map((item) => ({
          ...item,
          date_request: requestedAt.format('YYYYMMDD'),
          time_request: requestedAt.format('HH:mm:ss'),
          amount_collect: toStockUnits(item).toFixed(3),
        })),
      }),
  );
  const messages = messagesIn(data);
  const created = messages?.find(({ MESSAGE }) =>
    String(MESSAGE).toLowerCase().includes('criada com sucesso'),
  );
  if (status < 400 && created)
    return { route, items, cod: Number.parseInt(created.MESSAGE_V1, 10) };
  // The call has reached nobody: the ERP has no order.
  if (isUnsent) return { route, items };
  return {
    route,
    items,
    isUnknown: status === NO_ANSWER || (status < 400 && !messages),
    objections: [...new Set(extractMessages(messages?.map(({ MESSAGE }) => MESSAGE)))],
  };
}

/**
 * Sends an order route by route, whatever becomes of the routes before. `onCreated` takes a created part off the device
 * before the next one is sent, or an app that ends in between would order it again.
 */
export async function sendOrder(
  items: IOrderItem[],
  onCreated: (result: SupplyRouteResult) => Promise<unknown>,
): Promise<SupplyRouteResult[]> {
  const results: SupplyRouteResult[] = [];
  for (const route of ROUTE_CODES) {
    const routeItems = items.filter(({ type_collect }) => type_collect === route);
    if (routeItems.length === 0) continue;
    const result = await sendRoute(route, routeItems);
    results.push(result);
    if (result.cod !== undefined) await onCreated(result);
  }
  return results;
}
