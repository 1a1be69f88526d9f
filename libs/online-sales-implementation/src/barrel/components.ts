/** `Components` in `barrel.ts`: the widgets of the module's screens. */

export { float2weight } from '@mobile/ondra-br-common-components';
export { formatDateOrEmpty as formatDate } from '@mobile/platform';
export {
  ActionBottom,
  BarCard,
  DeleteDialog,
  GaugeCard,
  ManagerList,
  MenuHorizontal,
  ProgressBar,
  SelectList,
  XCardIndicator,
  XCardPercent,
  XHeaderProduct,
} from '@mobile/sales-module';
