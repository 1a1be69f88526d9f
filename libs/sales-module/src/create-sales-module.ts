import { createFlow } from '@mobile/feature-kit';
import type { ComponentType } from 'react';
import type { SalesSettings } from './settings';
import { createSalesProvider } from './state/SalesProvider';
import { useStepBack } from './state/use-way';

/** A sales module: its screens around one shared state. What tells it from the other one is in the settings. */
export function createSalesModule<Name extends string>(
  settings: SalesSettings<Name>,
  pages: Record<string, ComponentType>,
) {
  const Provider = createSalesProvider(settings);
  const Flow = createFlow({ path: settings.path, Provider, routes: pages, useOnBack: useStepBack });
  return { Provider, Flow };
}
