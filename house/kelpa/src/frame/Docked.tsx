import { createContext, type ReactNode, useContext } from 'react';
import { createPortal } from 'react-dom';
import { useElement, usePageParts } from './page-parts';

/** Whether an element around the caller is docked already: a tab bar in a footer stays where it is. */
const IsDocked = createContext(false);

/** Takes its children to the page's lower edge, wherever on the page they are written. */
export function Docked({ children }: { children: ReactNode }) {
  const isDocked = useContext(IsDocked);
  const footers = useElement(usePageParts().footers);
  // A dialog has no such place: `undefined`. That of a page is `null` until it is on the screen.
  if (isDocked || footers === undefined) return children;
  return footers && createPortal(<IsDocked value={true}>{children}</IsDocked>, footers);
}
