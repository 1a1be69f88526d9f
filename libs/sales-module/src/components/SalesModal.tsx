import { XModal } from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import type { SalesInfo } from '../records';
import { pathTo, STORE_CHOICE_MARK, withRowIds } from '../screen/address';
import { PERIOD_CHOICE, STORE_CHOICE } from '../state/sales-state';
import { useSales, useSession } from '../state/use-sales';
import { ComparationDate } from './ComparationDate';
import { StoreChoice } from './StoreChoice';

interface SalesModalProps {
  storeLabelOf(info: SalesInfo): string;
  /** Fetches the figures again. */
  update(): unknown;
}

/** The dialog of lists and dashboards: the choice of a period, or that of a store. */
export function SalesModal({ storeLabelOf, update }: SalesModalProps) {
  const sales = useSales();
  const { modal, setModal, storeId, currentSales, history, _translate } = sales;
  const { path } = useSession().session.settings;
  const isStoreChoice = modal.index === STORE_CHOICE;
  // Kept for when the store choice opens again.
  const [search, setSearch] = useState('');

  // The next page begins without the dialog.
  useEffect(() => () => setModal((before) => ({ ...before, show: false })), [setModal]);

  const apply = () => {
    // Other apps expect `index` to stay here, and to be reset by closing.
    setModal({ ...modal, show: false });
    // The tap on a period has already chosen it.
    if (!isStoreChoice) return void update();
    const stores = currentSales.storesByModal.sales ?? [];
    const info = stores.find((store) => store.info._id === storeId)?.info;
    // Other filters may have taken the store off the list since it was chosen.
    if (!info) return void update();
    // Tells the dashboard by which way the user came.
    const ids = withRowIds(STORE_CHOICE_MARK, 'store', info);
    history.push(`${path}/${pathTo('dashboard', 'stores', ids)}`);
  };

  return (
    <XModal
      visible={modal.show}
      closable
      size="auto"
      title={isStoreChoice ? 'Selecione Loja' : _translate('SELECT_DATE_REVISE')}
      onClose={() => setModal({ show: false, index: PERIOD_CHOICE })}
      actions={[
        {
          key: 'apply',
          type: 'solid',
          text: _translate('APPLY') ?? '',
          disabled: isStoreChoice && !storeId,
        },
      ]}
      onActionClick={apply}
    >
      {isStoreChoice ? (
        <StoreChoice storeLabelOf={storeLabelOf} search={search} setSearch={setSearch} />
      ) : (
        <ComparationDate
          seeByOptions={sales.seeByOptions}
          isMonth={sales.filters.all.isMonth}
          onChange={sales.handleComparationDate}
        />
      )}
    </XModal>
  );
}
