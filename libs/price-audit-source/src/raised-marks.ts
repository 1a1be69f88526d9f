import { answerOf, Refused, unsettled, write } from '@mobile/feature-kit';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

/**
 * Marks on an audited item, which tell that a task was raised from it. The service keeps them. Until its list has a
 * mark, the device remembers it and sends it again with each new list.
 */

/** The mark of each kind of task. */
export const MARKS = { ee: 'TASK_EE', rg: 'TASK_RG', av: 'TASK_AV' } as const;

type Mark = (typeof MARKS)[keyof typeof MARKS];
type Options = IAuditedItem['options'];

const idOf = ({ _id, product }: IAuditedItem, mark: Mark) => ({
  storeId: product.STORE,
  subject: `audited ${_id}`,
  form: mark,
});

/** Whether the device remembers this mark, since no list of the service has had it yet. */
const isUnsent = (item: IAuditedItem, mark: Mark) => unsettled.find(idOf(item, mark)) !== undefined;
/** Forgets a mark that the service has, or has refused. */
const settle = (item: IAuditedItem, mark: Mark) =>
  unsettled.keep(idOf(item, mark), undefined, undefined);

/** Sends a mark to the service. After a failure the device still remembers it. */
async function send(item: IAuditedItem, mark: Mark): Promise<void> {
  const UPDATE_AT = clock.now().toISOString();
  try {
    await write({
      isOvertaken: { because: 'Marks are set, and never taken back' },
      find: { because: 'The mark is sent again until the list shows it' },
      send: async (to) =>
        answerOf(await to(AuditPriceClient).update(item._id, { [mark]: true, UPDATE_AT })),
    });
  } catch (error) {
    console.error('A task was not marked on its audited item: ', (error as Error).message);
    if (error instanceof Refused) await settle(item, mark);
  }
}

export const withMark = (item: IAuditedItem, mark: Mark): IAuditedItem => ({
  ...item,
  options: { ...item.options, [mark]: true },
});

/** Marks an item: first on the device, then at the service. */
export async function setMark(item: IAuditedItem, mark: Mark): Promise<void> {
  await unsettled.keep(idOf(item, mark), true, undefined);
  await send(item, mark);
}

/** Adds the marks that the service's item still lacks, and sends them again. */
export function withUnsentMarks(item: IAuditedItem): IAuditedItem {
  const has = (mark: keyof Options) => item.options?.[mark] === true;
  const remembered = Object.values(MARKS).filter((mark) => isUnsent(item, mark));
  for (const mark of remembered) void (has(mark) ? settle(item, mark) : send(item, mark));
  return remembered.reduce(withMark, item);
}
