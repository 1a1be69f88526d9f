import { isTextField } from '@mobile/platform';

/** The field that the user types into. */
export function getFocusedField() {
  const active = document.activeElement;
  return isTextField(active) ? active : undefined;
}
