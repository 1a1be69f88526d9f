import { createFlow } from '@mobile/feature-kit';
import { aboutInvoice } from './components/about-invoice';
import { ReceivedProvider } from './contexts/ReceivedProvider';
import { ProductCounting } from './pages/counting/ProductCounting';
import { FilterScreen } from './pages/FilterScreen';
import { HomeReceived } from './pages/HomeReceived';
import { InventoryListing } from './pages/InventoryListing';
import { InvoiceRejection } from './pages/InvoiceRejection';
import { ProductListStatus } from './pages/ProductListStatus';
import { ProductRejection } from './pages/ProductRejection';

export default createFlow({
  path: '/receiving-merchandise',
  Provider: ReceivedProvider,
  routes: {
    '/': HomeReceived,
    '/invoice-rejection': aboutInvoice(InvoiceRejection),
    '/product-counting': aboutInvoice(ProductCounting),
    '/inventory-listing': aboutInvoice(InventoryListing),
    '/status-listing': aboutInvoice(ProductListStatus),
    '/rejection-products': aboutInvoice(ProductRejection),
    '/filter': aboutInvoice(FilterScreen),
  },
});
