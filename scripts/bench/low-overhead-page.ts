import type { Browser, CDPSession } from '@playwright/test';
import type { Sandbox } from '../../sandbox';
import type { PersonName } from '../../sandbox/group/people';
import { createLocalStorage, SCREEN } from './phone-context';
import { VISIBILITY_HELPERS } from './visibility-helpers';

interface Message {
  sessionId: string;
  message: string;
}

interface Evaluated<Result> {
  result: { value?: Result; description?: string };
  exceptionDetails?: object;
}

/** Runs in the page: the middle of the button that shows the name, once a finger would reach it. */
function findTapPoint(name: string) {
  for (const button of document.querySelectorAll('button, [role=button]')) {
    if (!button.textContent?.includes(name)) continue;
    const box = button.getBoundingClientRect();
    const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
    if (button.contains(document.elementFromPoint(x, y))) return { x, y };
  }
}

/**
 * Playwright doesn't listen to this page: that would slow its scripts down by more than many a start takes. The store
 * manager is signed in, unless `open` is given somebody else.
 */
export class LowOverheadPage {
  private lastId = 0;
  private readonly resolvers = new Map<number, (result: unknown) => void>();

  private constructor(
    private readonly browser: CDPSession,
    private readonly context: string,
    private readonly session: string,
    private readonly origin: string,
  ) {
    browser.on('Target.receivedMessageFromTarget', this.receive);
  }

  static async open(
    browser: Browser,
    sandbox: Sandbox,
    person?: PersonName,
  ): Promise<LowOverheadPage> {
    const session = await browser.newBrowserCDPSession();
    const { browserContextId } = await session.send('Target.createBrowserContext');
    const target = { url: 'about:blank', browserContextId };
    const { targetId } = await session.send('Target.createTarget', target);
    const { sessionId } = await session.send('Target.attachToTarget', { targetId });
    const page = new LowOverheadPage(session, browserContextId, sessionId, sandbox.url);
    const screen = { ...SCREEN, deviceScaleFactor: 2, mobile: true };
    await page.send('Emulation.setDeviceMetricsOverride', screen);
    await page.send('Emulation.setTouchEmulationEnabled', { enabled: true });
    await page.send('Page.enable');
    // Measurements ask these which texts can be seen.
    await page.addInitScript(VISIBILITY_HELPERS);
    // Nothing is served there, so the page has the app's origin and storage, but no app runs yet.
    await page.goto('/svc/blank');
    await page.waitFor(`location.pathname === '/svc/blank' && document.readyState === 'complete'`);
    for (const { name, value } of createLocalStorage(sandbox, person)) {
      await page.evaluate(`localStorage.setItem('${name}', ${JSON.stringify(value)})`);
    }
    return page;
  }

  private readonly receive = ({ sessionId, message }: Message) => {
    if (sessionId !== this.session) return;
    const { id, result } = JSON.parse(message);
    this.resolvers.get(id)?.(result);
    this.resolvers.delete(id);
  };

  send<Result = unknown>(method: string, params: object = {}): Promise<Result> {
    const id = ++this.lastId;
    const message = JSON.stringify({ id, method, params });
    return new Promise((resolve, reject) => {
      this.resolvers.set(id, resolve as (result: unknown) => void);
      this.browser
        .send('Target.sendMessageToTarget', { sessionId: this.session, message })
        .catch(reject);
    });
  }

  async goto(address: string): Promise<void> {
    await this.send('Page.navigate', { url: this.origin + address });
  }

  async slowDown(rate: number): Promise<void> {
    await this.send('Emulation.setCPUThrottlingRate', { rate });
  }

  /** Runs before the scripts of every page that is opened from now on. */
  async addInitScript(script: string): Promise<void> {
    await this.send('Page.addScriptToEvaluateOnNewDocument', { source: script });
  }

  /** What the expression gives, or what it promises. */
  async evaluate<Result>(expression: string): Promise<Result | undefined> {
    const options = { expression, returnByValue: true, awaitPromise: true };
    const { result, exceptionDetails } = await this.send<Evaluated<Result>>(
      'Runtime.evaluate',
      options,
    );
    if (exceptionDetails) throw new Error(result.description);
    return result.value;
  }

  /** Asks until the page has an answer. */
  async waitFor<Result>(expression: string): Promise<Result> {
    for (;;) {
      const value = await this.evaluate<Result>(expression);
      if (value) return value;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }

  async tap(name: string): Promise<void> {
    const point = await this.waitFor<{ x: number; y: number }>(`(${findTapPoint})('${name}')`);
    await this.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] });
    await this.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  async type(placeholder: string, text: string): Promise<void> {
    const field = `document.querySelector('[placeholder="${placeholder}"]')`;
    await this.waitFor(`${field} !== null`);
    await this.evaluate(`${field}.focus()`);
    await this.send('Input.insertText', { text });
  }

  async close(): Promise<void> {
    await this.browser.send('Target.disposeBrowserContext', { browserContextId: this.context });
    await this.browser.detach();
  }
}
