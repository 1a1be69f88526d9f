import {
  InjectorClient,
  type ITaskCustomData,
  type TaskProduct,
} from '@mobile/ondra-br-common-components';
import { NO_ANSWER } from '@mobile/platform';

export type FollowUpKind = 'rg' | 'ae' | 'ee';

/** A task that follows from another. Lies on the device until the service has it. */
export interface NewTask {
  kind: FollowUpKind;
  product: TaskProduct;
  data: ITaskCustomData[FollowUpKind];
}

/**
 * Whether the service has the task: `open` if the product had one of that kind before, `refused` if another try would
 * change nothing, `unknown` if its answer was lost.
 */
export type Raised = 'created' | 'open' | 'refused' | 'failed' | 'unknown';

const TO_TRY_AGAIN = [401, 408, 429];

function outcomeOf(status: number): Raised {
  if (status < 400) return 'created';
  if (status === 409) return 'open';
  if (status === NO_ANSWER) return 'unknown';
  return status >= 500 || TO_TRY_AGAIN.includes(status) ? 'failed' : 'refused';
}

export async function raiseTask({ kind, product, data }: NewTask) {
  const { status, message } = await InjectorClient.create(product, kind, data);
  return { raised: outcomeOf(status), message };
}
