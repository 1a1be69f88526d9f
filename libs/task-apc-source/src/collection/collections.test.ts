import { expect, test } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import type { IPreCollectionItem } from './pre-collection-item';

const item = (sku: string) => ({ storeCode: 'B031', sku, ean: sku }) as IPreCollectionItem;
const praia = { _id: 'c1', description: 'PRAIA NOVA', district: 'CENTRO' };
const stored = [
  { store: 'B002', competitors: [{ ...praia, itens: [item('1')] }] },
  { store: 'B031', competitors: [{ ...praia, itens: [item('2')] }] },
];

test('changes at several competitors all stay, even if they come before the device has been read', async () => {
  await preferences.set('@apc', JSON.stringify({ PRECOLLECTIONS: stored }));
  const { collectionAt, collectionsOf, itemsAt, loadCollections } = await import('./collections');
  const other = (description: string) => ({ _id: 'OUTRO', description, district: '' });
  await Promise.all([
    // The id tells that this is the stored competitor, whatever its name.
    collectionAt('B031', { ...praia, description: 'PRAIA' }).put(item('3')),
    collectionAt('B031', other('QUITANDA')).put(item('4')),
    collectionAt('B031', other('FEIRA')).put(item('5')),
  ]);

  const now = await loadCollections();
  const skus = (competitor: typeof praia) =>
    itemsAt(collectionsOf(now, 'B031'), competitor).map(({ sku }) => sku);
  expect(now[0]).toEqual(stored[0]);
  expect(skus(praia)).toEqual(['2', '3']);
  expect(skus(other('QUITANDA'))).toEqual(['4']);
  expect(skus(other('FEIRA'))).toEqual(['5']);
  expect(collectionsOf(now, 'B031')[0]?.description).toBe('PRAIA NOVA');

  // A competitor stays on the device, even without items.
  await collectionAt('B031', praia).change(() => []);
  expect(collectionsOf(await loadCollections(), 'B031')).toHaveLength(3);
});
