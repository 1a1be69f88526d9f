import { float2weight } from '@mobile/ondra-br-common-components';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

type Measured = Pick<IWholesaleAdjustment, 'weight_variable'>;

/** An amount of the task's product. */
export const quantityText = (
  amount: number,
  { weight_variable }: Measured,
  unit?: string | null,
): string => `${float2weight(amount, weight_variable)} ${unit ?? ''}`.trim();
