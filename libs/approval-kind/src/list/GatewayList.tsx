import { useGoBack } from '@mobile/feature-kit';
import { ModalRadioSelectOne } from '@mobile/ondra-br-common-components';
import { XBox, XButton, XHeader, XPage, XSearchInput } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useApproval } from '../kind/kind-context';
import { DEFAULT_ORDER, ordersOf } from '../rules/orders';
import { ApprovalCards } from './ApprovalCards';
import { ApproveChosen } from './ApproveChosen';
import { BulkQuestion } from './BulkQuestion';
import { orderLabel } from './order-label';
import { type ApprovalList, useApprovalList } from './use-approval-list';

/** The orders at the ERP's gateway that wait for the user. */
export function GatewayList() {
  const { settings, now, localize } = useApproval();
  const [orderBy, setOrderBy] = useState(DEFAULT_ORDER);
  const [isOrdering, setIsOrdering] = useState(false);
  const list = useApprovalList(orderBy);
  const { search, setSearch, shown, selection } = list;
  return (
    <XPage>
      <XHeader title={localize('MENU_TITLE')} onBack={useGoBack()} sticky>
        <XSearchInput
          size="l"
          placeholder={localize('LABEL_SEARCH')}
          value={search}
          onChange={({ target }) => setSearch(target.value)}
        />
        {shown.length > 0 && (
          <SelectionRow shown={shown} selection={selection} order={() => setIsOrdering(true)} />
        )}
      </XHeader>
      <ApprovalCards {...list} isComing={!now.isRead} />
      {selection.active && <ApproveChosen {...list} />}
      <BulkQuestion {...list} />
      <ModalRadioSelectOne
        title={localize('ORDER_BY')}
        visible={isOrdering}
        options={ordersOf(settings.orders).map((value) => ({
          value,
          label: localize(orderLabel(value)),
        }))}
        selected={orderBy}
        onChange={(order) => setOrderBy(order ?? DEFAULT_ORDER)}
        confirmButtom
        confirmLabel={localize('STORE_ORDER_BY')}
        onConfirm={() => setIsOrdering(false)}
        onClose={() => setIsOrdering(false)}
      />
    </XPage>
  );
}

interface SelectionRowProps extends Pick<ApprovalList, 'shown' | 'selection'> {
  order(): void;
}

function SelectionRow({ shown, selection, order }: SelectionRowProps) {
  const { localize } = useApproval();
  const isAll = selection.chosen.length >= shown.length;
  return (
    <XBox orientation="horizontal" horizontalAlign="between" gap="s">
      {selection.active ? (
        <>
          <XButton
            type="outline"
            size="s"
            icon="x-outline"
            text={localize('LABEL_CANCEL')}
            onClick={selection.end}
          />
          {!isAll && (
            <XButton
              type="clear"
              size="s"
              text={localize('SELECT_ALL')}
              onClick={selection.chooseShown}
            />
          )}
        </>
      ) : (
        <>
          <XButton
            type="outline"
            size="s"
            text={localize('SELECT_ITENS')}
            onClick={selection.begin}
          />
          <XButton
            type="clear"
            size="s"
            icon="chevron-down-outline"
            iconPosition="end"
            text={localize('ORDER_BY')}
            onClick={order}
          />
        </>
      )}
    </XBox>
  );
}
