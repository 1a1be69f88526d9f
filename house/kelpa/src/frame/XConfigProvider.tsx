import type { ReactNode } from 'react';

export interface ConfigProviderProps {
  country: 'br';
  children?: ReactNode;
}

/** Sets the country whose language the kit speaks. The kit knows only one so far, so there is nothing to set yet. */
export function XConfigProvider({ children }: ConfigProviderProps) {
  return children;
}
