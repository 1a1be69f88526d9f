import { createFlow } from '@mobile/feature-kit';
import { ExchangeCurrencyProvider } from './contexts/exchange-currency';
import { ApproveVouchersPage } from './pages/ApproveVouchersPage';
import { ConsultVouchersPage } from './pages/ConsultVouchersPage';
import { CpfPage } from './pages/CpfPage';
import { DetailVoucherPage } from './pages/DetailVoucherPage';
import { FilterPage } from './pages/FilterPage';
import { SetupCurrencies } from './pages/SetupCurrencies';
import { Summary } from './pages/Summary';

/**
 * Customers bring coins to the service desk, and get a voucher that is worth a little more: the user checks the CPF,
 * counts the coins and issues the voucher. The other pages list what was issued: `/approve` for the service desk, where
 * nothing is approved, and `/management` for the store's manager.
 */
export default createFlow({
  path: '/exchange-currency',
  Provider: ExchangeCurrencyProvider,
  routes: {
    '': CpfPage,
    '/setup-currenries': SetupCurrencies,
    '/summary': Summary,
    '/approve': ApproveVouchersPage,
    '/approve/detail': DetailVoucherPage,
    '/filter': FilterPage,
    '/management': ConsultVouchersPage,
  },
});
