// What the router keeps for itself with each page in the browser's history. Nothing else here knows its form.

/** How many pages of the app lie behind this one. */
export const historyIndex = (): number => window.history.state?.idx ?? 0;

/** Tells this page from all others in the history, also from the same page opened again. */
export const historyKey = (): string | undefined => window.history.state?.key;
