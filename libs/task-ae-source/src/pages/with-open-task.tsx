import { type ComponentType, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { useTaskAE } from '../contexts/StockAdjustProvider';

/**
 * For a page about a task or product that a list has opened. After a reload nothing is open, and the user is led back
 * to the list.
 */
export const withOpenTask = (Page: ComponentType, listPath: string) =>
  function WithOpenTask() {
    const { selectTask: task, product } = useTaskAE();
    // Looked at once: a page that was opened with a task never leaves by itself.
    const [isOpened] = useState(Boolean(task || product));
    return isOpened ? <Page /> : <Navigate to={listPath} replace />;
  };
