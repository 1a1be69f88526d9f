import type { IScanError } from '@mobile/feature-kit';

/** The error as the user may read it; undefined for an error that wasn't raised with `handleError`. */
export function toScanError(thrown: unknown): IScanError | undefined {
  const { title, description } = (thrown ?? {}) as Partial<IScanError>;
  return title && description ? (thrown as IScanError) : undefined;
}
