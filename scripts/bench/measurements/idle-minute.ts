import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { LONG_LISTS, type LongList } from '../long-list';
import type { Measurement } from '../measurement';
import { createPhoneContext } from '../phone-context';

const MINUTE_MS = 60_000;

/** What React keeps of a drawn element, as far as it matters here. */
interface Fiber {
  type: unknown;
  memoizedProps: unknown;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

/**
 * Runs in the page, where React looks for its developer tools. `window.redraws` tells how many rows have been
 * drawn again.
 */
function countRedraws() {
  let redraws = 0;
  const visit = (fiber: Fiber) => {
    // Nothing below this element was drawn this time.
    if (!fiber.alternate || fiber.child === fiber.alternate.child) return;
    for (let it = fiber.child; it; it = it.sibling) {
      const isAgain = it.alternate && it.alternate.memoizedProps !== it.memoizedProps;
      if (it.type === 'li' && isAgain) redraws++;
      visit(it);
    }
  };
  const tools = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_: number, root: { current: Fiber }) => visit(root.current),
    onCommitFiberUnmount: () => {},
  };
  Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: tools, redraws: () => redraws });
}

async function measureRedraws(
  browser: Browser,
  sandbox: Sandbox,
  { address, buttonText, rowText }: LongList,
) {
  const context = await createPhoneContext(browser, sandbox);
  await context.addInitScript(countRedraws);
  await context.clock.install();
  const page = await context.newPage();
  await page.goto(address);
  await page.getByRole('button', { name: buttonText }).click();
  await page.getByText(rowText).first().waitFor();
  await page.clock.runFor(MINUTE_MS);
  await page.waitForLoadState('networkidle');
  const count = () => page.evaluate<number>('window.redraws()');
  const before = await count();
  await page.clock.runFor(MINUTE_MS);
  await page.waitForLoadState('networkidle');
  const after = await count();
  await context.close();
  return after - before;
}

export const measureIdleMinute: Measurement = async ({ browser, app, pageShell }) => {
  const count = await measureRedraws(browser, app, LONG_LISTS.app);
  return [
    {
      label: 'an idle minute with a list of 1,000 tasks open: rows drawn again',
      app: String(count),
      pageShell: String(await measureRedraws(browser, pageShell, LONG_LISTS.pageShell)),
      goal: 'none',
      isMet: count === 0,
    },
  ];
};
