import { clock, defineClient, type IHttpResult, path, type WritePermit } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IStore } from '../models';
import {
  buildTask,
  type CreatableKind,
  type ITaskCreator,
  type ITaskCustomData,
  isCreatable,
  type TaskProduct,
} from './build-task';
import type { ITask } from './records';
import SettingsClient from './settings-client';
import TasksClient from './tasks-client';
import UserClient from './user-client';

const service = defineClient({ baseUrl: secrets.TASK_CENTER_API, auth: 'bearer', via: 'shared' });

const refused = (status: number, message: string) => ({ status, data: undefined, message });

/** Status 409 means that the product already has an open task of that kind. */
async function create<Kind extends CreatableKind>(
  this: WritePermit,
  product: TaskProduct,
  type: Kind,
  customData = {} as ITaskCustomData[Kind],
  store: IStore | undefined = SettingsClient.get('STORE')?.Loja,
  creator: ITaskCreator | undefined = UserClient.asCreator(),
): Promise<IHttpResult<ITask | undefined>> {
  if (!creator || !store) return refused(405, 'Usuário ou loja não informados');
  if (!isCreatable(type)) return refused(403, 'Tipo não informado');
  let body: ReturnType<typeof buildTask>;
  try {
    body = buildTask(type, { product, customData, store, creator });
  } catch (error) {
    // No task can be made of what the services say about the product.
    return refused(400, (error as Error).message);
  }
  // With `check` the service first looks for an open task of this kind.
  return service.post(this, path`/v1/inject/${type}`, {
    query: { check: true },
    body,
    parse: TasksClient.readableTask,
  });
}

/** `today` and `todayDateString` are for modules that are built elsewhere. */
export default { create, today: clock.today, todayDateString: clock.todayDateString };
