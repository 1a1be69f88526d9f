/** Milliseconds without a key, after which another typing begins. */
const PAUSE = 500;

/**
 * Remembers what a field held before a run of keys that follow one another without a pause. A scanner may type its code
 * into the wrong field, and must leave no trace there. A change without keys, such as a pasted text, is a run of its
 * own.
 */
export function typingRun<Value>() {
  let lastKey = Number.NEGATIVE_INFINITY;
  /** The run of the last key, until the change that this key makes. */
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
