import { useNavigation } from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XHeader,
  XOptionRadioButton,
  XPage,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { useApproval } from '../kind/kind-context';
import { DEFAULT_ORDER, ordersOf } from '../rules/orders';
import { orderLabel } from './order-label';

/** Where the user says in which order the documents stand. */
export function OrderPage() {
  const { settings, now, change, localize } = useApproval();
  const { back } = useNavigation();
  const [orderBy, setOrderBy] = useState(now.orderBy);
  return (
    <XPage>
      <XHeader title={localize('ORDER_BY')} onBack={() => void back()} sticky />
      <XBody>
        <XBox gap="m">
          {ordersOf(settings.orders).map((order) => (
            <XOptionRadioButton
              key={order}
              label={localize(orderLabel(order))}
              selected={order === orderBy}
              onChange={() => setOrderBy(order === orderBy ? DEFAULT_ORDER : order)}
            />
          ))}
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          type="solid"
          size="xl"
          text={localize('STORE_ORDER_BY')}
          onClick={() => {
            change({ orderBy });
            void back();
          }}
        />
      </XFooter>
    </XPage>
  );
}
