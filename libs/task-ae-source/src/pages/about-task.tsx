import { type ComponentType, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { useTaskAE } from '../contexts/StockAdjustProvider';

/** A page about what a list has opened. Once the browser has loaded it anew that is gone, and it leads to the list. */
export const aboutTask = (Page: ComponentType, list: string) =>
  function AboutTask() {
    const { selectTask, product } = useTaskAE();
    const [isOpened] = useState(Boolean(selectTask || product));
    return isOpened ? <Page /> : <Navigate to={list} replace />;
  };
