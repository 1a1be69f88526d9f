import { GoogleAnalytics, InjectorClient, TasksClient } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import type { IPreCollectionItem } from './pre-collection-item';
import { sendItems } from './send-items';

vi.spyOn(GoogleAnalytics, 'setLogEvent').mockResolvedValue(undefined as never);
vi.spyOn(InjectorClient, 'create').mockResolvedValue({ status: 409 } as never);
const find = vi.spyOn(TasksClient, 'findTasksByQuery');

const price = { sku: '1', ean: '1', priceCompetitor: '3' } as IPreCollectionItem;
const open = (result: object[]) => ({ status: 200, data: { result } });

test.each([
  ['of a listed competitor is its own', 'c1', open([]), 'sent', false],
  ['of an unlisted one may be its own', 'OUTRO', open([{}]), 'sent', false],
  ['of an unlisted one may be that of another', 'OUTRO', open([]), 'kept', true],
  ['that can not be read back proves nothing', 'OUTRO', { status: 504 }, 'kept', false],
])('an open request %s', async (_, _id, found, outcome, areTaken) => {
  find.mockResolvedValue(found as never);
  const sent = await sendItems('B031', [price], { _id, description: 'FEIRA', district: '' });
  expect(sent).toEqual({
    done: outcome === 'sent' ? [price] : [],
    failed: outcome === 'kept' ? [price] : [],
    areTaken,
  });
});
