import { HttpError, persistedStore, readJwt, sendRequest } from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface TokenRecord {
  access_token: string;
  /** Seconds. */
  expires_in: number | string;
  token_type: string;
}

export interface SignOnInfo {
  email?: string;
  unique_name?: string;
}

/** Kept on the device under "@session": who signed on, without the token that proved it. */
const store = persistedStore<{ SESSION: SignOnInfo }>('@session', { of: 'session' });

/** The identity service knows the person, but not yet as a user of the group: `data` tells what it knows. */
export class RegistrationNeeded extends HttpError {
  readonly data = this.response?.data;
}

let attempts = 0;

/** The single sign-on session. The app's own tokens are another matter. */
export const AuthenticationClient = {
  boot: (): Promise<void> => store.boot(),

  /**
   * The identity service's token is spent within the hour, but it only served to sign on. Whether the session goes on
   * is for the app's own service to say.
   */
  isAuthenticated: (): boolean => store.get('SESSION') !== null,

  /** Raises an `HttpError`; without `response` the identity service didn't answer. */
  async authenticate(provider: string, record: TokenRecord): Promise<void> {
    const own = ++attempts;
    const { access_token, token_type, expires_in } = record;
    const answer = await sendRequest({
      method: 'post',
      url: `${secrets.REACT_APP_IAM_API_ENDPOINT}/v1/oauth2/session`,
      headers: { 'Content-Type': 'application/json' },
      body: { provider, access_token, token_type, expires_in },
      timeout: 60,
    });
    if (answer.status === 206) throw new RegistrationNeeded('Registration needed', answer);
    const { email, unique_name } = readJwt<SignOnInfo>(access_token) ?? {};
    // The user may have tried again meanwhile, perhaps as somebody else.
    if (own === attempts) await store.set('SESSION', { email, unique_name });
  },

  /** Who signed on; empty without a session. */
  getInfo: (): SignOnInfo => store.get('SESSION') ?? {},

  async signOut(): Promise<void> {
    await store.remove('SESSION');
  },
};
