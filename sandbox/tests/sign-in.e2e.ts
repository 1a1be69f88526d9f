import { expect, test } from '@sandbox/test';

test.describe('the identity pages', () => {
  test.use({ person: null });

  test('hand the token of the chosen person to the window that opened them', async ({
    page,
    context,
    sandbox,
  }) => {
    const authorize = `${sandbox.url}/svc/iam/v1/oauth2/zaduvorivu/authorize/microsoft_saml`;
    const callback = `${sandbox.url}/svc/iam/v1/oauth2/callback`;
    await page.goto('/');
    const message = page.evaluate(
      () => new Promise((resolve) => window.addEventListener('message', (it) => resolve(it.data))),
    );
    const popup = context.waitForEvent('page');
    await page.evaluate(
      (address) => void window.open(address),
      `${authorize}?redirect_uri=${callback}&prompt=login&response_type=token`,
    );
    await (await popup).getByRole('link', { name: 'Marina Araújo' }).click();
    const record = (await message) as Record<string, string>;
    expect(record).toMatchObject({ origin: sandbox.url, token_type: 'Bearer', expires_in: '3600' });

    const ask = (path: string, token?: string) =>
      fetch(`${sandbox.url}/svc/auth${path}`, { headers: { authorization: `Bearer ${token}` } });
    const pair = await (await ask('/v2/auth/login', record.access_token)).json();
    expect((await ask('/v2/auth/validate', pair.accessToken)).status).toBe(200);
    expect((await ask('/v2/auth/validate', pair.refreshToken)).status).toBe(401);
    expect((await ask('/v2/auth/refresh', pair.refreshToken)).status).toBe(200);
    expect((await ask('/v2/auth/refresh', pair.refreshToken)).status).toBe(401);
  });
});
