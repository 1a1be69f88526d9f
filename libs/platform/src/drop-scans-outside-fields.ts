import { isTextField } from './is-text-field';

/** The keys by which people move on without a finger. */
const NAVIGATION_KEYS = ['Tab', 'ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown'];

/**
 * Whether the key types a character or a return. When some browsers fill in a field, they report a key without a name.
 */
const isTyped = ({ key, ctrlKey, metaKey }: KeyboardEvent) =>
  /^(.|Enter)$/.test(key) && !ctrlKey && !metaKey;

/**
 * Hand-held devices type what their scanner reads, and a return. The control that was tapped last still has the focus:
 * outside of a field, a scan would press it again, or choose something else in a list. So the keys are dropped. The
 * focus stays, since screen readers and closing dialogs go by it.
 */
export function dropScansOutsideFields(): void {
  let wasTapped = false;
  function onKey(event: KeyboardEvent): void {
    if (NAVIGATION_KEYS.includes(event.key)) wasTapped = false;
    if (!wasTapped || !isTyped(event) || isTextField(event.target)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }
  window.addEventListener(
    'pointerdown',
    (event) => {
      wasTapped = event.pointerType === 'touch';
    },
    true,
  );
  window.addEventListener('keydown', onKey, true);
  // For a moment after the tap, the button counts as held down. Then it is pressed as soon as a space key is released.
  window.addEventListener('keyup', onKey, true);
}
