import { expect, test } from 'vitest';
import { genMD5 } from './gen-md5';

test('an approval keeps its identity on the way to the device and back', () => {
  const sent = '{"orderId":"0042","person":"Júlia \\"Ju\\" Sá","orderValue":1234.50}';
  const approval = JSON.parse(sent);
  // Phones have kept such hashes for long. With any other hash, what was discarded would be listed again.
  expect(genMD5(approval)).toBe('b256c908eff33b1acbad1a4d191d519c');
  expect(genMD5(JSON.parse(JSON.stringify(approval)))).toBe(genMD5(approval));
  expect(genMD5({ ...approval, orderValue: 1234.51 })).not.toBe(genMD5(approval));
});
