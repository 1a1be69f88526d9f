import { createModule } from '@mobile/feature-kit';
import { ScannerProvider } from './contexts/ScannerProvider';
import { useScanner } from './contexts/use-scanner';

const scannerModule = createModule({
  path: '/scanner',
  load: () => import('./Flow'),
  shared: { Provider: ScannerProvider, useScanner },
});

export default scannerModule;
export const { Flow } = scannerModule;
/** By name for features (the hook) and the gallery (the provider). The shell has the provider from the module. */
export { ScannerProvider, useScanner };
