import type { Clock } from './clock';
import type { Settings } from './settings';

export type Scale = 'normal' | 'busy';

/** All that the services know. A reset makes a new one; services fill their part when first asked. */
export interface World {
  readonly clock: Clock;
  /** What the dates of the seed count from. */
  readonly start: Date;
  readonly scale: Scale;
  readonly settings: Settings;
  /** Where this server is found. */
  readonly url: string;
  /** Tells every phone that is connected for this store. */
  tell(store: string, event: string, message: unknown): void;
}

/** A service's part of the world, made from its seed at the first question. */
export function part<Part>(seed: (world: World) => Part): (world: World) => Part {
  const parts = new WeakMap<World, Part>();
  return (world) => {
    let found = parts.get(world);
    if (found === undefined) {
      found = seed(world);
      parts.set(world, found);
    }
    return found;
  };
}
