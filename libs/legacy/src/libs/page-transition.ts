import { type Animation, createAnimation } from '@ionic/react';

const DURATION_MS = 150;

const fade = (element: HTMLElement, from: number, to: number) =>
  createAnimation().addElement(element).duration(DURATION_MS).fromTo('opacity', from, to);

/** Pages cross-fade, in both directions. */
export function animationBuilder(
  _outlet: HTMLElement,
  { enteringEl, leavingEl }: { enteringEl: HTMLElement; leavingEl?: HTMLElement },
): Animation {
  const both = createAnimation().addAnimation(fade(enteringEl, 0, 1));
  if (leavingEl) both.addAnimation(fade(leavingEl, 1, 0));
  return both;
}
