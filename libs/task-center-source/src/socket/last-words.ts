import type { ITask } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { ISyncMessage } from './apply-messages';

/** Milliseconds. What the service tells of may be missing for a moment where it searches. */
const FOUND_AFTER = 10_000;
/** Longer than an answer takes: phones stay on for weeks. */
const KEPT_FOR = 5 * 60_000;

/** Keeps what the service last told of each task, for as long as its search may not know that. */
export function keepLastWords() {
  /** The oldest first. */
  const words = new Map<string, ISyncMessage & { at: number }>();
  return {
    hear(message: ISyncMessage): void {
      const at = clock.now().getTime();
      words.delete(message.task.hash);
      words.set(message.task.hash, { ...message, at });
      for (const [hash, word] of words) {
        if (at - word.at < KEPT_FOR) break;
        words.delete(hash);
      }
    },
    /**
     * Nothing where the search knows better.
     * @param asked when it was, in milliseconds
     */
    about({ store, hash }: Pick<ITask, 'store' | 'hash'>, asked: number): ISyncMessage | undefined {
      const word = words.get(hash);
      return word && word.task.store === store && word.at >= asked - FOUND_AFTER ? word : undefined;
    },
  };
}
