import { useGoBack } from '@mobile/feature-kit';
import { ModalRadioSelectOne } from '@mobile/ondra-br-common-components';
import { XButton, XHeader, XPage, XSearchInput } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useKind } from '../kind/kind-context';
import { DEFAULT_ORDER, sortOptions } from '../rules/sort-approvals';
import { localize } from '../texts/localize';
import { ApprovalCards } from './ApprovalCards';
import { ApproveSelectedButton } from './ApproveSelectedButton';
import { BulkDialog } from './BulkDialog';
import { SelectionRow } from './SelectionRow';
import { useApprovalList } from './use-approval-list';

/** The orders at the ERP's gateway that wait for the user. */
export function OrderList() {
  const { settings, state } = useKind();
  const [orderBy, setOrderBy] = useState(DEFAULT_ORDER);
  const [isOrdering, setIsOrdering] = useState(false);
  const list = useApprovalList(orderBy);
  const { search, setSearch, shown, selection } = list;
  return (
    <XPage>
      <XHeader title={settings.title} onBack={useGoBack()} sticky>
        <XSearchInput
          size="l"
          placeholder={localize('LABEL_SEARCH')}
          value={search}
          onChange={({ target }) => setSearch(target.value)}
        />
        {shown.length > 0 && (
          <SelectionRow {...list}>
            <XButton
              type="clear"
              size="s"
              icon="chevron-down-outline"
              iconPosition="end"
              text={localize('ORDER_BY')}
              onClick={() => setIsOrdering(true)}
            />
          </SelectionRow>
        )}
      </XHeader>
      <ApprovalCards {...list} hidesEmptyText={!state.isLoaded} />
      {selection.isActive && <ApproveSelectedButton {...list} />}
      <BulkDialog {...list} />
      <ModalRadioSelectOne
        title={localize('ORDER_BY')}
        visible={isOrdering}
        options={sortOptions(settings.sortFields)}
        selected={orderBy}
        // Sorts at once. A second tap on an order takes it back.
        onChange={(order) => setOrderBy(order ?? DEFAULT_ORDER)}
        confirmButtom
        confirmLabel={localize('STORE_ORDER_BY')}
        onConfirm={() => setIsOrdering(false)}
        onClose={() => setIsOrdering(false)}
      />
    </XPage>
  );
}
