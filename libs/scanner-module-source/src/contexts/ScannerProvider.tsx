import type { CodeType, IScanRequest } from '@mobile/feature-kit';
import { createContext, type ReactNode, useMemo, useState } from 'react';

/** The code that was read last, for each type. */
export type ScanResults = Partial<Record<CodeType, string>>;

export interface ScannerState {
  /** What the last page has asked the scanner for. */
  state?: IScanRequest;
  setState(request: IScanRequest): void;
  /** For modules that are built elsewhere. */
  results?: ScanResults;
  setResults(results: ScanResults): void;
  /** The path of the page that has asked last. */
  _lastRoute?: string;
  _setLastRoute(path: string): void;
}

export const ScannerContext = createContext({} as ScannerState);

/** Keeps what a page has asked the scanner for, while the scanner is open in its place. */
export function ScannerProvider({ children }: { children: ReactNode }) {
  const [state, setState] = useState<IScanRequest>();
  const [results, setResults] = useState<ScanResults>();
  const [_lastRoute, _setLastRoute] = useState<string>();
  const scanner = useMemo(
    () => ({ state, setState, results, setResults, _lastRoute, _setLastRoute }),
    [state, results, _lastRoute],
  );
  return <ScannerContext value={scanner}>{children}</ScannerContext>;
}
