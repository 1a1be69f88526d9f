import { createModule } from '@mobile/feature-kit';

/** Hubs are menus of tools. By their lists the home screen knows which to offer. */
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
