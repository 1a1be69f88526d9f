import { TodaysAdjustmentDeadline } from '@mobile/task-kind';
import { AEComponentListProducts } from '../../components/AEComponentListProducts';

/** What the user has to count or to review in one section. */
export const TaskAEListProducts = () => (
  <AEComponentListProducts
    path="/task/ae"
    eventPrefix="TAREF_AE"
    notice={<TodaysAdjustmentDeadline />}
  />
);
