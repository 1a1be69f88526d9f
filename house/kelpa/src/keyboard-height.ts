import { fieldInUse } from './field-in-use';

/** In px; less than this is taken for no keyboard. */
const LEAST_HEIGHT = 80;

/**
 * What the phone's keyboard covers of the app, in px. Without a field in use that is nothing, whatever the phone says:
 * an iPhone may still count the keyboard of another app, which went away long ago.
 */
export function keyboardHeight(): number {
  // First, since the browser has to lay out the whole page to tell a height.
  if (!fieldInUse()) return 0;
  const { visualViewport: seen, innerHeight } = window;
  const covered = seen ? innerHeight - seen.height : 0;
  return covered > LEAST_HEIGHT ? covered : 0;
}
