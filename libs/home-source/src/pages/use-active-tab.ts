import { SettingsClient } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import type { Tab, TabKey } from '../rules/tabs';

/**
 * The tab that the user was on last, also after a restart. If it isn't there, the first tab takes its place for good.
 * So a start never opens the managers' tab, which comes only once the rights are known.
 */
export function useActiveTab(tabs: Tab[]) {
  const [storedTab, setActiveTab] = useState(() => SettingsClient.get('ACTIVE_TAB', 'tasks'));
  const activeTab: TabKey = tabs.find(({ key }) => key === storedTab)?.key ?? 'tasks';
  if (activeTab !== storedTab) setActiveTab(activeTab);

  useEffect(() => {
    if (SettingsClient.get('ACTIVE_TAB', 'tasks') === activeTab) return;
    SettingsClient.set('ACTIVE_TAB', activeTab).catch(console.error);
  }, [activeTab]);

  return { activeTab, setActiveTab };
}
