/** For a notice that an answer has brought up below the question, often out of sight. */
export const scrollIntoView = (notice: HTMLElement | null): void =>
  notice?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
