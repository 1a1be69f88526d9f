import { type Person, people } from '../../group/people';
import { HttpError, htmlPage, redirect } from '../../server/responses';
import type { Service, ServiceRequest } from '../../server/service';
import { issueToken, verifyToken } from '../../server/tokens';
import type { World } from '../../server/world';
import { callbackPage, signInPage } from './pages';

function identityToken(world: World, { email, name }: Person): string {
  return issueToken(world, 'identity', { email, unique_name: name });
}

/** Only a page of this server may be handed a token. */
function getRedirectUrl({ query, origin }: ServiceRequest): string {
  const url = new URL(String(query.redirect_uri ?? ''), origin);
  if (url.origin !== origin) throw new HttpError(400, { message: 'Unknown redirect_uri' });
  return url.href.split('#', 1)[0] ?? '';
}

function authorize(request: ServiceRequest) {
  const { world } = request;
  const redirectUrl = getRedirectUrl(request);
  return htmlPage(
    signInPage(
      Object.values(people(world)).map((person) => {
        const token = identityToken(world, person);
        return {
          ...person,
          store: person.defaultStore ?? 'Sem loja',
          link: `${redirectUrl}#access_token=${token}&token_type=Bearer&expires_in=3600`,
        };
      }),
    ),
  );
}

/** The group's single sign-on: a page to choose a person on, and a token that says who that was. */
export const identity: Service = {
  base: '/svc/iam',
  pagesAndFiles: {
    'GET /v1/oauth2/zaduvorivu/authorize/microsoft_saml': authorize,
    // Hands the token to the app.
    'GET /v1/oauth2/callback': () => htmlPage(callbackPage),
    'GET /v1/oauth2/providers/microsoft/saml/logout/:email': (request) =>
      redirect(getRedirectUrl(request)),
  },
  anonymous: {
    // The app reads the status alone.
    'POST /v1/oauth2/session': ({ world, body }) => {
      verifyToken(world, 'identity', body?.access_token);
      return { provider: body.provider };
    },
  },
};
