import type { ComponentType } from 'react';
import { Navigate } from 'react-router-dom';
import { useReceivedMerchandiseContext } from '../contexts/ReceivedProvider';
import { EModes } from '../modes';

/** A page about the invoice that was searched. Without one, also after a restart, it leads to the search. */
export const aboutInvoice = (Page: ComponentType) =>
  function AboutInvoice() {
    const { order } = useReceivedMerchandiseContext();
    // The device is still being read.
    if (!order) return null;
    return order.length > 0 ? <Page /> : <Navigate to={EModes.HomeScreen} replace />;
  };
