import { createFlow } from '@mobile/feature-kit';
import { requireInvoice } from './components/require-invoice';
import { ReceivedProvider } from './contexts/ReceivedProvider';
import { ProductCounting } from './pages/counting/ProductCounting';
import { FilterScreen } from './pages/FilterScreen';
import { HomeReceived } from './pages/HomeReceived';
import { InventoryListing } from './pages/InventoryListing';
import { InvoiceRejection } from './pages/InvoiceRejection';
import { ProductListStatus } from './pages/ProductListStatus';
import { ProductRejection } from './pages/ProductRejection';

/**
 * The goods receipt of a store. The user searches a delivery's invoice, then scans and counts its products without
 * seeing how many were invoiced. After "Finalizar contagem" an invoice that was delivered in full is taken in.
 * Otherwise the status list offers a recount. What is still missing then counts as returned to the supplier, each line
 * with a reason, and the rest is taken in. A user can also refuse the whole invoice.
 */
export default createFlow({
  path: '/receiving-merchandise',
  Provider: ReceivedProvider,
  routes: {
    '/': HomeReceived,
    '/invoice-rejection': requireInvoice(InvoiceRejection),
    '/product-counting': requireInvoice(ProductCounting),
    '/inventory-listing': requireInvoice(InventoryListing),
    '/status-listing': requireInvoice(ProductListStatus),
    '/rejection-products': requireInvoice(ProductRejection),
    '/filter': requireInvoice(FilterScreen),
  },
});
