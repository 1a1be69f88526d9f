import { createFlow } from '@mobile/feature-kit';
import { ExchangeCurrencyProvider } from './contexts/exchange-currency';
import { ApproveVouchersPage } from './pages/ApproveVouchersPage';
import { ConsultVouchersPage } from './pages/ConsultVouchersPage';
import { CpfPage } from './pages/CpfPage';
import { DetailVoucherPage } from './pages/DetailVoucherPage';
import { FilterPage } from './pages/FilterPage';
import { SetupCurrencies } from './pages/SetupCurrencies';
import { Summary } from './pages/Summary';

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
