import { expect, test } from 'vitest';
import { loadPhase } from './load-phase';

test.each([
  ['the first load', { isLoading: true, isValidating: true }, 'waiting'],
  ['a refusal', { responseStatus: false }, 'failed'],
  ['a question that could not be put', { error: new Error() }, 'failed'],
  ['another try after a refusal', { responseStatus: false, isValidating: true }, 'waiting'],
  ['newer figures on their way', { responseStatus: true, isValidating: true }, 'there'],
  ['figures that nobody asks for here', {}, 'there'],
])('%s', (_, load, phase) => {
  expect(loadPhase({ isLoading: false, isValidating: false, ...load })).toBe(phase);
});
