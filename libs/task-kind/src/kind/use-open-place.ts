import { useState } from 'react';
import { useLocation } from 'react-router-dom';

/**
 * Gives the place to which the address belongs. While a page of another module is open, the last place stays.
 * @param places if one path begins with another, the longer one comes first
 */
export function useOpenPlace<Place extends { path: string }>(places: Place[]): Place {
  const { pathname } = useLocation();
  const found = places.find(({ path }) => `${pathname}/`.startsWith(`${path}/`));
  const [last, setLast] = useState(found ?? (places.at(-1) as Place));
  if (found && found !== last) setLast(found);
  return found ?? last;
}
