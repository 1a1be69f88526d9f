import { useProfile } from '@mobile/my-profile-source';
import { XTabs } from '@team_tovi/kelpa';
import { type ComponentType, useState } from 'react';
import { ListPanel } from '../components/ListPanel';
import { MaterialBasicInfo } from '../components/MaterialBasicInfo';
import { MaterialFlagSalesInfo } from '../components/MaterialFlagSalesInfo';
import { MaterialStockInfo } from '../components/MaterialStockInfo';
import { MaterialStoreSalesInfo } from '../components/MaterialStoreSalesInfo';
import { MaterialTaskInfo } from '../components/MaterialTaskInfo';
import { type ProductLists, useMaterialContext } from '../contexts/material-context';
import { ConsultedProduct } from './ConsultedProduct';
import './material-consult-module.css';

interface ConsultTab {
  key: string;
  label: string;
  Content: ComponentType;
  /** Loaded when the tab opens. A new scan starts the page anew. */
  list?: keyof ProductLists;
  /** For the analytics. */
  event?: string;
}

const INFO_TAB: ConsultTab = {
  key: 'info',
  label: 'Geral',
  Content: () => <MaterialBasicInfo isManager />,
};

const TABS: ConsultTab[] = [
  INFO_TAB,
  {
    key: 'stock',
    label: 'Estoque',
    Content: MaterialStockInfo,
    list: 'stockList',
    event: 'CONS_GERENCIAL_STQ',
  },
  {
    key: 'tasks',
    label: 'Tarefas',
    Content: MaterialTaskInfo,
    list: 'tasksList',
    event: 'CONS_GERENCIAL_TASKS',
  },
  {
    key: 'store-sales',
    label: 'Vendas Ult. Sem',
    Content: MaterialStoreSalesInfo,
    list: 'storeSalesList',
    event: 'CONS_GERENCIAL_VD',
  },
  {
    key: 'flag-sales',
    label: 'Vendas Bandeira',
    Content: MaterialFlagSalesInfo,
    list: 'flagSalesList',
    event: 'CONS_GERENCIAL_VDB',
  },
];

/** The consult for managers: prices and margins, and tabs with stock, tasks and sales. */
export function MaterialConsultManager() {
  const material = useMaterialContext();
  const { handleAnalytics } = useProfile();
  const [{ key, list, Content }, setTab] = useState(INFO_TAB);

  function open(tab: ConsultTab) {
    setTab(tab);
    if (tab.list) void material[tab.list].load();
    if (tab.event) handleAnalytics(tab.event);
  }
  return (
    <ConsultedProduct
      title="Consulta Gerencial"
      isManager
      header={
        <div className="material-consult-module">
          <XTabs
            size="s"
            border="none"
            defaultKey={key}
            tabs={TABS.map((tab) => ({ key: tab.key, label: tab.label, type: 'outline' }))}
            onTabChange={(opened) => open(TABS.find((tab) => tab.key === opened) ?? INFO_TAB)}
          />
        </div>
      }
      taskButtons={{
        originPage: 'CM',
        showAE: true,
        showAPC: true,
        showMinimumStock: true,
        showTaskSAP: true,
      }}
    >
      {list ? (
        <ListPanel key={key} list={material[list]}>
          <Content />
        </ListPanel>
      ) : (
        <Content />
      )}
    </ConsultedProduct>
  );
}
