/** For what an answer leads to: it stands below the question, and so often below the fold. */
export const bringIntoSight = (notice: HTMLElement | null): void =>
  notice?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
