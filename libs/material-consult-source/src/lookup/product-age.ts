import type { IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

const readAt = new WeakMap<IProduct, number>();

export const noteReading = (product: IProduct): void =>
  void readAt.set(product, clock.now().getTime());

/** Milliseconds since the service gave it; for ever where nobody knows. */
export const ageOf = (product: IProduct): number =>
  Math.abs(clock.now().getTime() - (readAt.get(product) ?? Number.NEGATIVE_INFINITY));
