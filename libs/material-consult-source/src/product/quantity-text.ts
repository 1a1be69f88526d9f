import { float2weight } from '@mobile/ondra-br-common-components';
import { readDecimal } from '../lookup/read-decimal';

/** A quantity with its unit; "-" where the service sent none. */
export function quantityText(amount: unknown, isWeighed?: boolean, unit = ''): string {
  const quantity = readDecimal(amount);
  return quantity === undefined ? '-' : `${float2weight(quantity, isWeighed)} ${unit}`;
}
