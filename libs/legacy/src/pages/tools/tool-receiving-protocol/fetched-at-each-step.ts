/**
 * The page's requests aren't refreshed by themselves: colleagues may be receiving the same truck, so each step asks the
 * gateway again.
 */
export const FETCHED_AT_EACH_STEP = {
  because: 'Each step of the protocol asks how its invoices stand',
};
