import { useState } from 'react';
import { useLocation } from 'react-router-dom';

/**
 * Gives the area to which the address belongs. On pages of other modules the area stays.
 * @param areas if one path begins with another, the longer one comes first; the last is the main area
 */
export function useCurrentArea<Area extends { path: string }>(areas: Area[]): Area {
  const { pathname } = useLocation();
  const found = areas.find(({ path }) => `${pathname}/`.startsWith(`${path}/`));
  const [last, setLast] = useState(found ?? (areas.at(-1) as Area));
  if (found && found !== last) setLast(found);
  return found ?? last;
}
