import {
  DEFAULT_STOCK_LOCATION,
  type IProduct,
  type IStore,
} from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import type { IMinimumStockRequest } from '../minimum-stock-request';

/**
 * A new request, still without a new minimum. An unknown stock is `NaN`: 0 would mean sold out.
 * @param origin the page that has opened the form, if it says so
 */
export const createNewRequest = (
  product: IProduct,
  store: Pick<IStore, 'id'>,
  origin = '',
): Partial<IMinimumStockRequest> & Pick<IMinimumStockRequest, 'sku' | 'ean' | 'store'> => ({
  store: store.id,
  origin,
  sku: String(product.sku ?? ''),
  ean: String(product.ean ?? ''),
  product_name: product.longName,
  product_img: product.imageUrl,
  unit: product.basicUnit,
  brand: product.brandName ?? '',
  sector: product.sectorValue ?? '',
  section: product.sectionValue ?? '',
  curve: product.curve,
  stock: parseNumber(product.stockInventory) ?? Number.NaN,
  current_price: parseNumber(product.priceCurrent) ?? Number.NaN,
  minimum_stock_current: product.actualMinimum || '0',
  minimum_stock_proposed: '',
  stock_origin: DEFAULT_STOCK_LOCATION,
  weight_variable: product.weightVariable ?? false,
  already_sale: product.salesHistory === '1',
  order_frequency: product.orderFrequency,
  forecast_value: product.forecastValue,
  break_qtdy: product.breakQuantity,
  packing_qtdy: product.packingQuantity,
  purchase_unit: product.purchaseUnit,
  daily_sales: parseNumber(product.averageMonthDailySale) ?? 0,
  internal_status: 'PENDING',
});

export type NewRequest = ReturnType<typeof createNewRequest>;
