import type { Clock } from './clock';
import type { Settings } from './settings';

/** How much data the services begin with. */
export type Scale = 'normal' | 'busy';

/**
 * All that the services know between two resets. Each service keeps its own data by `perWorld`, so a reset only has to
 * make a new world.
 */
export interface World {
  readonly clock: Clock;
  /** When it was made. All dates that the services begin with are so many days before or after it. */
  readonly startedAt: Date;
  readonly scale: Scale;
  readonly settings: Settings;
  /** Where this server is found. */
  readonly url: string;
  /** To every phone that is connected for this store. */
  broadcast(store: string, event: string, message: unknown): void;
}

/** A service's data, made by `seed` when it is first used in a world. */
export function perWorld<Data>(seed: (world: World) => Data): (world: World) => Data {
  const cache = new WeakMap<World, Data>();
  return (world) => {
    let data = cache.get(world);
    if (data === undefined) {
      data = seed(world);
      cache.set(world, data);
    }
    return data;
  };
}
