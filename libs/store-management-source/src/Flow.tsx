import { createFlow, type MenuEntry, MenuPage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { PortalINPAAS } from './PortalINPAAS';

const ENTRIES: MenuEntry[] = [
  {
    title: 'Portal de atendimento ao cliente',
    picture: { icon: 'phone-chat-outline' },
    anyPermission: [PERMISSIONS.CUSTOMER_SERVICE_PORTAL_INPAAS],
    open: { path: '/menu/store-management/inpaas' },
  },
];

const Home = () => <MenuPage title="Gestão de lojas" entries={ENTRIES} profile={useProfile()} />;

/** So far this menu has one entry, which leads to a portal outside of the app. */
export default createFlow({
  path: '/menu/store-management',
  routes: { '': Home, '/inpaas': PortalINPAAS },
});
