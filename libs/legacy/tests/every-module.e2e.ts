import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, type Page, type Received, sleep, test, untilQuiet } from '@sandbox/test';
import dayjs from 'dayjs';

const libs = join(import.meta.dirname, '../..');
const sourcesOf = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\/src\/.*(?<!\.test)\.tsx?$/.test(name))
    .map((name) => [name, readFileSync(join(folder, name), 'utf8')] as const);

/** The paths of all modules, each with the addresses that the app's own code names. So a new module is opened, too. */
function modules(): Map<string, string[]> {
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
  return new Map(paths.map((path) => [path, [...new Set([path, ...below(path)])]]));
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

for (const [path, addresses] of modules()) {
  test(`${path} opens and comes to rest`, async ({ page, open }) => {
    test.slow();
    const errors: string[] = [];
    page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
    await page.addInitScript(watchDrawings);
    for (const address of addresses) {
      await open(address);
      await page.waitForLoadState('networkidle', { timeout: 10_000 });
      const drawings = () => page.evaluate<number>('window.drawingsIn(30)');
      await expect.poll(drawings, { message: address }).toBeLessThan(10);
      expect(errors, address).toEqual([]);
      // This notice appears for a module that is missing in the shell's list, though menus lead there.
      await expect(page.getByText('Página não encontrada'), address).toBeHidden();
    }
  });
}

/** A call to a service, without what differs from day to day: dates and ping times. */
const questionOf = ({ method, path, query, body }: Received): string =>
  `${method} ${path} ${JSON.stringify(method === 'GET' ? query : body)}`
    .replace(/\d{4}-\d\d-\d\d(T[\d:.]+(Z|[+-]\d\d:\d\d)?)?/g, 'a day')
    .replace(/"\d{8}"/g, '"a day"')
    .replace(/"rtt":\[[\d,]*\]/, '"rtt":[]');

/** Whether a page has made the call: pings and the check of the version come from the session. */
const isOfPage = ({ method, path }: Received) => method !== 'HEAD' && !path.includes('/version/');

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

const isSignIn = ({ path }: Received) => /\/(iam|auth)\//.test(path);

for (const [path, addresses] of modules()) {
  test(`${path}, left open over night, keeps what it shows while the services fail, and later loads all of it again`, async ({
    page,
    open,
    sandbox,
  }) => {
    test.slow();
    await page.clock.install();
    for (const [turn, address] of addresses.entries()) {
      /**
       * Each address has three days of its own. The hour is always the same, since what a page says may depend on it.
       */
      const morning = (day: number) =>
        dayjs('2026-03-01T07:00-03:00')
          .add(3 * turn + day, 'day')
          .toISOString();
      // The records are made for this day. Otherwise many lists would be empty.
      sandbox.reset(morning(0));
      await page.clock.setSystemTime(morning(0));
      await open(address);
      await page.waitForLoadState('networkidle', { timeout: 10_000 });
      // On a busy machine the page may only begin to ask now. It would then complain of the failures below.
      await untilQuiet(page, sandbox);
      const firstCalls = sandbox.received();

      const before = await readPage(page);
      const mend = sandbox.on('* /svc', { status: 500, when: (call) => !isSignIn(call) });
      await sleep(page, sandbox.clock, morning(1));
      await untilQuiet(page, sandbox);
      const after = await readPage(page);
      const lost = before.lines.filter((line) => !after.lines.includes(line));
      // The chart of the water meter shows thirty days, and drops the first one.
      if (address !== '/task/muh/avg') expect(lost, address).toEqual([]);
      const complaints = after.complaints.filter((text) => !before.complaints.includes(text));
      // The center names what it could not load: an approval that nobody sees is never given.
      if (path !== '/approval-center') expect(complaints, address).toEqual([]);

      mend();
      const failed = sandbox.received().length;
      await sleep(page, sandbox.clock, morning(2));
      const missing = () => {
        const asked = new Set(sandbox.received().slice(failed).map(questionOf));
        return [...new Set(firstCalls.filter(isOfPage).map(questionOf))].filter(
          (it) => !asked.has(it),
        );
      };
      await expect.poll(missing, { message: address }).toEqual([]);
      // If an answer were still missing, the app would ask for it at its next start, on another page.
      await untilQuiet(page, sandbox);
    }
  });
}
