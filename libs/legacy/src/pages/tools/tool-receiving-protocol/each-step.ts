/**
 * Why the page's questions aren't renewed by themselves. Colleagues may be receiving the same truck, so each step asks
 * the gateway again in any case.
 */
export const EACH_STEP = { because: 'Each step of the protocol asks how its invoices stand' };
