import { createContext } from 'react';

/** Whether the card or row around a component is one large button. Then a picture in it doesn't enlarge on a tap. */
export const ParentTakesTapsContext = createContext(false);
