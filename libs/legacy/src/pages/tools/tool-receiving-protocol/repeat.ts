const REPEATS = 5;

/** What came of a call that was made once or several times. */
interface Repeated<Answer> {
  /** The last one. */
  answer: Answer;
  /** Nobody was on the line. */
  isSilent: boolean;
}

/** Calls again while it is refused, five times at most. Where nobody answers it would only take longer. */
export async function repeat<Answer>(
  call: (onSilence: () => void) => Promise<Answer>,
  hasWorked: (answer: Answer) => boolean,
): Promise<Repeated<Answer>> {
  let isSilent = false;
  const ask = () =>
    call(() => {
      isSilent = true;
    });
  let answer = await ask();
  for (let left = REPEATS; left > 0 && !isSilent && !hasWorked(answer); left--) {
    answer = await ask();
  }
  return { answer, isSilent };
}
