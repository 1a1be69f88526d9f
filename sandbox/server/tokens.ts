import { createHmac, timingSafeEqual } from 'node:crypto';
import { HttpError } from './responses';
import { perWorld, type World } from './world';

/** Single sign-on gives an identity token, for which the app gets the other two. */
type TokenType = 'identity' | 'access' | 'refresh';

interface TokenClaims {
  /** The token's number. No lower than the time, and so higher than every earlier one, also from before a reset. */
  jti: number;
  /** When it was issued and when it ends, in seconds. */
  iat: number;
  exp: number;
}

const LIFETIME_HOURS = { identity: 1, access: 4, refresh: 24 * 30 };

/** The number of the newest token. Of each type, the tokens up to the number in `expiredUpTo` no longer count. */
const tokens = perWorld(() => ({ last: 0, expiredUpTo: { identity: 0, access: 0, refresh: 0 } }));

const encode = (record: object) => Buffer.from(JSON.stringify(record)).toString('base64url');

// Any secret would do.
const signature = (world: World, text: string) =>
  createHmac('sha256', world.settings('REACT_APP_DEFAULT_API_KEY')).update(text).digest();

export function issueToken(world: World, type: TokenType, content: object): string {
  const issued = tokens(world);
  issued.last = Math.max(issued.last + 1, Date.now());
  const iat = Math.floor(world.clock.now().getTime() / 1000);
  const exp = iat + LIFETIME_HOURS[type] * 3600;
  const text = `${encode({ alg: 'HS256', typ: type })}.${encode({ iat, exp, jti: issued.last, ...content })}`;
  return `${text}.${signature(world, text).toString('base64url')}`;
}

const createError = (code: string) => new HttpError(401, { error: { code } });

/** What a bearer header's token says, once its signature, its type and its age are checked. */
export function verifyToken<Content>(
  world: World,
  type: TokenType,
  header = '',
): Content & TokenClaims {
  const [head = '', content = '', signed = ''] = header.replace(/^Bearer /, '').split('.');
  const actual = Buffer.from(signed, 'base64url');
  const expected = signature(world, `${head}.${content}`);
  if (actual.length !== expected.length || !timingSafeEqual(actual, expected))
    throw createError('INVALID_TOKEN');
  const read = (text: string) => JSON.parse(Buffer.from(text, 'base64url').toString());
  if (read(head).typ !== type) throw createError('INVALID_TOKEN');
  const token = read(content);
  const isExpired =
    token.exp * 1000 <= world.clock.now().getTime() || token.jti <= tokens(world).expiredUpTo[type];
  if (isExpired) throw createError('JWT_EXPIRED_TOKEN');
  return token;
}

export function expireTokens(world: World, type: TokenType): void {
  const issued = tokens(world);
  issued.last = Math.max(issued.last, Date.now());
  issued.expiredUpTo[type] = issued.last;
}
