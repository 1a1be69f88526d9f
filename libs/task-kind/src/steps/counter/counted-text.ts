import type { ITask } from '@mobile/ondra-br-common-components';
import { quantityText } from '@mobile/platform';

type Counted = Pick<ITask, 'unit'> & { weight_variable?: boolean };

/** What was counted of a task's product: "3,500 kg". */
export const countedText = (amount: number, { weight_variable, unit }: Counted): string =>
  quantityText(amount, { weightVariable: weight_variable, unit: unit?.toLowerCase() });
