import { answerOf, Refused, unsettled, write } from '@mobile/feature-kit';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

export const MARKS = { ee: 'TASK_EE', rg: 'TASK_RG', av: 'TASK_AV' } as const;

/** Tells which kind of task was raised from an item. */
type Mark = (typeof MARKS)[keyof typeof MARKS];
type Options = IAuditedItem['options'];

const idOf = ({ _id, product }: IAuditedItem, mark: Mark) => ({
  storeId: product.STORE,
  subject: `audited ${_id}`,
  form: mark,
});

const isOwed = (item: IAuditedItem, mark: Mark) => unsettled.find(idOf(item, mark)) !== undefined;
const settle = (item: IAuditedItem, mark: Mark) =>
  unsettled.keep(idOf(item, mark), undefined, undefined);

async function send(item: IAuditedItem, mark: Mark): Promise<void> {
  const UPDATE_AT = clock.now().toISOString();
  try {
    await write({
      isOvertaken: { because: 'A mark is only ever set' },
      find: { because: 'The list tells whether the item has it, and it is sent until then' },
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

/** The device knows of the mark until the service's list does. */
export async function setMark(item: IAuditedItem, mark: Mark): Promise<void> {
  await unsettled.keep(idOf(item, mark), true, undefined);
  await send(item, mark);
}

/** An item with the marks that the service's list doesn't have yet. They are sent again. */
export function withOwedMarks(item: IAuditedItem): IAuditedItem {
  const has = (mark: keyof Options) => item.options?.[mark] === true;
  const owed = Object.values(MARKS).filter((mark) => isOwed(item, mark));
  for (const mark of owed) void (has(mark) ? settle(item, mark) : send(item, mark));
  return owed.reduce(withMark, item);
}
