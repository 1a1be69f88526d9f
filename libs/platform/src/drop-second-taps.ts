interface Tap {
  control: Element;
  /** "Selecionar itens" may have become "Cancelar" by the second tap. */
  name: string;
  /** The page on which it fell. */
  entry?: string;
  at: number;
  x: number;
  y: number;
}

/** Phones don't say which tap is the second of two. Nobody sees a new page and taps on it as fast as this. */
const DOUBLE_TAP = 300;
/** How far the finger wanders between the two, in px. */
const WANDERS = 30;

const CONTROLS =
  'button, a, input, select, textarea, summary, [role=button], [role=checkbox], [role=radio], [role=switch], [role=tab]';

/** What a tap is meant for. A label stands for its field, which gets a click of its own. */
function controlOf(target: Element): Element {
  const label = target.closest('label');
  if (label) return label.control ?? label;
  return target.closest(CONTROLS) ?? target;
}

const nameOf = (control: Element): string =>
  control.getAttribute('aria-label') ?? control.textContent ?? '';

/** A button is locked while it works, on a good line for less than the second tap takes. */
const LOCKS = ['disabled', 'aria-disabled'];
/** The second tap would take a choice back, and close what the first one has opened. */
const MARKS = ['aria-checked', 'aria-expanded', 'aria-pressed'];

/** Where its marks are: a whole row is tapped for its checkbox. */
const surroundings = (control: Element): Element =>
  control.closest('li, [role=listitem]') ?? control;

/**
 * Many people tap twice out of habit. Pages change at once and rows move up, so that the second tap would fall on a
 * button that nobody has seen: it counts only for what the first one was meant for, and not if that is done by then.
 */
export function dropSecondTaps(): void {
  let first: Tap | undefined;
  let isTouch = false;
  let hasWorked = false;
  const work = new MutationObserver((changes) => {
    hasWorked ||= changes.some(
      ({ target, attributeName }) =>
        target === first?.control || MARKS.includes(attributeName ?? ''),
    );
  });

  const isSecondOf = ({ at, x, y }: Tap, event: MouseEvent) =>
    event.detail > 1 ||
    (isTouch &&
      event.timeStamp - at < DOUBLE_TAP &&
      Math.hypot(event.clientX - x, event.clientY - y) < WANDERS);

  function look(event: MouseEvent): void {
    // Keys and scripts press buttons, too.
    if (!event.isTrusted || event.detail === 0 || !(event.target instanceof Element)) return;
    const control = controlOf(event.target);
    const name = nameOf(control);
    const entry = window.history.state?.key;
    if (!first || !isSecondOf(first, event)) {
      first = { control, name, entry, at: event.timeStamp, x: event.clientX, y: event.clientY };
      hasWorked = false;
      work.disconnect();
      const attributeFilter = [...LOCKS, ...MARKS];
      work.observe(surroundings(control), { attributeFilter, subtree: true });
      return;
    }
    const isSame = control === first.control && name === first.name && entry === first.entry;
    if (isSame && !hasWorked) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }
  window.addEventListener(
    'pointerdown',
    (event) => (isTouch = event.pointerType === 'touch'),
    true,
  );
  window.addEventListener('click', look, true);
}
