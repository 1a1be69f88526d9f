/** After so many milliseconds without a key, a new run begins. */
const PAUSE = 500;

/**
 * Remembers what a field held before a run of keys, which follow one another without a pause. If a scanner types its
 * code into the wrong field, that value can be put back. A change without keys, such as a pasted text, is a run of its
 * own.
 */
export function typingRun<Value>() {
  let lastKey = Number.NEGATIVE_INFINITY;
  /** The run that still goes on. The next key joins it, unless there is a pause. */
  let current: { before: Value } | undefined;
  /** The run of the last key, until the change arrives that this key has made. */
  let ofLastKey: { before: Value } | undefined;
  return {
    /** @param at the time of the event, which is right even if the page was busy */
    keyDown(at: number, value: Value) {
      if (!current || at - lastKey >= PAUSE) current = { before: value };
      ofLastKey = current;
      lastKey = at;
    },
    /** Gives what the field held before the run to which this change belongs. */
    beforeChange(value: Value): Value {
      const { before } = ofLastKey ?? { before: value };
      if (!ofLastKey) current = undefined;
      ofLastKey = undefined;
      return before;
    },
    end() {
      current = undefined;
    },
  };
}
