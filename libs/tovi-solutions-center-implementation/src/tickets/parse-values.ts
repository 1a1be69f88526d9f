import { isRecord } from '@mobile/platform';

/** A text or a number as a text; nothing for whatever else a service may have put there. */
export const parseText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export const parseRecord = (value: unknown): Record<string, unknown> =>
  isRecord(value) ? value : {};
