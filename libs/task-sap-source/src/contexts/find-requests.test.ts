import { expect, test } from 'vitest';
import { OPTIONS_MOTIVE_CONFERENTE } from '../motives/motives';
import type { IPriceChange } from '../price-change';
import { isListedFor } from './find-requests';

test('checkers see their own requests in the list, whatever the motive', () => {
  const requests = OPTIONS_MOTIVE_CONFERENTE.map(
    ({ value }) => ({ request: { motive_type: value } }) as IPriceChange,
  );
  const isManager = false;
  expect(requests.filter(isListedFor(isManager))).toEqual(requests);
});
