import { expect, test } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { playServices } from '../../testing/play-services';
import BIClient from './bi-client';

test('without an answer there is no status that could pass for success', async () => {
  playServices(() => {
    throw new Error('Failed to fetch');
  });
  expect(await withPermit(BIClient).getVendasByStoreAndId('ANA', '7', 'B031')).toEqual({
    status: null,
    data: [],
    message: 'Failed to fetch',
  });
});
