import packageJson from '../../../package.json' with { type: 'json' };
import { getFunctionalityText } from '../../group/functionalities';
import { createProfile, findPerson, type Person } from '../../group/people';
import { getRightsInStore } from '../../group/rights';
import { stores } from '../../group/stores';
import { HttpError, RawResponse } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { issueToken, verifyToken } from '../../server/tokens';
import { perWorld, type World } from '../../server/world';
import { createTutorialPdf } from './tutorial';

/** Each refresh token serves once. */
const usedRefreshTokens = perWorld(() => new Set<number>());

export function issueTokenPair(world: World, person: Person) {
  const { email } = person;
  return {
    accessToken: issueToken(world, 'access', { email, meta_data: createProfile(world, person) }),
    refreshToken: issueToken(world, 'refresh', { email }),
  };
}

function requirePerson(world: World, email: string): Person {
  const person = findPerson(world, email);
  if (!person) throw new HttpError(401, { error: { code: 'UNKNOWN_USER' } });
  return person;
}

function login({ world, headers }: ServiceRequest) {
  const { email } = verifyToken<{ email: string }>(world, 'identity', headers.authorization);
  return issueTokenPair(world, requirePerson(world, email));
}

function refresh({ world, headers }: ServiceRequest) {
  const { email, jti } = verifyToken<{ email: string }>(world, 'refresh', headers.authorization);
  if (usedRefreshTokens(world).has(jti))
    throw new HttpError(401, { error: { code: 'JWT_EXPIRED_TOKEN' } });
  usedRefreshTokens(world).add(jti);
  return issueTokenPair(world, requirePerson(world, email));
}

function permission({ world, user, headers, body }: ServiceRequest) {
  const meta_data = createProfile(world, user);
  const selected = stores(world).get(body?.selectedStore?.id);
  const heldEverywhere = new Set(user.rightsInEveryStore.map(getFunctionalityText));
  const permissions = getRightsInStore(selected, meta_data, meta_data.roles).map((right) => ({
    ...right,
    canAccess: right.canAccess || heldEverywhere.has(right.functionality),
  }));
  const payload = { ...verifyToken(world, 'access', headers.authorization), meta_data };
  return { payload, permissions };
}

/** Gives the app its tokens, and tells it what the user may do in the chosen store. */
export const auth: Service = {
  base: '/svc/auth',
  anonymous: {
    'HEAD /ping': () => undefined,
    'GET /v2/auth/login': login,
    'GET /v2/auth/refresh': refresh,
  },
  withToken: {
    'POST /v2/auth/permission': permission,
    'GET /v2/auth/version/:version': ({ params }) => ({
      isUpdated: params.version === packageJson.version,
    }),
    'GET /v2/auth/veqTutorial': () => new RawResponse(createTutorialPdf(), 'application/pdf'),
    'GET /v2/auth/validate': ({ world, headers }) =>
      verifyToken(world, 'access', headers.authorization),
  },
};
