import { expect, test } from 'vitest';
import { getShownText, parseNumber } from './number-draft';

// The case, the field's value, the typed texts from the newest to the oldest, and what the field shows.
test.each([
  ['a comma at the end waits for its decimals', '12', ['12,', '12'], '12,'],
  ['decimals stay with the comma they were typed with', '12.3', ['12,3', '12,'], '12,3'],
  ['a refused digit leaves what stood before it', '12.34', ['12,345', '12,34'], '12,34'],
  ['a refused letter vanishes', '12', ['12a', '12'], '12'],
  ['a value from elsewhere wins over the typed text', '9.99', ['12,3', '12,'], '9.99'],
  ['an emptied field stays empty', '', ['', '1'], ''],
  ['a cleared value clears the field', '', ['1', ''], ''],
  ['a separator alone is not worth keeping in an empty field', '', [',', ''], ''],
  ['text that is no number shows as it is', '20.00%', [''], '20.00%'],
])('%s', (_, value, typed, shown) => {
  expect(getShownText(value, typed, parseNumber)).toBe(shown);
});
