import {
  type IScanError,
  type IScanRequest,
  notify,
  type Scanner,
  useGoBack,
  useNavigation,
} from '@mobile/feature-kit';
import { isNativePhone } from '@mobile/platform';
import { useContext } from 'react';
import { useLocation } from 'react-router-dom';
import { ScannerContext, type ScannerState } from './ScannerProvider';

export interface ScannerHook extends ScannerState, Scanner {
  /** Leaves the scanner for `route` or, without one, for the page that asked. */
  goToOrBack(route?: string, state?: unknown): Promise<void>;
  /** One step. */
  goBack(): void;
}

export const CAMERA_PAGE = '/scanner';
export const TYPING_PAGE = '/scanner/type';

/** Pages call this in `handleScanResult` when they find nothing for a code: the scanner then shows the error. */
function handleError(error: IScanError): never {
  throw error;
}

/**
 * With `showScanner` a page asks for one code, which the user reads by camera or types. The scanner is a page of its
 * own. It hands the code to the page's `handleScanResult`, and leads back with what that gives (see `useSubmitCode`).
 */
export function useScanner(): ScannerHook {
  const scanner = useContext(ScannerContext);
  const { push, replace, back } = useNavigation();
  const goBack = useGoBack();
  const { pathname } = useLocation();

  function showScanner(request: IScanRequest) {
    if (!isNativePhone() && !request.canManualInput) {
      notify('error', 'Disponível apenas no dispositivo móvel', { duration: 5 }); // seconds
      return;
    }
    scanner.setState(request);
    scanner._setLastRoute(pathname);
    const open = request.forceRouteReplace ? replace : push;
    open(isNativePhone() ? CAMERA_PAGE : (request.routeToManualInput ?? TYPING_PAGE));
  }

  async function goToOrBack(route?: string, state?: unknown) {
    const { _lastRoute, state: request } = scanner;
    if (route) return replace(route, state);
    if (!_lastRoute) return goBack();
    // With `forceRouteReplace`, the scanner has taken the page's place in the history, and the page takes it back.
    if (!request?.forceRouteReplace) await back();
    replace(_lastRoute, state);
  }

  return { ...scanner, showScanner, goToOrBack, goBack, handleError };
}
