import { getFocusedField } from './focused-field';

/** In px; less than this is taken for no keyboard. */
const MIN_KEYBOARD_HEIGHT = 80;

/**
 * What the phone's keyboard covers of the app, in px. Without a field in use that is nothing, whatever the phone says:
 * an iPhone may still count the keyboard of another app, which went away long ago.
 */
export function getKeyboardHeight(): number {
  // First, since the browser has to lay out the whole page to tell a height.
  if (!getFocusedField()) return 0;
  const { visualViewport, innerHeight } = window;
  const covered = visualViewport ? innerHeight - visualViewport.height : 0;
  return covered > MIN_KEYBOARD_HEIGHT ? covered : 0;
}
