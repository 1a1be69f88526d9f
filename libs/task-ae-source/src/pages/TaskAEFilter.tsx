import { ListFilter } from '@mobile/task-kind';
import { useTaskAE } from '../contexts/StockAdjustProvider';

export const TaskAEFilter = () => <ListFilter state={useTaskAE()} typeTask="ae" />;
