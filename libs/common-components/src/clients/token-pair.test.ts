import { expect, test, vi } from 'vitest';
import { preferences } from '../../../platform/testing/preferences';
import { tokenPair } from './token-pair';

function pairOf(ad: string, iat = 0) {
  const payload = Buffer.from(JSON.stringify({ iat, meta_data: { user: { ad } } }));
  return { ACCESS_TOKEN: `h.${payload.toString('base64url')}.s`, REFRESH_TOKEN: `${ad} ${iat}` };
}

const writtenElsewhere = (pair: object) => preferences.set('@auth', JSON.stringify(pair));

test.each([
  { what: 'somebody else signs in', now: pairOf('BEATRIZ'), isOver: true },
  { what: 'the user logs out', now: {}, isOver: true },
  { what: 'the user gets a newer pair', now: pairOf('ANA', 1), isOver: false },
])('when $what in another window, the session of this one is over: $isOver', async (row) => {
  const { now, isOver } = row;
  await writtenElsewhere(pairOf('ANA'));
  const { tokens, onSessionEnd, onRightsCheckDue, isSessionElsewhere } = tokenPair();
  await tokens.ready;
  const [hasEnded, isRenewed] = [vi.fn(), vi.fn()];
  onSessionEnd(hasEnded);
  onRightsCheckDue(isRenewed);
  await writtenElsewhere(now);
  await tokens.sync();
  expect(tokens.get('ACCESS_TOKEN')).toBe(isOver ? null : pairOf('ANA', 1).ACCESS_TOKEN);
  // True after a logout, too: what the device holds is no longer this window's to change.
  expect(isSessionElsewhere()).toBe(isOver);
  expect(hasEnded).toHaveBeenCalledTimes(isOver ? 1 : 0);
  expect(isRenewed).toHaveBeenCalledTimes(isOver ? 0 : 1);
});
