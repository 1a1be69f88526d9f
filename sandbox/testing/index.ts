/**
 * Browser tests with a whole world of their own: the services, played by the sandbox and started again from their
 * seed before each test, the built app, and the phone under it. A test opens the app signed in as the store manager;
 * `test.use({ person: 'checker' })` changes who, `platform: 'android'` the device, `now` the time everywhere.
 */

import type { BrowserContext, Page, TestInfo } from '@playwright/test';
import { test as base, expect } from '@playwright/test';
import type { PersonName } from '../group/people';
import { type Sandbox, startSandbox } from '../index';
import type { Scale } from '../server/world';
import { Phone, type Platform, USER_AGENTS } from './phone';
import { createSignedInStorage } from './signed-in';

export type { Page } from '@playwright/test';
export type { ReceivedRequest } from '../server/service';
export { allowStorage } from './allow-storage';
export { button, clickButton } from './buttons';
export { clearDatabases } from './clear-databases';
export { countApprovals } from './count-approvals';
export { countStored } from './count-stored';
export { goOfflineBriefly } from './go-offline-briefly';
export { isUncovered, PHONES_WITH_KEYBOARD, showKeyboard } from './keyboard';
export { prepareDatabaseLoss } from './prepare-database-loss';
export { sleepUntil } from './sleep-until';
export { smallestFontSize } from './smallest-font-size';
export { dragFinger, swipe } from './swipe';
export { switchUser } from './switch-user';
export { INPUT_METHODS, typeInto } from './type-into';
export { waitForIdle } from './wait-for-idle';
export type { Phone };
export { expect };

interface WorkerFixtures {
  sandbox: Sandbox;
  /** How much the main store has to do. */
  scale: Scale;
}

interface Fixtures {
  /** Who is signed in; null for a new phone, on which the app was never opened. */
  person: PersonName | null;
  /** The id of the chosen store, if it isn't the person's own. */
  store: string | undefined;
  /** What the app finds among its settings, beside the usual. */
  settings: Record<string, unknown>;
  /** Modules that the build leaves off, and this device has on. */
  modulesOn: readonly string[];
  /** A phone answers the app's plugins; a browser has none. */
  platform: Platform;
  /** The time at the start of the test, on the device and in the services; the real one when missing. */
  now: string | undefined;
  phone: Phone;
  open(address?: string): Promise<void>;
  /** Runs for every test, without being asked for. */
  noPageErrors: undefined;
}

/** The newer of two pages, while one gives way to the other: a button that both have can't be told apart. */
const NEXT_PAGE = '.ion-page:not(.ion-page-hidden) ~ .ion-page:not(.ion-page-hidden)';

/**
 * Playwright plays the time by several scripts in the page. Sometimes one is left from the test before, and fails with
 * this error, since the others are gone.
 */
const STALE_PLAYWRIGHT_ERROR = /reading 'controller'\)\n +at <anonymous>/;

export const test = base.extend<Fixtures, WorkerFixtures>({
  sandbox: [
    async ({ scale }, use) => {
      const sandbox = await startSandbox({ app: 'built', scale });
      await use(sandbox);
      await sandbox.stop();
    },
    { scope: 'worker' },
  ],

  scale: ['normal', { option: true, scope: 'worker' }],
  person: ['manager', { option: true }],
  store: [undefined, { option: true }],
  settings: [{}, { option: true }],
  modulesOn: [[], { option: true }],
  platform: ['web', { option: true }],
  now: [undefined, { option: true }],

  baseURL: ({ sandbox }, use) => use(sandbox.url),

  userAgent: ({ platform, userAgent }, use) => use(USER_AGENTS[platform] ?? userAgent),

  context: async ({ context, sandbox, person, store, settings, modulesOn, now }, use, info) => {
    // Only now is the page of the test before gone, whose last calls would count as this test's.
    sandbox.reset(now);
    if (now) await context.clock.install({ time: now });
    const stored = person ? createSignedInStorage(sandbox.world, person, store) : { settings: {} };
    const records = {
      ...stored,
      settings: { ...stored.settings, ...settings },
      '@modulesOn': modulesOn,
    };
    await context.addInitScript(seedStorage, records);
    await context.addInitScript(limitIdleCallbacks);
    await context.addInitScript(takeTapsAtOnce);
    await use(context);
    // Playwright's own `only-on-failure` takes screenshots of each test.
    if (info.status !== info.expectedStatus) await takeScreenshots(context, info);
  },

  noPageErrors: [
    async ({ context }, use) => {
      const errors: string[] = [];
      context.on('weberror', (event) => {
        const error = event.error().stack || String(event.error());
        if (!STALE_PLAYWRIGHT_ERROR.test(error)) errors.push(error);
      });
      await context.addInitScript(throwPolicyViolations);
      await use(undefined);
      expect(errors, 'errors that nobody caught on a page').toEqual([]);
    },
    { auto: true },
  ],

  page: async ({ page }, use) => {
    await forgetHistory(page);
    // While one page gives way to the next, a test has to wait. Playwright takes no step before the thing is gone for
    // which a handler is registered, so this one has nothing to do. The drivers of other engines may lack handlers.
    await page.addLocatorHandler?.(page.locator(NEXT_PAGE).first(), async () => {});
    await use(page);
  },

  phone: [
    async ({ page, context, platform }, use) => {
      const phone = new Phone(page, platform);
      if (platform !== 'web') await phone.install(context);
      await use(phone);
    },
    { auto: true },
  ],

  open: async ({ page }, use) => use(async (address = '/') => void (await page.goto(address))),
});

async function takeScreenshots(context: BrowserContext, info: TestInfo): Promise<void> {
  for (const [index, page] of context.pages().entries()) {
    const path = info.outputPath(`screen-${index + 1}.png`);
    await page.screenshot({ path, timeout: 5000 }).catch(() => {});
  }
}

/**
 * The tests of a worker share one context (`reuseContext` in `playwright.config.ts`), since its processes keep what
 * they have compiled. Playwright empties it before each test, but leaves the way back to the pages of the test before.
 */
async function forgetHistory(page: Page): Promise<void> {
  // Other engines have a new page for each test, and no such command.
  if ((await page.evaluate(() => history.length)) < 2) return;
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.resetNavigationHistory');
  await browser.detach();
}

/** Runs in the page: makes an error of whatever its content security policy forbids. */
function throwPolicyViolations() {
  const hasHandler = (target: EventTarget | null) =>
    target instanceof Element && target.getAttributeNames().some((name) => name.startsWith('on'));
  document.addEventListener('securitypolicyviolation', (event) => {
    const { violatedDirective, blockedURI, target } = event;
    // The browser also reports texts that are only parsed to be cleaned, and never reach the page.
    if (violatedDirective === 'script-src-attr' && !hasHandler(target)) return;
    setTimeout(() => {
      throw new Error(`The page may not load ${blockedURI}: ${violatedDirective}`);
    });
  });
}

/** Runs in the page before the app does, at each load: what the app itself has stored since is left alone. */
function seedStorage(records: Record<string, unknown>) {
  if (!location.protocol.startsWith('http')) return;
  for (const [name, record] of Object.entries(records)) {
    const key = `CapacitorStorage.${name}`;
    if (localStorage.getItem(key) === null) localStorage.setItem(key, JSON.stringify(record));
  }
  // Pages come without fading in, for which each test would have to wait.
  Object.assign(window, { Ionic: { config: { animated: false } } });
}

/**
 * Runs in the page: makes the browser seem idle once at its start, and only 3 seconds late from then on. Ionic uses the
 * first moment to load what listens to keyboard and back button. It must not wait for a busy machine: a test may break
 * the line before, and the files don't arrive. In later moments the app loads in advance what the user may open next,
 * which would be a seventh of the processor's work for all tests.
 */
function limitIdleCallbacks() {
  const requestIdle = window.requestIdleCallback?.bind(window);
  // Safari has no idle moments.
  if (!requestIdle) return;
  let hasBeenIdle = false;
  window.requestIdleCallback = (callback) => {
    if (hasBeenIdle) return window.setTimeout(() => requestIdle(callback), 3000);
    hasBeenIdle = true;
    return window.setTimeout(callback);
  };
}

/** Runs in the page: all takes taps at once, and not after a moment, for which each test would have to wait. */
function takeTapsAtOnce() {
  const styles = new CSSStyleSheet();
  styles.replaceSync(':root { --come-up: none } [role=dialog] > * { animation: none !important }');
  document.adoptedStyleSheets.push(styles);
}
