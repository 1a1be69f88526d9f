import type { IPrintJob } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { sendLabels } from './send-labels';

const jobs = (...hashes: string[]) => hashes.map((hash) => ({ hash, store: 'B031' }) as IPrintJob);

/** A service that may take labels without saying so. */
function playPrinter({ takes, answers }: { takes: boolean; answers: boolean }) {
  const line = { takes, answers };
  const printed: string[] = [];
  playServices(({ path, body }) => {
    const asked: string[] = body.tasks?.map(({ hash }: IPrintJob) => hash) ?? [];
    if (line.takes) printed.push(...asked);
    if (!line.answers) return { status: 504 };
    if (path.includes('/ee/print')) return { body: {} };
    const sought: string[] = body.query.hash.$in;
    const pending = sought.filter((hash) => !printed.includes(hash));
    return { body: { result: pending.map((hash) => ({ hash })) } };
  });
  return { line, printed };
}

test.each([
  ['that arrived is not sent again', true],
  ['that did not arrive is sent again', false],
])('a label without an answer %s, also with others', async (_, takes) => {
  const { line, printed } = playPrinter({ takes, answers: false });
  expect(await sendLabels(jobs('red'))).toBe(false);
  expect(await sendLabels(jobs('red', 'white'))).toBe(false);
  Object.assign(line, { takes: true, answers: true });
  expect(await sendLabels(jobs('red', 'white'))).toBe(true);
  expect(printed.sort()).toEqual(['red', 'white']);
});
