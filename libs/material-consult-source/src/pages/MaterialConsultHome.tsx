import { type MenuEntry, useGoBack, visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XCard, XHeader, XPage } from '@team_tovi/kelpa';
import type { IProductLookup } from '../lookup/fetch-product';
import { useConsultScan } from './use-consult-scan';

type Consult = Pick<MenuEntry, 'title' | 'buildSwitch' | 'anyPermission'> & {
  /** The name of one of the kit's pictures. */
  symbol: string;
  route: string;
  lookupParams: IProductLookup['params'];
};

const CONSULTS: Consult[] = [
  {
    title: 'Consulta Preço Venda',
    symbol: 'white label-neutral',
    buildSwitch: 'material_consult',
    route: '/menu/material-consult/price',
    lookupParams: { isManager: false },
  },
  {
    title: 'Consulta Gerencial',
    symbol: 'load-history-neutral',
    buildSwitch: 'material_consult_manager',
    anyPermission: [PERMISSIONS.MATERIAL_COMERCIAL_CONSULT],
    route: '/menu/material-consult/management',
    lookupParams: { isManager: true, isMinimumStock: true },
  },
];

/** The user picks one of the two consults, and scans a product. */
export function MaterialConsultHome() {
  const profile = useProfile();
  const goBack = useGoBack();
  const scan = useConsultScan();
  const { id = '', erp } = profile.store?.Loja ?? {};
  // Wholesale stores have another ERP, and tills that can't be asked.
  const canAskTills = erp === 'sap';
  return (
    <XPage>
      <XHeader title="Consulta de Produto" onBack={goBack} tags={[{ text: id, type: 'text' }]} />
      <XBody>
        <XBox gap="m">
          {visibleEntries(CONSULTS, profile).map(({ title, symbol, route, lookupParams }) => (
            <XCard
              key={title}
              title={title}
              symbol={symbol}
              onClick={() =>
                scan({ route, lookupParams: { ...lookupParams, fetchDizezuvu: canAskTills } })
              }
            />
          ))}
        </XBox>
      </XBody>
    </XPage>
  );
}
