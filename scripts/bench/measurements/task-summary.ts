import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { compareWithShell, type Runs } from '../bench-result';
import { LowOverheadPage } from '../low-overhead-page';
import { measureTap, measureUntilShown } from '../measure-until-shown';
import type { Measurement } from '../measurement';
import { pauseLikeUser } from '../pause-like-user';
import { PHONE_SLOWDOWN } from '../phone-context';
import { measureShellStart } from '../start-page';

const RUNS = 5;
/** The first cards may take this many times as long as the shell's start, so 400 ms on a quiet machine. */
const MAX_RATIO_CARDS = 1.93;
/** The same from a letter typed into the search to the stores that it finds: 50 ms. */
const MAX_RATIO_LETTER = 0.24;

/** The services' names for kinds of tasks. */
const KINDS = 'ae aea aem amv apc apv are asv av lcm lp muh rg sap'.split(' ');
const STATES = ['COMPLETED', 'CANCELED', 'PENDING'];
/** The only store with a "z" in its name, in the middle of all others. */
const SEARCHED_STORE = 'Zumbi';

/** Stores of a whole country, each with every kind of task in every state. */
function mockManyStores(app: Sandbox): () => void {
  const stores = Array.from({ length: 400 }, (_, index) => ({
    id: `C${String(index).padStart(3, '0')}`,
    Nome: index === 200 ? SEARCHED_STORE : `Filial ${index}`,
    flag_id: index % 4,
    flag_name: `Bandeira ${index % 4}`,
    region_id: index % 20,
    region_name: `Regional ${index % 20}`,
  }));
  const rows = stores.flatMap(({ id }, index) =>
    KINDS.flatMap((type) =>
      STATES.map((state, stateIndex) => ({
        type,
        state,
        store: id,
        count: ((index + 7) * (stateIndex + 3)) % 50,
        last_update: '01/01/2026 às 08:00',
      })),
    ),
  );
  const undo = [
    app.mockResponse('GET /stores/find/summary', { body: stores }),
    app.mockResponse('POST /v1/stats/aggregation', { body: rows }),
  ];
  return () => {
    for (const removeMock of undo) removeMock();
  };
}

async function measureApp(browser: Browser, app: Sandbox) {
  const page = await LowOverheadPage.open(browser, app, 'regional');
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  // The first visit loads the summary's code, and isn't measured.
  await page.tap('Gestão');
  await page.tap('Resumo de Tarefas');
  await page.tap('Estatísticas');
  await page.waitFor(`document.body.textContent.includes('Taxa de Conclusão')`);
  await page.evaluate('history.back()');
  await pauseLikeUser();
  const cards = await measureTap(page, 'Resumo de Tarefas', 'Taxa de Conclusão');
  await page.tap('Ver mais');
  await pauseLikeUser();
  const letter = await measureUntilShown(
    page,
    SEARCHED_STORE,
    () => page.type('Pesquisar', 'z'),
    'input',
  );
  await page.close();
  return { cards, letter };
}

export const measureTaskSummary: Measurement = async ({ browser, app, pageShell }) => {
  const undo = mockManyStores(app);
  const cards: Runs = { app: [], pageShell: [] };
  const letter: Runs = { app: [], pageShell: [] };
  for (let run = 0; run < RUNS; run++) {
    const shellStart = await measureShellStart(browser, pageShell);
    const times = await measureApp(browser, app);
    cards.pageShell.push(shellStart);
    letter.pageShell.push(shellStart);
    cards.app.push(times.cards);
    letter.app.push(times.letter);
  }
  undo();
  const what = 'the task summary of 400 stores';
  return [
    compareWithShell(`${what}: first cards, slowed 4 times`, cards, MAX_RATIO_CARDS),
    compareWithShell(`${what}: a typed letter, slowed 4 times`, letter, MAX_RATIO_LETTER),
  ];
};
