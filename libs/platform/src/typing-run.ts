/** Milliseconds without a key, after which another typing begins. */
const PAUSE = 500;

/**
 * Knows what a field held before the keys that follow one another now: a scanner that types its code into the wrong field
 * must leave no trace there. What no key has typed, such as a pasted text, is whole.
 */
export function typingRun<Value>() {
  let lastKey = Number.NEGATIVE_INFINITY;
  /** Nothing between a change and the next key. */
  let run: { before: Value } | undefined;
  let current: { before: Value } | undefined;
  return {
    /** @param at by the clock of the events, which runs on while the page is busy */
    keyDown(at: number, value: Value) {
      if (!current || at - lastKey >= PAUSE) current = { before: value };
      run = current;
      lastKey = at;
    },
    /** What was there before the run to which this change belongs. */
    beforeChange(value: Value): Value {
      const { before } = run ?? { before: value };
      if (!run) current = undefined;
      run = undefined;
      return before;
    },
    end() {
      current = undefined;
    },
  };
}
