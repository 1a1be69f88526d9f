import secrets from '@mobile/secrets';
import { expect, test } from 'vitest';
import {
  authorizeAddress,
  identityOrigin,
  tokenFromAddress,
  tokenFromMessage,
} from './identity-pages';

const base = secrets.REACT_APP_IAM_API_ENDPOINT;
const callback = `${base}/v1/oauth2/callback`;

test('the sign-in page is asked for with the return address as it stands', () => {
  expect(authorizeAddress).toBe(
    `${base}/v1/oauth2/zaduvorivu/authorize/microsoft_saml?redirect_uri=${callback}&prompt=login&response_type=token`,
  );
});

test.each([
  [
    'all three members',
    `${callback}#access_token=a%2Bb.c&token_type=Bearer&expires_in=3600s`,
    { access_token: 'a+b.c', token_type: 'Bearer', expires_in: 3600 },
  ],
  [
    'the token alone',
    `${callback}#access_token=abc`,
    { access_token: 'abc', token_type: '', expires_in: 0 },
  ],
  ['an empty token', `${callback}#access_token=&token_type=Bearer`, undefined],
  ['a page of the provider', 'https://login.example/saml?next=1', undefined],
  ['a token on a foreign page', `https://evil.example/?to=${callback}#access_token=abc`, undefined],
  ['a token in the query', `${callback}?access_token=abc`, undefined],
])('the token that is read from an address with %s', (_, url, token) => {
  expect(tokenFromAddress(url)).toEqual(token);
});

test.each([
  ['from the callback page', identityOrigin, { origin: identityOrigin, access_token: 'abc' }, true],
  [
    'from another site',
    'https://evil.example',
    { origin: identityOrigin, access_token: 'abc' },
    false,
  ],
  [
    'that names another site',
    identityOrigin,
    { origin: 'https://evil.example', access_token: 'abc' },
    false,
  ],
  ['without a record', identityOrigin, 'ready', false],
  ['without a token', identityOrigin, { origin: identityOrigin }, false],
])('whether the app takes the token from a message %s', (_, origin, data, counts) => {
  const message = { origin, data } as MessageEvent;
  expect(tokenFromMessage(message) !== undefined).toBe(counts);
});
