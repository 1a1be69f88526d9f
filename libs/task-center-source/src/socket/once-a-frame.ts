/** Gathers what arrives, so that a burst is drawn once a frame and not item by item. */
export function onceAFrame<Item>(apply: (items: Item[]) => void) {
  let waiting: Item[] = [];
  let frame: number | undefined;

  /** Does now what is still waiting. */
  function flush(): void {
    if (frame === undefined) return;
    cancelAnimationFrame(frame);
    frame = undefined;
    const items = waiting;
    waiting = [];
    apply(items);
  }

  return {
    add(item: Item): void {
      waiting.push(item);
      frame ??= requestAnimationFrame(flush);
    },
    flush,
  };
}
