import { BaseModule } from '@team_tovi/sdk';
import type { ComponentType } from 'react';
import { joinModule } from './joined-modules';
import { lazyComponent } from './lazy-component';
import { ModuleLoading } from './ModuleLoading';

type FlowFile = () => Promise<{ default: ComponentType }>;

export interface FeatureModule {
  defaultPath: string;
  Flow: ComponentType;
  /** Loads the module's code ahead of its first opening. */
  preload(): void;
}

/**
 * What a feature's index exports: its path, what it shares, and a `Flow` whose code is fetched when first opened.
 * Loading the shell must not load the features.
 */
export function createModule<Shared extends object = object>(
  settings: { path: string; load: FlowFile } & { shared?: Shared },
): FeatureModule & Shared {
  const { path, load, shared } = settings;
  const Flow = lazyComponent(load, ModuleLoading);
  joinModule(path, Flow.preload);
  class Module extends BaseModule {
    defaultPath = path;
    Flow = Flow;
    preload = Flow.preload;
  }
  return Object.assign(new Module(), shared) as FeatureModule & Shared;
}
