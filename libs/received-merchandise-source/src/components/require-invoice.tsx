import { useIsVisible } from '@mobile/feature-kit';
import type { ComponentType } from 'react';
import { Navigate } from 'react-router-dom';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { EModes } from '../routes';

/** While no invoice is open, the page leads back to the search. */
export const requireInvoice = (Page: ComponentType) =>
  function RequireInvoice() {
    const { order } = useReceivedMerchandiseContext();
    const isOnTop = useIsVisible();
    if (order && order.length > 0) return <Page />;
    // `order`, the open invoice in a list, is missing while the device is being read. A page that isn't on top must not
    // lead the user away.
    return order && isOnTop ? <Navigate to={EModes.HomeScreen} replace /> : null;
  };
