/**
 * Runs in the page, and plays an iPhone's corrections: when a field is left, the last word typed becomes one that the
 * phone knows, unless the field forbids it.
 */
export function installAutocorrect() {
  const CORRECTIONS = { Ueslei: 'Eu sei' };
  const correct = ({ target: field }: Event) => {
    if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return;
    if (field.getAttribute('autocorrect') === 'off') return;
    for (const [typed, word] of Object.entries(CORRECTIONS)) {
      if (!field.value.endsWith(typed)) continue;
      field.setRangeText(word, field.value.length - typed.length, field.value.length, 'end');
      field.dispatchEvent(new InputEvent('input', { bubbles: true }));
    }
  };
  window.addEventListener('blur', correct, true);
}
