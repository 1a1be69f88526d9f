import { BANNERS, useNavigation } from '@mobile/feature-kit';
import { expectsManagerTab, StoreSelector, useProfile } from '@mobile/my-profile-source';
import portrait from '@phosphor-icons/core/regular/user.svg?url';
import { XBody, XBox, XFloatButton, XHeader, XImage, XPage, XTabs } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import logo from '../assets/logo.svg?url';
import { DefaultStoreWarning } from '../components/DefaultStoreWarning';
import { Greeting } from '../components/Greeting';
import { TabContent } from '../components/TabContent';
import { useManagementMenu } from '../menus/use-management-menu';
import { reserveManagementTab, visibleTabs } from '../rules/tabs';
import './home-page.css';
import { useActiveTab } from './use-active-tab';
import { useProductScan } from './use-product-scan';

export function HomeModule() {
  const { store, userName, userPerm, hasManagerTabPermission, ...profile } = useProfile();
  const { push } = useNavigation();
  const scanProduct = useProductScan();
  const banner = BANNERS.find(({ flagId }) => flagId === store?.Loja.flag_id);
  const { entries } = useManagementMenu();
  // The tab must have entries: this build may lack the modules for which this manager has rights.
  const isManager = hasManagerTabPermission() && entries.length > 0;
  const tabs = useMemo(() => visibleTabs(isManager), [isManager]);
  const { activeTab, setActiveTab } = useActiveTab(tabs);
  // Until the rights are known, the managers' tab is missing. If it will probably come, its place is kept free.
  const [mayBeManager] = useState(() => expectsManagerTab(store));
  const mayGetManagementTab = mayBeManager && !profile.arePermissionsKnown;

  return (
    <XPage className="home-page-module">
      <XHeader>
        <XBox orientation="horizontal" horizontalAlign="between" gap="m">
          <StoreSelector size="s" logo={banner?.logo ?? 'none'} />
          <XBox className="home-page-profile" onClick={() => push('/my-profile')}>
            <XImage src={portrait} alt="Meu perfil" />
          </XBox>
        </XBox>
        <Greeting name={userName.split(' ')[0]} />
        <XTabs
          tabs={mayGetManagementTab ? reserveManagementTab(tabs) : tabs}
          defaultKey={activeTab}
          size="s"
          border="none"
          onTabChange={setActiveTab}
        />
        {profile.arePermissionsKnown && !userPerm.userDefinition.defaultStore && (
          <DefaultStoreWarning />
        )}
      </XHeader>
      <XBody isFull>
        <TabContent
          tabs={tabs}
          activeTab={tabs.findIndex(({ key }) => key === activeTab)}
          setActiveTab={setActiveTab}
        />
      </XBody>
      {scanProduct && (
        <XFloatButton
          icon="scan-outline"
          label="Escanear código"
          type="solid"
          size="l"
          placement="right"
          onClick={scanProduct}
        />
      )}
      <div className="home-page-logo">
        <XImage src={logo} />
      </div>
    </XPage>
  );
}
