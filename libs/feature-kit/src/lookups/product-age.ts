import type { IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

const readings = new WeakMap<IProduct, number>();

export const noteReading = (product: IProduct): void =>
  void readings.set(product, clock.now().getTime());

/** In milliseconds, when the service gave it; long ago where nobody knows. */
export const readAt = (product: IProduct): number => readings.get(product) ?? 0;
