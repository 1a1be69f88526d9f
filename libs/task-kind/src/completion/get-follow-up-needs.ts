import type { IStore, ITask } from '@mobile/ondra-br-common-components';
import type { Completion } from './completion';

/** What an answer tells. Follow-ups tell of the product; a label and a price change also tell the tills' price. */
export function getFollowUpNeeds<Task extends ITask>(
  record: Task,
  { raiseBefore = [], raiseAfter = [] }: Completion<Task>,
  store?: IStore,
): { product: boolean; price: boolean } {
  const asked = [...raiseBefore, ...raiseAfter].filter(({ when }) => when(record, store));
  // A new price isn't raised as a task: the user goes on to the form for it.
  const changesPrice = record.create_sap_task === true;
  return {
    product: changesPrice || asked.length > 0,
    price: changesPrice || asked.some(({ kind }) => kind === 'ee'),
  };
}
