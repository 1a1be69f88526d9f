import { ListFilter } from '@mobile/task-kind';
import { useTaskAEA } from '../contexts/AEAProvider';

export const TaskAEAFilter = () => <ListFilter state={useTaskAEA()} typeTask="aea" />;
