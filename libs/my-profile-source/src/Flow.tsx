import { createFlow, useNavigation } from '@mobile/feature-kit';
import { useCallback } from 'react';
import { useLocation } from 'react-router-dom';
import { Profile } from './pages/Profile';
import { StoreFlag } from './pages/StoreFlag';
import { StoreSelect } from './pages/StoreSelect';
import { UserDiscounts } from './pages/UserDiscounts';
import { VEQConsult } from './pages/VEQConsult';
import { VEQConsultDetail } from './pages/VEQConsultDetail';

const path = '/my-profile';

/** On the profile page, "back" always leads home, wherever the page was opened from. */
function useOnBack() {
  const { pathname } = useLocation();
  const { back, replace } = useNavigation();
  return useCallback(() => (pathname === path ? replace('/') : back()), [pathname, back, replace]);
}

export default createFlow({
  path,
  useOnBack,
  routes: {
    '/': Profile,
    '/store/flag': StoreFlag,
    '/store/flag/select': StoreSelect,
    '/veq/consult': VEQConsult,
    '/veq/consult/detail': VEQConsultDetail,
    '/discount': UserDiscounts,
  },
});
