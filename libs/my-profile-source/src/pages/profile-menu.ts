import type { MenuEntry } from '@mobile/feature-kit';
import type { Profile } from '../contexts/use-profile-value';

export const PROFILE_MENU: MenuEntry<Profile>[] = [
  {
    title: 'Meus descontos',
    picture: { symbol: 'yellow-label-neutral' },
    buildSwitch: 'employee_discount',
    event: 'EMPLOYEE_DISCOUNT',
    open: { path: '/my-profile/discount' },
  },
  {
    title: 'Consulta VEQ',
    picture: { symbol: 'user-services-neutral' },
    buildSwitch: 'veq_consult',
    event: 'VEQ_QUERY',
    // The page only loads the tickets at once if there are none.
    before: ({ setListVeqs }) => void setListVeqs([]),
    open: { path: '/my-profile/veq/consult' },
  },
  {
    title: 'Centro de Soluções',
    picture: { icon: 'support-filled' },
    buildSwitch: 'solution_center',
    open: { path: '/solutions-center' },
  },
];
