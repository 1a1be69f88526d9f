import { decodeJwt, HttpError, persistedStore, sendByFetch } from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface TokenRecord {
  access_token: string;
  /** In seconds; a text when read from an address. */
  expires_in: number | string;
  token_type: string;
}

export interface SignOnInfo {
  email?: string;
  unique_name?: string;
}

/** Who signed on, until they sign out or somebody else signs on. The token that proved it isn't kept. */
const store = persistedStore<{ SESSION: SignOnInfo }>('@session', { owner: 'session' });

/** The identity service knows the person, but not as a user of the group (status 206). `data` holds what it knows. */
export class RegistrationNeeded extends HttpError {
  readonly data = this.response?.data;
}

/** How many times somebody has tried to sign on. */
let attempts = 0;

/** The group's single sign-on. `AuthClient` keeps the app's own tokens. */
export const AuthenticationClient = {
  boot: (): Promise<void> => store.boot(),

  /**
   * The identity service's token ends within the hour, but only the sign-on needs it: the app's own service decides
   * when the session ends.
   */
  isAuthenticated: (): boolean => store.get('SESSION') !== null,

  /**
   * Signs somebody on, or raises an `HttpError`. If the identity service didn't answer, the error has no `response`.
   * @param provider who gave the token, such as "google"
   */
  async authenticate(provider: string, record: TokenRecord): Promise<void> {
    const attempt = ++attempts;
    const { access_token, token_type, expires_in } = record;
    const answer = await sendByFetch({
      method: 'post',
      url: `${secrets.REACT_APP_IAM_API_ENDPOINT}/v1/oauth2/session`,
      headers: { 'Content-Type': 'application/json' },
      body: { provider, access_token, token_type, expires_in },
      timeoutSeconds: 60,
    });
    if (answer.status === 206) throw new RegistrationNeeded('Registration needed', answer);
    const { email, unique_name } = decodeJwt<SignOnInfo>(access_token) ?? {};
    // The user may have tried again meanwhile, perhaps as somebody else.
    if (attempt === attempts) await store.set('SESSION', { email, unique_name });
  },

  /** Empty without a session. */
  getInfo: (): SignOnInfo => store.get('SESSION') ?? {},

  async signOut(): Promise<void> {
    await store.remove('SESSION');
  },
};
