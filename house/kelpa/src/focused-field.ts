type TextField = HTMLInputElement | HTMLTextAreaElement;

const TEXT_FIELDS = 'textarea, input:not([type="checkbox"], [type="radio"], [type="file"])';

/** The field that the user types into. */
export function getFocusedField() {
  const active = document.activeElement;
  return active?.matches(TEXT_FIELDS) ? (active as TextField) : undefined;
}
