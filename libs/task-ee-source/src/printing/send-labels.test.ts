import { ConflictError } from '@mobile/feature-kit';
import type { IPrintJob, ITask } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { playTaskService } from '../../../common-components/testing/play-task-service';
import { sendLabels } from './send-labels';

const label = (hash: string) =>
  ({ hash, sku: hash, store: 'B031', type: 'ee', state: 'PENDING', current_price: 5 }) as ITask;

const jobsOf = (tasks: ITask[]): IPrintJob[] =>
  tasks.map((task) => ({ ...task, printer_type: 'mobile', quantity_labels_sent: 2 }));

/** The labels that were sent to a printer, in order. */
const sentLabels = ({ writes }: ReturnType<typeof playTaskService>): IPrintJob[] =>
  writes.flatMap(({ body }) => body.tasks);

test.each([
  ['is not sent again if the service has it', true, ['red', 'white']],
  ['is sent again if the service lacks it', false, ['red', 'red', 'white']],
])('a label whose answer was lost %s', async (_, isProcessed, sent) => {
  const service = playTaskService(label('red'), label('white'));
  // The line dies with the first label.
  service.failWhen(() => (service.writes.length > 0 ? { status: 504, isProcessed } : undefined));
  await expect(sendLabels([label('red')], jobsOf)).rejects.toThrow();
  service.failWhen(() => undefined);
  expect(await sendLabels([label('red'), label('white')], jobsOf)).toHaveLength(2);
  expect(sentLabels(service).map(({ hash }) => hash)).toEqual(sent);
});

test('labels are printed with the current price, except those that a colleague has printed', async () => {
  const red = { ...label('red'), current_price: 7 };
  const service = playTaskService(red, { ...label('white'), state: 'PROCESSING' });
  await sendLabels([label('red'), label('white')], jobsOf);
  expect(sentLabels(service)).toMatchObject([{ hash: 'red', current_price: 7 }]);
  await expect(sendLabels([label('white')], jobsOf)).rejects.toThrow(ConflictError);
});
