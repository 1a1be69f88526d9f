import { float2weight } from '@mobile/ondra-br-common-components';
import { readNumber } from '@mobile/task-kind';

/** A quantity with its unit; "-" where the service sent none. */
export function quantityText(
  amount: Parameters<typeof readNumber>[0],
  isWeighed?: boolean,
  unit?: string | null,
): string {
  const quantity = readNumber(amount);
  return quantity === undefined ? '-' : `${float2weight(quantity, isWeighed)} ${unit ?? ''}`;
}
