import { afterAll, beforeAll, expect, test } from 'vitest';
import { people } from '../../group/people';
import { type Sandbox, startSandbox } from '../../index';
import { issueTokenPair } from '../auth/auth';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.stop());

interface Row {
  info: Record<string, number | string>;
  indicators: Record<'today' | 'past', Record<string, number>>;
}

async function ask(path: string, body: object): Promise<Row[]> {
  const { accessToken } = issueTokenPair(sandbox.world, people(sandbox.world).manager);
  const answer = await fetch(`${sandbox.url}/svc/sales/v1/br/daily/${path}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${accessToken}`, 'content-type': 'application/json' },
    body: JSON.stringify({ filterType: 'daps', ...body }),
  });
  return answer.json();
}

const total = (rows: Row[], when: 'today' | 'past') =>
  Math.round(rows.reduce((sum, { indicators }) => sum + (indicators[when].net ?? 0), 0));

const named = (rows: Row[], key: string, id: number) => rows.filter(({ info }) => info[key] === id);

// The numbers in the questions: 31 is the store B031, 68 one of its sectors, 12 its region and 3 its banner.
test.each([
  { now: '2026-03-02T09:00:00Z', isMonth: false },
  { now: '2026-03-15T18:20:00Z', isMonth: true },
])('at $now, the rows of each level add up to the row above them', async ({ now, isMonth }) => {
  sandbox.reset(now);
  const period = { isMonth };
  const filter = { 'sale_metadata._storeCode': 31, 'sale_metadata._sectorId': 68 };
  const sections = await ask('sectionStore', { ...period, storeId: 31, sectorsIds: [68] });
  const levels: [whole: Row[], parts: Row[]][] = [
    [named(await ask('flag', period), '_id', 3), await ask('region', { ...period, flagId: 3 })],
    [
      await ask('region', { ...period, regionId: [12] }),
      await ask('store', { ...period, regionId: 12 }),
    ],
    [
      await ask('store', { ...period, storeId: [31] }),
      await ask('sectorStore', { ...period, storeId: 31 }),
    ],
    [named(await ask('sectorStore', { ...period, storeId: 31 }), '_sectorId', 68), sections],
  ];
  if (!isMonth) {
    const paginate = { skip: 0, limit: 1000 };
    levels.push([sections, await ask('materialStore', { filter, paginate })]);
  }
  for (const [whole, parts] of levels) {
    expect(parts.length).toBeGreaterThan(1);
    for (const when of ['today', 'past'] as const) {
      expect(Math.abs(total(whole, when) - total(parts, when))).toBeLessThan(2);
      expect(total(whole, when)).toBeGreaterThan(0);
    }
  }
});

test('the stores of a region have one banner, and a row names only what its own level is about', async () => {
  const stores = await ask('store', { regionId: 12 });
  expect(new Set(stores.map(({ info }) => info._flagId))).toEqual(new Set([3]));
  const [sector] = await ask('sectorStore', { storeId: 31 });
  expect(Object.keys(sector?.info ?? {})).toEqual(['_sectorId', '_sectorName', '_lastUpdate']);
  const [bySector] = await ask('sectorFlag', { sectorId: [68] });
  expect(Object.keys(bySector?.info ?? {})).toEqual(['_id', '_name', '_sectorName', '_lastUpdate']);
});
