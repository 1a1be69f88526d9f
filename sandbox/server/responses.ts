/** What a service answers when it isn't simply JSON with status 200. */
export class RawResponse {
  constructor(
    readonly body: string | Buffer,
    readonly type: string,
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

export const htmlPage = (html: string) => new RawResponse(html, 'text/html');

export const redirect = (to: string) => new RawResponse('', 'text/plain', 302, { Location: to });

/** Thrown by a service that refuses what it was asked. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown = { message: `Refused with ${status}` },
  ) {
    super(`Refused with ${status}`);
  }
}
