import { findPerson } from '../group/people';
import type { Service } from '../server/service';

const GROUPS = ['APP_ONDRA_LOJA', 'APP_ONDRA_USUARIOS'];

/** The company's directory of users. */
export const directory: Service = {
  base: '/svc/directory',
  withApiKey: {
    'GET /find_all/:loginOrEmail': ({ world, params }) => {
      const person = findPerson(world, params.loginOrEmail ?? '');
      if (!person) return { status: false, users: [] };
      const groups = GROUPS.map((name) => `CN=${name},OU=Grupos,DC=murvanel,DC=example`);
      // A single group comes as a text.
      const memberOf = person.defaultStore ? groups : groups[1];
      const { login, name, email, title } = person;
      return {
        status: true,
        users: [{ sAMAccountName: login, memberOf, name, mail: email, title }],
      };
    },
  },
};
