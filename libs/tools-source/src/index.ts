import { createModule } from '@mobile/feature-kit';

/** The home screen reads the lists of tools, to know which hubs to offer. */
const tools = createModule({ path: '/menu/tools', load: () => import('./Flow') });

export default tools;
export const { Flow } = tools;
export {
  BANNERS_WITH_VOUCHERS,
  GONDOLA,
  type HubFacts,
  isHubOffered,
  MOVEMENTS,
  PRODUCTS,
  RECEIPTS,
  type Tool,
} from './hubs';
