/** The overlay keeps every tap away, but not the browser's own buttons. `stop` tells whether one was used. */
export function watchLeaving() {
  let hasLeft = false;
  const leave = () => {
    hasLeft = true;
  };
  window.addEventListener('popstate', leave);
  return {
    stop(): boolean {
      window.removeEventListener('popstate', leave);
      return hasLeft;
    },
  };
}
