import { BaseModule } from '@team_tovi/sdk';
import type { ComponentType } from 'react';
import { lazyComponent } from './lazy-component';
import { ModuleFailed } from './ModuleFailed';
import { ModuleLoading } from './ModuleLoading';
import { registerModule } from './module-registry';

type FlowFile = () => Promise<{ default: ComponentType }>;

export interface FeatureModule {
  defaultPath: string;
  Flow: ComponentType;
  /** Loads the module's code ahead of its first opening. */
  preload(): Promise<void>;
}

type ModuleSettings<Shared> = {
  path: string;
  /** What others may use, as members of the module such as `profile.Provider`. */
  shared?: Shared;
} & (
  | { load: FlowFile }
  /** For modules that every start shows: their code comes with the shell's. */
  | { Flow: ComponentType }
);

/**
 * Makes what a feature's index exports. The code of its `Flow` is fetched when it is first opened: loading the shell
 * must not load the features.
 */
export function createModule<Shared extends object = object>(
  settings: ModuleSettings<Shared>,
): FeatureModule & Shared {
  const { path, shared } = settings;
  const { Flow, preload } =
    'load' in settings ? fetched(settings.load) : { Flow: settings.Flow, preload: async () => {} };
  registerModule(path, preload);
  class Module extends BaseModule {
    defaultPath = path;
    Flow = Flow;
    preload = preload;
  }
  return Object.assign(new Module(), shared) as FeatureModule & Shared;
}

function fetched(load: FlowFile) {
  const Flow = lazyComponent(load, ModuleLoading, ModuleFailed);
  return { Flow, preload: Flow.preload };
}
