import { isTextField } from '@mobile/platform';

/** The field that the user types into. */
export function fieldInUse() {
  const active = document.activeElement;
  return isTextField(active) ? active : undefined;
}
