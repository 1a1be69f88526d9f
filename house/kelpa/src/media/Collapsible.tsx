import { type ReactNode, useState } from 'react';

interface CollapsibleProps {
  open: boolean;
  className?: string;
  children?: ReactNode;
}

/** Drawn when first opened and kept from then on, so that what was typed in it is still there. */
export function Collapsible({ open, className, children }: CollapsibleProps) {
  const [seen, setSeen] = useState(open);
  if (open && !seen) setSeen(true);
  return seen ? (
    <div className={className} hidden={!open}>
      {children}
    </div>
  ) : null;
}
