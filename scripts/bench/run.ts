import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { startSandbox } from '../../sandbox';
import { formatTable } from './bench-result';
import { buildApp, buildPageShell } from './build';
import { fillRestockingList } from './long-list';
import type { Measurement } from './measurement';
import { measureCounting } from './measurements/count-invoice';
import { measureFirstFigures } from './measurements/first-figures';
import { measureIdleApprovals } from './measurements/idle-approvals';
import { measureIdleMinute } from './measurements/idle-minute';
import { measureLiveUpdates } from './measurements/live-updates';
import { measureMemory } from './measurements/memory';
import { measureOpeningList } from './measurements/open-list';
import { measureReport } from './measurements/report';
import { measureSalesFilter } from './measurements/sales-filter';
import { measureScan } from './measurements/scan';
import { measureScrolling } from './measurements/scroll-list';
import { measureStart } from './measurements/start';
import { measureTaskSummary } from './measurements/task-summary';

/**
 * `npm run bench`: measures the built app, and beside it a page with nothing but the shell that every such app needs.
 * Prints a table, and fails when a goal is missed.
 */

const MEASUREMENTS: Measurement[] = [
  measureStart,
  measureFirstFigures,
  measureOpeningList,
  measureScan,
  measureCounting,
  measureScrolling,
  measureLiveUpdates,
  measureIdleMinute,
  measureIdleApprovals,
  measureTaskSummary,
  measureReport,
  measureMemory,
  measureSalesFilter,
];

const folder = mkdtempSync(join(tmpdir(), 'bench-'));
async function serve(build: (outDir: string) => Promise<string>, name: string) {
  process.env.APP_DIR = await build(join(folder, name)); // read once, by `startSandbox`
  return startSandbox({ app: 'built', scale: 'busy' });
}
const app = await serve(buildApp, 'app');
fillRestockingList(app);
const pageShell = await serve(buildPageShell, 'page-shell');
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM_PATH,
  args: ['--disable-background-networking', ...(process.getuid?.() === 0 ? ['--no-sandbox'] : [])],
});

/** `npm run bench -- start report` measures these alone. */
const filters = process.argv.slice(2).map((name) => name.toLowerCase());
const selected = MEASUREMENTS.filter(
  ({ name }) => !filters.length || filters.some((part) => name.toLowerCase().includes(part)),
);
const results = [];
for (const measure of selected) results.push(...(await measure({ browser, app, pageShell })));

await browser.close();
await Promise.all([app.stop(), pageShell.stop()]);
rmSync(folder, { recursive: true });
console.log(`\n${formatTable(results)}\n`);
process.exit(results.some(({ isMet }) => isMet === false) ? 1 : 0);
