export type TabKey = 'tasks' | 'tools' | 'management';

const TABS: { key: TabKey; label: string; icon: string }[] = [
  { key: 'tasks', label: 'Tarefas', icon: 'task-filled' },
  { key: 'tools', label: 'Ferramentas', icon: 'tools-filled' },
  { key: 'management', label: 'Gestão', icon: 'fill-filled' },
];

/** Only managers have "Gestão". */
export const visibleTabs = (isManager: boolean) =>
  TABS.filter(({ key }) => key !== 'management' || isManager);

/** Keeps the place of "Gestão" free until the rights are known, so that the other tabs don't move when it comes. */
export const reserveManagementTab = (tabs: Tab[]) =>
  TABS.map((tab) => ({ ...tab, isReserved: !tabs.includes(tab) }));

export type Tab = (typeof TABS)[number];
