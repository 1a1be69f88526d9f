const REPEATS = 5;

/** Calls again until it has worked, five times at most. Gives the last answer. */
export async function repeat<Answer>(
  call: () => Promise<Answer>,
  hasWorked: (answer: Answer) => boolean,
): Promise<Answer> {
  let answer = await call();
  for (let left = REPEATS; left > 0 && !hasWorked(answer); left--) answer = await call();
  return answer;
}
