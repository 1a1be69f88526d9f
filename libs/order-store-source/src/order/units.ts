import type { IOrderItem } from '@mobile/ondra-br-common-components';
import { quantityText, readNumber } from '@mobile/platform';

const SHOWN: Record<string, string> = {
  CS: 'CX',
  CSM: 'CXM',
  BUL: 'FD',
  PAK: 'PT',
  BAG: 'SC',
  ST: 'UN',
};

/** The ERP's units, as the store calls them. */
export const convertUnit = (unit = ''): string => SHOWN[unit] ?? unit;

/** In the units in which the store counts its stock. */
export const inStockUnits = (value: string | number | undefined, item: IOrderItem): string =>
  quantityText(readNumber(value) ?? 0, {
    weightVariable: item.weightVariable,
    unit: convertUnit(item.unit_measurement),
  });

/** How much is ordered, as the user counts it. */
export const inOrderUnits = ({ amount_collect, weightVariable, unitOrder }: IOrderItem): string =>
  quantityText(amount_collect, { weightVariable, unit: convertUnit(unitOrder) });

/** How much is ordered, in stock units: the user counts boxes. */
export const orderedAmount = ({ amount_collect, conversion_factor }: IOrderItem): number =>
  Number(((readNumber(amount_collect) ?? 0) * (readNumber(conversion_factor) ?? 0)).toFixed(3));
