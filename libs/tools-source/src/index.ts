import { createModule } from '@mobile/feature-kit';

const tools = createModule({ path: '/menu/tools', load: () => import('./Flow') });

export default tools;
export const { Flow } = tools;
export {
  GONDOLA,
  type HubFacts,
  isHubOpen,
  MOVEMENTS,
  PRODUCTS,
  RECEIPTS,
  type Tool,
} from './hubs';
