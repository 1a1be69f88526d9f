/** Thrown when the time is up. The request itself goes on. */
export class TimeoutError extends Error {}

/** Throws a `TimeoutError` if no answer comes in time. */
export function withTimeout<Answer>(seconds: number, request: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(
      () => reject(new TimeoutError(`No answer within ${seconds} s`)),
      seconds * 1000,
    );
  });
  return Promise.race([request, end]).finally(() => clearTimeout(timer));
}

const DEFAULT_TIMEOUT_SECONDS = 5;

/**
 * For data that the user can go on without, such as the tills' price. Gives nothing when the service fails or takes too
 * long.
 */
export async function fetchOptional<Answer>(
  request: Promise<Answer>,
  { timeoutSeconds = DEFAULT_TIMEOUT_SECONDS }: { timeoutSeconds?: number } = {},
): Promise<Answer | undefined> {
  try {
    return await withTimeout(timeoutSeconds, request);
  } catch (error) {
    console.error((error as Error).message);
    return undefined;
  }
}
