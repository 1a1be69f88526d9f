import type { ReactNode } from 'react';

export interface ConfigProviderProps {
  country: 'br';
  children?: ReactNode;
}

/** The country whose language the kit speaks. It knows one so far. */
export function XConfigProvider({ children }: ConfigProviderProps) {
  return children;
}
