import type { IScanError } from '@mobile/feature-kit';

/** What a failed handler has to say to the user; nothing when it was not made for them. */
export function toScanError(thrown: unknown): IScanError | undefined {
  const { title, description } = (thrown ?? {}) as Partial<IScanError>;
  return title && description ? (thrown as IScanError) : undefined;
}
