import { HttpError } from '@mobile/platform';
import { hasNoAnswer } from '../../../../clients/receive-merchandise-client';
import { refusalIn } from './refusal';

export const NO_CONNECTION = 'Erro ao conectar no servidor. Tente novamente mais tarde.';

type Creation =
  | { protocol: string }
  | { objection: string }
  /** The gateway has refused for the moment: the call is to be repeated. */
  | 'retry';

/** What the gateway's answer to a new protocol means: its number, or a text in one of several forms. */
export function parseCreation(answer: unknown): Creation {
  if (answer instanceof HttpError) {
    const isRefused = Number(answer.response?.status) > 299 && !hasNoAnswer(answer);
    // Without an answer the protocol may exist by now: a repeated call would make a second one.
    return isRefused ? 'retry' : { objection: NO_CONNECTION };
  }
  const text = String(answer ?? '');
  // Such as "Bad Request", with the status of a success.
  if (text.includes('Request')) return 'retry';
  const refusal = refusalIn(text);
  if (refusal) return { objection: refusal };
  // A number has no blanks: some other sentence is no protocol.
  if (text.includes('error') || !text || /\s/.test(text)) return { objection: NO_CONNECTION };
  return { protocol: text };
}
