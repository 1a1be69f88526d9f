export {
  ActionBottom,
  DeleteDialog,
  float2weight,
  formatDate,
  ManagerList,
  MenuHorizontal,
  SelectList,
  XCardIndicator,
  XCardPercent,
  XHeaderProduct,
} from '@mobile/sales-module';
export { BarCard } from '../components/bar-card/BarCard';
export { GaugeCard } from '../components/GaugeCard';
