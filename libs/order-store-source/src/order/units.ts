import type { IOrderItem } from '@mobile/ondra-br-common-components';
import { quantityText, readNumber } from '@mobile/platform';

/** The ERP's units that a store knows by another name. */
const SHOWN: Record<string, string> = {
  CS: 'CX',
  CSM: 'CXM',
  BUL: 'FD',
  PAK: 'PT',
  BAG: 'SC',
  ST: 'UN',
};

/** A unit of the ERP, as the store calls it. */
export const convertUnit = (unit = ''): string => SHOWN[unit] ?? unit;

/** A quantity as a text, in the unit in which the store counts its stock. */
export const inStockUnits = (value: string | number | undefined, item: IOrderItem): string =>
  quantityText(readNumber(value) ?? 0, {
    weightVariable: item.weightVariable,
    unit: convertUnit(item.unit_measurement),
  });

/** How much is ordered as a text, in the unit in which the user orders: mostly boxes. */
export const inOrderUnits = ({ amount_collect, weightVariable, unitOrder }: IOrderItem): string =>
  quantityText(amount_collect, { weightVariable, unit: convertUnit(unitOrder) });

/** How much is ordered, turned from boxes into stock units. */
export const orderedAmount = ({ amount_collect, conversion_factor }: IOrderItem): number =>
  Number(((readNumber(amount_collect) ?? 0) * (readNumber(conversion_factor) ?? 0)).toFixed(3));
