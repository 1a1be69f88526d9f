import type { Clock } from './clock';
import type { Settings } from './settings';

export type Scale = 'normal' | 'busy';

/**
 * All that the services know between two resets. Each service keeps its own data in a `perWorld` of it, so that a reset
 * only has to make a new world.
 */
export interface World {
  readonly clock: Clock;
  /** When it was made. All dates that the services begin with are so many days before or after it. */
  readonly startedAt: Date;
  readonly scale: Scale;
  readonly settings: Settings;
  /** Where this server is found. */
  readonly url: string;
  /** Tells every phone that is connected for this store. */
  broadcast(store: string, event: string, message: unknown): void;
}

/** A service's data in the world, made by `seed` when the service is first asked. */
export function perWorld<Part>(seed: (world: World) => Part): (world: World) => Part {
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
