import { Overtaken } from '@mobile/feature-kit';
import type { IPrintJob, ITask } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { sendLabels } from './send-labels';

const label = (hash: string) =>
  ({ hash, sku: hash, store: 'B031', type: 'ee', state: 'PENDING', current_price: 5 }) as ITask;

const jobsOf = (tasks: ITask[]): IPrintJob[] =>
  tasks.map((task) => ({ ...task, printer_type: 'mobile', quantity_labels_sent: 2 }));

/** The labels as the service has them, and the jobs that have reached a printer. */
function playPrinter(...labels: ITask[]) {
  const printed: IPrintJob[] = [];
  const line = { takes: true, breaks: false, isDead: false };
  const take = (job: IPrintJob) => {
    printed.push(job);
    Object.assign(labels.find(({ hash }) => hash === job.hash) ?? {}, job, { state: 'PROCESSING' });
  };
  playServices(({ body }) => {
    if (body.tasks) line.isDead = line.breaks;
    if (body.tasks && line.takes) body.tasks.forEach(take);
    return line.isDead ? { status: 504 } : { body: { result: labels } };
  });
  return { line, printed };
}

test.each([
  ['that arrived is not sent again', true],
  ['that did not arrive is sent again', false],
])('a label without an answer %s, also with others', async (_, takes) => {
  const { line, printed } = playPrinter(label('red'), label('white'));
  Object.assign(line, { takes, breaks: true });
  await expect(sendLabels([label('red')], jobsOf)).rejects.toThrow();
  Object.assign(line, { takes: true, breaks: false, isDead: false });
  expect(await sendLabels([label('red'), label('white')], jobsOf)).toHaveLength(2);
  expect(printed.map(({ hash }) => hash)).toEqual(['red', 'white']);
});

test('a label is printed with the price of now, and none that a colleague has printed', async () => {
  const red = { ...label('red'), current_price: 7 };
  const { printed } = playPrinter(red, { ...label('white'), state: 'PROCESSING' });
  await sendLabels([label('red'), label('white')], jobsOf);
  expect(printed).toMatchObject([{ hash: 'red', current_price: 7 }]);
  await expect(sendLabels([label('white')], jobsOf)).rejects.toThrow(Overtaken);
});
