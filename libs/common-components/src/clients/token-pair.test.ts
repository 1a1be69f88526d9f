import { expect, test, vi } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import { tokenPair } from './token-pair';

function pairOf(ad: string, iat = 0) {
  const payload = Buffer.from(JSON.stringify({ iat, meta_data: { user: { ad } } }));
  return { ACCESS_TOKEN: `h.${payload.toString('base64url')}.s`, REFRESH_TOKEN: `${ad} ${iat}` };
}

const writtenElsewhere = (pair: object) => preferences.set('@auth', JSON.stringify(pair));

test.each([
  ['somebody else has signed in', pairOf('BEATRIZ'), null, { end: 1, renewal: 0 }],
  ['the user has left', {}, null, { end: 1, renewal: 0 }],
  [
    'the user got a newer pair',
    pairOf('ANA', 1),
    pairOf('ANA', 1).ACCESS_TOKEN,
    { end: 0, renewal: 1 },
  ],
])('the token of a window in which %s elsewhere', async (_, now, token, told) => {
  await writtenElsewhere(pairOf('ANA'));
  const { tokens, onSessionEnd, onTokenRenewal, isSessionElsewhere } = tokenPair();
  await tokens.ready;
  const [hasEnded, isRenewed] = [vi.fn(), vi.fn()];
  onSessionEnd(hasEnded);
  onTokenRenewal(isRenewed);
  await writtenElsewhere(now);
  await tokens.look();
  expect(tokens.get('ACCESS_TOKEN')).toBe(token);
  expect(isSessionElsewhere()).toBe(told.end === 1);
  expect(hasEnded).toHaveBeenCalledTimes(told.end);
  expect(isRenewed).toHaveBeenCalledTimes(told.renewal);
});
