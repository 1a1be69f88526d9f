import { createModule } from '@mobile/feature-kit';

/** Hubs are menus of tools. The home screen reads their lists, to know which to offer. */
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
