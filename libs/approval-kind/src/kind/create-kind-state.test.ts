import { expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { erpApprovals } from '../approvals/erp-approvals';
import type { ApprovalKindSettings } from './approval-kind-settings';
import { createKindState } from './create-kind-state';

interface Invoice {
  orderId: string;
  category: string;
}

const invoices = erpApprovals<Invoice>({ name: 'fb60', cacheKey: '@testLost' });
const fico = { url: 'http://localhost/svc/fico', apiKey: 'key', country: 'br' };
const notices: string[] = [];
const HOUR = 3_600_000;

vi.mock('@team_tovi/kelpa', () => ({
  Api: {
    loading: { show: async () => {}, hide: () => {} },
    snackbar: { open: ({ text }: { text: string }) => notices.push(text) },
  },
}));

let waiting: Invoice[];
let isDown: boolean;
let calls: ReturnType<typeof playServices>;

/** The list of a user whose line breaks at the first decision. Only the decision on the first document arrives. */
async function openList() {
  vi.stubGlobal('document', new EventTarget());
  vi.stubGlobal('window', { history: {} });
  onTestFinished(() => {
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });
  waiting = ['1', '2'].map((orderId) => ({ orderId, category: 'fb60' }));
  isDown = false;
  calls = playServices(({ method }) => {
    if (method === 'POST') {
      waiting = waiting.filter(({ orderId }) => orderId !== '1');
      isDown = true;
    }
    if (isDown) throw new Error('the line is dead');
    return { body: waiting };
  });
  await invoices.shared.initModule('MARAUJO', fico, true);
  const list = createKindState({
    approvals: invoices,
    family: 'erp',
    decisions: {},
    failure: 'Erro',
  } as unknown as ApprovalKindSettings<Invoice>);
  await list.enter('list', 'MARAUJO');
  vi.useFakeTimers();
  const [first, second] = list.state.get().approvals;
  return { ...list, first, second };
}

test('if nobody knows whether a decision has arrived, the user is told so, and the app asks until the line is back', async () => {
  const { state, openQuestion, confirm, first } = await openList();
  const leave = vi.fn();
  openQuestion({ action: 'approve', approval: first, leave });
  const end = confirm();
  // By then the app has waited in vain for the service to tell what became of the decision.
  await vi.advanceTimersByTimeAsync(40_000);
  expect(state.get().modalError).toMatch(/^Erro\. A decisão pode ter sido registrada/);

  await vi.advanceTimersByTimeAsync(HOUR);
  // The app waits twice as long before each further question, so that an hour without a line takes few calls.
  expect(calls.length).toBeLessThan(15);
  isDown = false;
  await vi.advanceTimersByTimeAsync(HOUR);
  await end;
  expect(state.get().modalError).toBeUndefined();
  expect(leave).toHaveBeenCalled();
  expect(await invoices.shared.pendings()).toEqual(waiting);
});

test('when the service tells what became of one document, the error message about the next one stays', async () => {
  const { state, openQuestion, confirm, first, second } = await openList();
  for (const approval of [first, second]) {
    openQuestion({ action: 'approve', approval });
    void confirm();
    await vi.advanceTimersByTimeAsync(40_000);
  }
  isDown = false;
  await vi.advanceTimersByTimeAsync(HOUR);
  expect(await invoices.shared.pendings()).toEqual([second]);
  expect(state.get().modalError).toMatch(/^Erro/);
});
