import { float2weight } from '@mobile/ondra-br-common-components';
import type { IStockAdjustment } from '../stock-adjustment';

type Measured = Pick<IStockAdjustment, 'weight_variable' | 'unit'>;

/** An amount of the task's product, in its unit. */
export const quantityText = (amount: number, { weight_variable, unit }: Measured): string =>
  `${float2weight(amount, weight_variable)} ${unit?.toLowerCase() ?? ''}`.trim();
