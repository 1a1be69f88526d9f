import { type TabsProps, XTabs } from '@team_tovi/kelpa';
import './checklist-tabs.css';

type Tab = Omit<TabsProps['tabs'][number], 'type'>;

interface Props {
  /** Missing while they load: then a placeholder is shown. */
  tabs?: Tab[];
  defaultKey: string;
  onTabChange(key: string): void;
}

/** Tabs under a header, over its whole width. */
export const ChecklistTabs = ({ tabs, ...props }: Props) => (
  <div className="checklist-tabs-component">
    <XTabs
      {...props}
      size="s"
      border="none"
      skeleton={!tabs}
      tabs={tabs?.map((tab) => ({ ...tab, type: 'outline' })) ?? []}
    />
  </div>
);
