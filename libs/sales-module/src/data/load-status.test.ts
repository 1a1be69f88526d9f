import { expect, test } from 'vitest';
import { loadStatus } from './load-status';

test.each([
  ['the first load', { isLoading: true, isValidating: true }, 'loading'],
  ['a refusal', { responseStatus: false }, 'failed'],
  ['a question that could not be put', { error: new Error() }, 'failed'],
  ['another try after a refusal', { responseStatus: false, isValidating: true }, 'loading'],
  ['newer figures on their way', { responseStatus: true, isValidating: true }, 'loaded'],
  ['figures that nobody asks for here', {}, 'loaded'],
])('%s', (_, load, phase) => {
  expect(loadStatus({ isLoading: false, isValidating: false, ...load })).toBe(phase);
});
