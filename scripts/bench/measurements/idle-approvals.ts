import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import type { ApprovalKind } from '../../../sandbox/services/approvals/approvals';
import type { Measurement } from '../measurement';
import { createPhoneContext } from '../phone-context';

const MINUTE_MS = 60_000;
/** The share of the minute for which the app may keep the processor busy. */
const MAX_BUSY_SHARE = 0.01;
const APPROVALS = 2000;

/** What tells the kinds apart in the names under which the device keeps them. */
const STORAGE_KEYS: Record<ApprovalKind, string> = {
  accountability: 'Acc',
  fb60: 'Fb',
  paymentProposal: 'Pp',
  purchaseMaintenance: 'Prm',
  purchaseOrder: 'Po',
  purchaseRequisition: 'PR',
  retail: 'Retail',
  sales: 'Sales',
};

/** What a busy manager's phone holds: the same few documents, again and again, with all their items. */
function createStoredApprovals(app: Sandbox) {
  const kinds = Object.entries(STORAGE_KEYS) as [ApprovalKind, string][];
  return kinds.map(([kind, key]) => {
    const seed = app.approvals('manager', kind);
    const PENDING = Array.from({ length: APPROVALS / kinds.length }, (_, index) => ({
      ...seed[index % seed.length],
      orderId: String(index),
    }));
    return [`CapacitorStorage.@approval${key}module`, JSON.stringify({ PENDING, DISCARTED: [] })];
  });
}

async function measureBusyShare(browser: Browser, app: Sandbox): Promise<number> {
  const context = await createPhoneContext(browser, app);
  await context.addInitScript((records) => {
    for (const [key = '', text = ''] of records) localStorage.setItem(key, text);
  }, createStoredApprovals(app));
  await context.clock.install();
  const page = await context.newPage();
  await page.goto('/');
  await page.getByText('Central de Aprovações').waitFor();
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');
  /** How long the page has worked since its start, in ms, once another minute is over. */
  const getWorkAfterMinute = async () => {
    await page.clock.runFor(MINUTE_MS);
    await page.waitForLoadState('networkidle');
    const { metrics } = await session.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0) * 1000;
  };
  // The work of the start belongs to the first minute, and doesn't count.
  const before = await getWorkAfterMinute();
  const after = await getWorkAfterMinute();
  await context.close();
  return (after - before) / MINUTE_MS;
}

export const measureIdleApprovals: Measurement = async ({ browser, app }) => {
  const share = await measureBusyShare(browser, app);
  return [
    {
      label: `an idle minute with ${APPROVALS} approvals on the device`,
      app: `${(share * 100).toFixed(1)} %`,
      pageShell: '',
      goal: `at most ${MAX_BUSY_SHARE * 100} % of the processor`,
      isMet: share <= MAX_BUSY_SHARE,
    },
  ];
};
