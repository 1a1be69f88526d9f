export type TabKey = 'tasks' | 'tools' | 'management';

const TABS: { key: TabKey; label: string; icon: string }[] = [
  { key: 'tasks', label: 'Tarefas', icon: 'task-filled' },
  { key: 'tools', label: 'Ferramentas', icon: 'tools-filled' },
  { key: 'management', label: 'Gestão', icon: 'fill-filled' },
];

export const tabsOf = (isManager: boolean) =>
  TABS.filter(({ key }) => key !== 'management' || isManager);

/** The managers' tab comes once their rights are known: until then its place stays free. */
export const withPlaceForManagers = (tabs: Tab[]) =>
  TABS.map((tab) => ({ ...tab, isReserved: !tabs.includes(tab) }));

export type Tab = (typeof TABS)[number];
