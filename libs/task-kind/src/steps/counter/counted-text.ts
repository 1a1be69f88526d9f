import type { ITask } from '@mobile/ondra-br-common-components';
import { formatQuantity } from '@mobile/platform';

type Counted = Pick<ITask, 'unit'> & { weight_variable?: boolean };

/** What was counted of a task's product: "3,500 kg". */
export const countedText = (amount: number, { weight_variable, unit }: Counted): string =>
  formatQuantity(amount, { weightVariable: weight_variable, unit: unit?.toLowerCase() });
