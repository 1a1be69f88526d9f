interface Tap {
  control: Element;
  /** What the control says. By the second tap "Selecionar itens" may have become "Cancelar". */
  name: string;
  /** The page on which it fell. */
  entry?: string;
  /** When, in milliseconds by the clock of the events. */
  at: number;
  x: number;
  y: number;
}

/**
 * Milliseconds between the two taps, at most. Phones don't say which tap is the second of two. Nobody sees a new page
 * and taps on it as fast as this.
 */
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

/** A button is locked while it works. On a good line it is free again before the second tap. */
const LOCKS = ['disabled', 'aria-disabled'];
/** These change with the first tap: the second one would take a choice back, or close what has just opened. */
const MARKS = ['aria-checked', 'aria-expanded', 'aria-pressed'];

/** The part of the page in which its marks can change: people tap a whole row for its checkbox. */
const surroundings = (control: Element): Element =>
  control.closest('li, [role=listitem]') ?? control;

/**
 * Many people tap twice out of habit. Pages change at once and rows move up, so the second tap could fall on a button
 * that nobody has seen. It counts only on the control that the first tap was meant for, and only if that has not worked
 * yet.
 */
export function dropSecondTaps(): void {
  let first: Tap | undefined;
  let isTouch = false;
  /** Whether the first tap has had its effect. */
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
