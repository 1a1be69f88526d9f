import { createFlow } from '@mobile/feature-kit';
import { ScannerTool } from './pages/ScannerTool';
import { ScannerToolType } from './pages/ScannerToolType';

/** Two ways to give a code: by the camera, and typed by hand. */
export default createFlow({
  path: '/scanner',
  routes: { '/': ScannerTool, '/type': ScannerToolType },
});
