import { ListFilter } from '@mobile/task-kind';
import { useTaskAEA } from '../contexts/AEAProvider';

/** The filters of the lists. */
export const TaskAEAFilter = () => <ListFilter state={useTaskAEA()} typeTask="aea" />;
