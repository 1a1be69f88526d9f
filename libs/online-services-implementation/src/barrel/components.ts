/** `Components` in `barrel.ts`: the widgets of the module's screens. */

export { float2weight } from '@mobile/ondra-br-common-components';
export { formatDateOrEmpty as formatDate } from '@mobile/platform';
export {
  ActionBottom,
  DeleteDialog,
  ManagerList,
  MenuHorizontal,
  SelectList,
  XCardIndicator,
  XCardPercent,
  XHeaderProduct,
} from '@mobile/sales-module';
export { BarCard } from '../components/bar-card/BarCard';
export { GaugeCard } from '../components/GaugeCard';
