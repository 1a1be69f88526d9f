/** Colleagues may be receiving the same truck: what the page has gathered is only where a step begins. */
export const EACH_STEP = { because: 'Each step of the protocol asks how its invoices stand' };
