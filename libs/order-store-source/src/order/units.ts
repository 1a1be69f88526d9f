import type { IOrderItem } from '@mobile/ondra-br-common-components';
import { formatQuantity, parseNumber } from '@mobile/platform';

/** The ERP's units that a store knows by another name. */
const STORE_NAMES: Record<string, string> = {
  CS: 'CX',
  CSM: 'CXM',
  BUL: 'FD',
  PAK: 'PT',
  BAG: 'SC',
  ST: 'UN',
};

export const convertUnit = (unit = ''): string => STORE_NAMES[unit] ?? unit;

/** In the unit in which the store counts its stock. */
export const formatInStockUnits = (value: string | number | undefined, item: IOrderItem): string =>
  formatQuantity(parseNumber(value) ?? 0, {
    weightVariable: item.weightVariable,
    unit: convertUnit(item.unit_measurement),
  });

/** The ordered quantity, in the unit in which the user orders: mostly boxes. */
export const formatInOrderUnits = ({
  amount_collect,
  weightVariable,
  unitOrder,
}: IOrderItem): string =>
  formatQuantity(amount_collect, { weightVariable, unit: convertUnit(unitOrder) });

/**
 * How much is ordered, turned from boxes into stock units. Without a known size of the box it is 0, which the user sees
 * before they order. A guess could order too much.
 */
export const toStockUnits = ({ amount_collect, conversion_factor }: IOrderItem): number =>
  Number(((parseNumber(amount_collect) ?? 0) * (parseNumber(conversion_factor) ?? 0)).toFixed(3));
