import { createContext } from 'react';

/** Whether the card or row around a component is one large button: then a tap on the component belongs to that. */
export const InsideButtonContext = createContext(false);
