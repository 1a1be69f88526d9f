import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../../sandbox';
import { PHONE_SLOWDOWN } from '../device';
import { besideShell, type Runs } from '../figure';
import { look } from '../look';
import { startShell } from '../start-page';
import { tapUntilShown, untilShown } from '../until-shown';
import { UnwatchedPage } from '../unwatched-page';
import type { Measurement } from '../world';

const RUNS = 5;
/** The first cards may take this many times as long as the page shell takes to start: 400 ms on a quiet machine. */
const MOST_TIMES_CARDS = 1.93;
/** The same for a letter typed into the search, until the stores are there that it finds: 50 ms on a quiet machine. */
const MOST_TIMES_LETTER = 0.24;

/** The services' short names of the kinds of tasks. */
const KINDS = 'ae aea aem amv apc apv are asv av lcm lp muh rg sap'.split(' ');
const STATES = ['COMPLETED', 'CANCELED', 'PENDING'];
/** The only store with a "z" in its name, in the middle of all others. */
const SOUGHT = 'Zumbi';

/** Stores of a whole country, each with every kind of task in every state. */
function fillCountry(app: Sandbox): () => void {
  const stores = Array.from({ length: 400 }, (_, index) => ({
    id: `C${String(index).padStart(3, '0')}`,
    Nome: index === 200 ? SOUGHT : `Filial ${index}`,
    flag_id: index % 4,
    flag_name: `Bandeira ${index % 4}`,
    region_id: index % 20,
    region_name: `Regional ${index % 20}`,
  }));
  const rows = stores.flatMap(({ id }, index) =>
    KINDS.flatMap((type) =>
      STATES.map((state, place) => ({
        type,
        state,
        store: id,
        count: ((index + 7) * (place + 3)) % 50,
        last_update: '01/01/2026 às 08:00',
      })),
    ),
  );
  const undo = [
    app.mockResponse('GET /stores/find/summary', { body: stores }),
    app.mockResponse('POST /v1/stats/aggregation', { body: rows }),
  ];
  return () => {
    for (const it of undo) it();
  };
}

async function inApp(browser: Browser, app: Sandbox) {
  const page = await UnwatchedPage.open(browser, app, 'regional');
  await page.slowDown(PHONE_SLOWDOWN);
  await page.goto('/');
  // The first visit loads the code of the summary. Only the second one is measured.
  await page.tap('Gestão');
  await page.tap('Resumo de Tarefas');
  await page.tap('Estatísticas');
  await page.until(`document.body.textContent.includes('Taxa de Conclusão')`);
  await page.evaluate('history.back()');
  await look();
  const cards = await tapUntilShown(page, 'Resumo de Tarefas', 'Taxa de Conclusão');
  await page.tap('Ver mais');
  await look();
  const letter = await untilShown(page, SOUGHT, () => page.type('Pesquisar', 'z'), 'input');
  await page.close();
  return { cards, letter };
}

export const measureTaskSummary: Measurement = async ({ browser, app, shell }) => {
  const undo = fillCountry(app);
  const cards: Runs = { app: [], shell: [] };
  const letter: Runs = { app: [], shell: [] };
  for (let run = 0; run < RUNS; run++) {
    const shellStart = await startShell(browser, shell);
    const times = await inApp(browser, app);
    cards.shell.push(shellStart);
    letter.shell.push(shellStart);
    cards.app.push(times.cards);
    letter.app.push(times.letter);
  }
  undo();
  const what = 'the task summary of 400 stores';
  return [
    besideShell(`${what}: first cards, slowed 4 times`, cards, MOST_TIMES_CARDS),
    besideShell(`${what}: a typed letter, slowed 4 times`, letter, MOST_TIMES_LETTER),
  ];
};
