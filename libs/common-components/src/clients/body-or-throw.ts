import type { IHttpResult } from '@mobile/platform';

/** For clients whose callers catch a failure rather than look at a status. */
export async function bodyOrThrow<Body>(call: Promise<IHttpResult<Body>>): Promise<Body> {
  const { status, data, message } = await call;
  if (status >= 400) throw new Error(message);
  return data;
}
