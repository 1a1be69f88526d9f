type Field = HTMLInputElement | HTMLTextAreaElement;

const TYPED = 'textarea, input:not([type="checkbox"], [type="radio"], [type="file"])';

/** The field that the user types into. */
export function fieldInUse(): Field | undefined {
  const active = document.activeElement;
  return active?.matches(TYPED) ? (active as Field) : undefined;
}
