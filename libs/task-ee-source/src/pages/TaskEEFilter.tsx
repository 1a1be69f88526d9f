import { ListFilter } from '@mobile/task-kind';
import { useTaskEE } from '../contexts/EEProvider';

export const TaskEEFilter = () => <ListFilter state={useTaskEE()} typeTask="ee" />;
