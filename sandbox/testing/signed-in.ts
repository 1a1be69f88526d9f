import { type PersonName, people } from '../group/people';
import { stores } from '../group/stores';
import type { World } from '../server/world';
import { issueTokenPair } from '../services/auth/auth';

/** What lies on the device once somebody has signed in and answered all that the app asks at its first start. */
export function createSignedInStorage(world: World, name: PersonName, storeId?: string) {
  const person = people(world)[name];
  const { accessToken, refreshToken } = issueTokenPair(world, person);
  const Loja = stores(world).get(storeId ?? person.defaultStore ?? '');
  return {
    '@session': { SESSION: { email: person.email, unique_name: person.name } },
    '@auth': { ACCESS_TOKEN: accessToken, REFRESH_TOKEN: refreshToken },
    settings: {
      FIRST_TIME: false,
      USE_TERMS: true,
      PRIVACY_TERMS: true,
      ...(Loja && { STORE: { Loja } }),
      USER_DETAIL: {
        cn: person.name,
        name: person.name,
        email: person.email,
        userPrincipalName: person.email,
        sAMAccountName: person.login,
        department: person.department,
        title: person.title,
        employeeID: person.cpf,
      },
    },
  };
}
