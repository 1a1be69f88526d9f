import { isRecord } from './shapes';

/** What a service says in words: a sentence, several, or records that hold them. */
export function extractMessages(answer: unknown): string[] {
  if (typeof answer === 'string') return answer.trim() ? [answer] : [];
  if (Array.isArray(answer)) return answer.flatMap(extractMessages);
  return isRecord(answer) ? extractMessages([answer.message, answer.text]) : [];
}
