import { fieldInUse } from './field-in-use';

const LEAST_HEIGHT = 80;

/**
 * What the phone's keyboard covers of the app, in px. Only a field in use has one: an iPhone also shows less of the app
 * for the keyboard of another, which may have gone long ago.
 */
export function keyboardHeight(): number {
  // First, since heights have the page laid out.
  if (!fieldInUse()) return 0;
  const { visualViewport: seen, innerHeight } = window;
  const covered = seen ? innerHeight - seen.height : 0;
  return covered > LEAST_HEIGHT ? covered : 0;
}
