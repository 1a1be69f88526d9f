const REPEATS = 5;

/** The outcome of a call that was made once or several times. */
interface Repeated<Answer> {
  /** The last call's. */
  answer: Answer;
  /** No answer came to the last call. */
  isSilent: boolean;
}

/** Repeats a call that the gateway refuses, up to five times. A call without an answer isn't repeated. */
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
