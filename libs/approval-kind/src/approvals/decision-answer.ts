import { type HttpAnswer, type HttpError, type IHttpResult, NO_ANSWER } from '@mobile/platform';

export interface DecisionAnswer {
  /** Below 400 the decision was taken, and below 500 refused. From 500 on nobody knows, unless `isUnsent`. */
  status: number;
  message: string;
  /** What the service had to say about a refusal. */
  // biome-ignore lint/suspicious/noExplicitAny: each service has its own form
  body?: any;
  /** The call never left the phone. */
  isUnsent?: boolean;
}

/** Turns a refusal into an answer as well: some clients throw for one, others give its status. */
export async function readDecisionAnswer(
  call: Promise<HttpAnswer | IHttpResult>,
): Promise<DecisionAnswer> {
  try {
    const { status, ...answer } = await call;
    const { message = '', response, isUnsent } = answer as Partial<IHttpResult>;
    return { status, message, body: response?.data, isUnsent };
  } catch (error) {
    const { message, response, isUnsent } = error as HttpError;
    return { status: response?.status ?? NO_ANSWER, message, body: response?.data, isUnsent };
  }
}
