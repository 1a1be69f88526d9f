import { useIsOnTop } from '@mobile/feature-kit';
import type { ComponentType } from 'react';
import { Navigate } from 'react-router-dom';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { EModes } from '../modes';

/** A page about the invoice that was searched. Without one, also after a restart, it leads to the search. */
export const aboutInvoice = (Page: ComponentType) =>
  function AboutInvoice() {
    const { order } = useReceivedMerchandiseContext();
    const isOnTop = useIsOnTop();
    if (order && order.length > 0) return <Page />;
    // The device is still being read, or the user is elsewhere already.
    return order && isOnTop ? <Navigate to={EModes.HomeScreen} replace /> : null;
  };
