import { createContext, type ReactNode, useContext } from 'react';
import { createPortal } from 'react-dom';
import { useElement, usePageParts } from './page-parts';

/** Whether an element around the caller is docked already: a tab bar in a footer stays where it is. */
const IsDocked = createContext(false);

/** Takes its children to the page's lower edge, wherever on the page they are written. */
export function Docked({ children }: { children: ReactNode }) {
  const isDocked = useContext(IsDocked);
  const dock = useElement(usePageParts().footers);
  // A dialog has no dock: `undefined`. The dock of a page is `null` until it is on the screen.
  if (isDocked || dock === undefined) return children;
  return dock && createPortal(<IsDocked value={true}>{children}</IsDocked>, dock);
}
