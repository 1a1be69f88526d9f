import { unwrap, writeOnce } from '@mobile/feature-kit';
import type { RaisableKind } from '@mobile/material-consult-source';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

/** The service has no mark for a stock adjustment (`ae`). */
const MARKS = { ae: undefined, ee: 'TASK_EE', rg: 'TASK_RG', av: 'TASK_AV' } as const;

/** Marks an audited item: a task was raised from it. If that fails, only the mark is missing, so nobody is told. */
export async function markTaskRaised({ _id }: IAuditedItem, kind: RaisableKind): Promise<void> {
  const mark = MARKS[kind];
  if (!mark) return;
  const UPDATE_AT = clock.now().toISOString();
  await writeOnce(
    { because: 'A mark that is set twice, or missing, does no harm' },
    async (writeTo) =>
      unwrap(await writeTo(AuditPriceClient).update(_id, { [mark]: true, UPDATE_AT })),
  ).catch((error: Error) =>
    console.error('A task was not marked on its audited item: ', error.message),
  );
}
