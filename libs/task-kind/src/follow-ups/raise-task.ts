import { writeOnce } from '@mobile/feature-kit';
import {
  type CreatableKind,
  InjectorClient,
  type IStore,
  type ITask,
  type ITaskCreator,
  type ITaskCustomData,
  type TaskProduct,
} from '@mobile/ondra-br-common-components';
import { type IHttpResult, NO_ANSWER } from '@mobile/platform';

/** Restocking, stock adjustment and label: the kinds that an answer to another task can raise. */
export type FollowUpKind = 'rg' | 'ae' | 'ee';

/** A task to be raised. One that follows from another task stays on the device until the service has it. */
export interface NewTask<Kind extends CreatableKind = FollowUpKind> {
  kind: Kind;
  product: TaskProduct;
  data: ITaskCustomData[Kind];
  /** The user may have gone to another store since. */
  store: IStore | undefined;
  /** Who has asked for the task. If missing, whoever is signed in when it is raised. */
  creator?: ITaskCreator;
}

/**
 * What has become of a new task:
 * - `created`: the service has it.
 * - `open`: the product already had an open task of that kind.
 * - `refused`: another try would change nothing.
 * - `failed`: another try may help.
 * - `unknown`: the answer was lost, and the service may have it.
 */
export type RaiseOutcome = 'created' | 'open' | 'refused' | 'failed' | 'unknown';

const RETRYABLE_STATUSES = [401, 408, 429];

function outcomeOf(status: number): RaiseOutcome {
  if (status === NO_ANSWER) return 'unknown';
  if (status < 400) return 'created';
  if (status === 409) return 'open';
  return status >= 500 || RETRYABLE_STATUSES.includes(status) ? 'failed' : 'refused';
}

interface RaisedTask extends IHttpResult<ITask | undefined> {
  raised: RaiseOutcome;
}

/** All new tasks are raised here. Never throws an error: see `RaiseOutcome`. */
export async function raiseTask<Kind extends CreatableKind>({
  kind,
  product,
  data,
  store,
  creator,
}: NewTask<Kind>): Promise<RaisedTask> {
  const answer = await writeOnce(
    { because: 'The service refuses a second open task of a kind for one product' },
    (writeTo) => writeTo(InjectorClient).create(product, kind, data, store, creator),
  );
  return { ...answer, raised: outcomeOf(answer.status) };
}
