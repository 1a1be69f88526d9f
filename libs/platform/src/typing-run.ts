/** After so many milliseconds without a key, a new run begins. */
const KEY_PAUSE_MS = 500;

/**
 * Remembers what a field held before a run of keys, which follow one another without a pause. If a scanner types its
 * code into the wrong field, that value can be put back. A change without keys, such as a pasted text, is a run of its
 * own.
 *
 * Each key comes twice: first as `keyDown`, then as `beforeChange` for what it has changed.
 */
export function typingRun<Value>() {
  let lastKey = Number.NEGATIVE_INFINITY;
  /** The next key joins this run, unless there is a pause. */
  let current: { before: Value } | undefined;
  /** The run to which the next change belongs. Only a key sets it, and only for its own change. */
  let ofNextChange: { before: Value } | undefined;
  return {
    /** @param at the time of the event, which is right even if the page was busy */
    keyDown(at: number, value: Value) {
      if (!current || at - lastKey >= KEY_PAUSE_MS) current = { before: value };
      ofNextChange = current;
      lastKey = at;
    },
    /** Gives what the field held before the run to which this change belongs. */
    beforeChange(value: Value): Value {
      const { before } = ofNextChange ?? { before: value };
      // A change without a key ends the run.
      if (!ofNextChange) current = undefined;
      ofNextChange = undefined;
      return before;
    },
    /** The user has left the field. */
    end() {
      current = undefined;
    },
  };
}
