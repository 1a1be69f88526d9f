import { type HttpAnswer, type HttpError, type IHttpResult, NO_ANSWER } from '@mobile/platform';

/** How a service took a decision: done with a status below 400, refused with any other. */
export interface Answer {
  status: number;
  message: string;
  /** What it had to say about a refusal. */
  // biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
  body?: any;
  /** Nobody was reached: the service can't have it. */
  isUnsent?: boolean;
}

/** One answer, whether the client that made the call raises or not. */
export async function settle(call: Promise<HttpAnswer | IHttpResult>): Promise<Answer> {
  try {
    const { status, ...answer } = await call;
    const { message = '', response, isUnsent } = answer as Partial<IHttpResult>;
    return { status, message, body: response?.data, isUnsent };
  } catch (error) {
    const { message, response, isUnsent } = error as HttpError;
    return { status: response?.status ?? NO_ANSWER, message, body: response?.data, isUnsent };
  }
}
