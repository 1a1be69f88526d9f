import { createContext } from 'react';

/** Whether a card or row around a component is one button, so that a tap on it is the row's. */
export const InsideTap = createContext(false);
