/** Waits 700 ms: nobody reads a screen and finds the next thing to touch faster. */
export const pauseLikeUser = () => new Promise((resolve) => setTimeout(resolve, 700));
