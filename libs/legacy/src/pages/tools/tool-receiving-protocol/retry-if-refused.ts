const MAX_RETRIES = 5;

interface RetryResult<Answer> {
  /** The last call's. */
  answer: Answer;
  /** No answer came to the last call. */
  isUnanswered: boolean;
}

/**
 * Repeats a call that the gateway refuses, since it may take the next one, until an answer `isFinal` or none comes.
 */
export async function retryIfRefused<Answer>(
  call: (onNoAnswer: () => void) => Promise<Answer>,
  { isFinal }: { isFinal(answer: Answer): boolean },
): Promise<RetryResult<Answer>> {
  let isUnanswered = false;
  const attempt = () =>
    call(() => {
      isUnanswered = true;
    });
  let answer = await attempt();
  for (let retries = 0; retries < MAX_RETRIES && !isUnanswered && !isFinal(answer); retries++) {
    answer = await attempt();
  }
  return { answer, isUnanswered };
}
