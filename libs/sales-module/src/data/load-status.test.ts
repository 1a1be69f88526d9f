import { expect, test } from 'vitest';
import { loadStatus } from './load-status';

test.each([
  ['the first load', { isLoading: true, isValidating: true }, 'loading'],
  ['a refusal', { responseStatus: false }, 'failed'],
  ['a request that could not be sent', { error: new Error() }, 'failed'],
  ['another try after a refusal', { responseStatus: false, isValidating: true }, 'loading'],
  ['newer figures on their way', { responseStatus: true, isValidating: true }, 'loaded'],
  ['figures that the screen does not need', {}, 'loaded'],
])('%s', (_, load, phase) => {
  expect(loadStatus({ isLoading: false, isValidating: false, ...load })).toBe(phase);
});
