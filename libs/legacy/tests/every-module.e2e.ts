import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  expect,
  type Page,
  type ReceivedRequest,
  sleepUntil,
  test,
  waitForIdle,
} from '@sandbox/test';

const libs = join(import.meta.dirname, '../..');
const sourcesOf = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\/src\/.*(?<!\.test)\.tsx?$/.test(name))
    .map((name) => [name, readFileSync(join(folder, name), 'utf8')] as const);

/** The paths of all modules, and what the app's own code names below them. So a new module is opened, too. */
function addresses(): string[] {
  const sources = sourcesOf(libs);
  const named = sources.flatMap(([, text]) =>
    [...text.matchAll(/['"`](\/[\w/-]*\w)['"`]/g)].map(([, address = '']) => address),
  );
  const paths = sources.flatMap(([name, text]) =>
    /\/index\.ts$/.test(name)
      ? [...text.matchAll(/createModule\(\{\s*path: '(.+?)'/g)].map(([, path = '']) => path)
      : [],
  );
  const below = (path: string) => named.filter((address) => address.startsWith(`${path}/`));
  return [...new Set(paths.flatMap((path) => [path, ...below(path)]))];
}

/** Runs in the page, in the place of React's own tools: how often the next frames draw something anew. */
function watchDrawings() {
  let drawings = 0;
  const tools = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: () => drawings++,
    onCommitFiberUnmount: () => {},
  };
  const inFrames = async (frames: number) => {
    const before = drawings;
    for (let frame = 0; frame < frames; frame++) await new Promise(requestAnimationFrame);
    return drawings - before;
  };
  Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: tools, drawingsIn: inFrames });
}

/** A call to a service, without what differs from day to day: dates and ping times. */
const questionOf = ({ method, path, query, body }: ReceivedRequest): string =>
  `${method} ${path} ${JSON.stringify(method === 'GET' ? query : body)}`
    .replace(/\d{4}-\d\d-\d\d(T[\d:.]+(Z|[+-]\d\d:\d\d)?)?/g, 'a day')
    .replace(/"\d{8}"/g, '"a day"')
    .replace(/"rtt":\[[\d,]*\]/, '"rtt":[]');

/**
 * Whether a page has made the call, and makes it again on a new day. Pings and the check of the version come from the
 * session. Approvals are only asked for when the user opens their center.
 */
const isOfPage = ({ method, path }: ReceivedRequest) =>
  method !== 'HEAD' && !/\/(version|approvals)\//.test(path);

/** The lines of the page without the days in them, and the complaints that it shows. */
async function readPage(page: Page) {
  const lines = (await page.locator('ion-router-outlet').innerText())
    .replace(/\d\d\/\d\d\/\d{4}/g, 'a day')
    .split('\n')
    // A busy machine may not have drawn anything yet: that is one blank line.
    .filter(Boolean);
  const notices = await page.getByRole('alert').allInnerTexts();
  return {
    lines,
    complaints: [...notices, ...lines.filter((line) => line.includes('Não foi possível'))],
  };
}

const isSignIn = ({ path }: ReceivedRequest) => /\/(iam|auth)\//.test(path);

/** The same hour of three days: what a page says may depend on the hour. */
const [TODAY, TOMORROW, DAY_AFTER] = ['02', '03', '04'].map(
  (day) => `2026-03-${day}T07:00:00-03:00`,
) as [string, string, string];

test.use({ now: TODAY });

for (const address of addresses()) {
  test(`${address} opens and comes to rest; left open over night, it keeps what it shows while the services fail, and later loads all of it again`, async ({
    page,
    open,
    sandbox,
  }) => {
    const errors: string[] = [];
    page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
    await page.addInitScript(watchDrawings);
    await open(address);
    await waitForIdle(page, sandbox);
    const drawings = () => page.evaluate<number>('window.drawingsIn(30)');
    await expect.poll(drawings).toBeLessThan(10);
    expect(errors).toEqual([]);
    // This notice appears for a module that is missing in the shell's list, though menus lead there.
    await expect(page.getByText('Página não encontrada')).toBeHidden();

    const firstCalls = sandbox.received();
    const before = await readPage(page);
    const mend = sandbox.mockResponse('* /svc', { status: 500, when: (call) => !isSignIn(call) });
    await sleepUntil(page, sandbox.clock, TOMORROW);
    await waitForIdle(page, sandbox);
    const after = await readPage(page);
    const lost = before.lines.filter((line) => !after.lines.includes(line));
    // The chart of the water meter shows thirty days, and drops the first one. The print queue counts as empty.
    const isLosing = ['/task/muh/avg', '/task/ee/list/sections'].includes(address);
    if (!isLosing) expect(lost).toEqual([]);
    const complaints = after.complaints.filter((text) => !before.complaints.includes(text));
    expect(complaints).toEqual([]);

    mend();
    const failed = sandbox.received().length;
    await sleepUntil(page, sandbox.clock, DAY_AFTER);
    const missing = () => {
      const asked = new Set(sandbox.received().slice(failed).map(questionOf));
      return [...new Set(firstCalls.filter(isOfPage).map(questionOf))].filter(
        (it) => !asked.has(it),
      );
    };
    await expect.poll(missing).toEqual([]);
  });
}
