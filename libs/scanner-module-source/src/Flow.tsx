import { createFlow } from '@mobile/feature-kit';
import { ScannerTool } from './pages/ScannerTool';
import { ScannerToolType } from './pages/ScannerToolType';

export default createFlow({
  path: '/scanner',
  routes: { '/': ScannerTool, '/type': ScannerToolType },
});
