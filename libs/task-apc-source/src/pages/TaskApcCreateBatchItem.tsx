import { useGoBackIfMissing, useRouteState } from '@mobile/feature-kit';
import { type IProductFound, useTillPrice } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import { XPage } from '@team_tovi/kelpa';
import { newItem } from '../collection/new-item';
import type { IPreCollectionItem } from '../collection/pre-collection-item';
import { useTaskAPC } from '../contexts/TaskAPCProvider';
import { AlertForm } from './item/AlertForm';
import { CollectedItemForm } from './item/CollectedItemForm';

/** What the page before hands over: a scanned product, or an item of the list. */
interface RouteData extends Partial<IProductFound> {
  /** "APC" when the item belongs to a collection. With any other origin, the form sends a single price at once. */
  originPage?: string;
  /** The item of the list that is being changed. */
  tmpTask?: IPreCollectionItem;
}

/** Opens the form for one product: `CollectedItemForm` within a collection, `AlertForm` for a single price. */
export function TaskApcCreateBatchItem() {
  const { userDetail } = useProfile();
  const { selectedCompetitor } = useTaskAPC();
  const data = useRouteState<{ data?: RouteData }>()?.data;
  const { originPage = '', product, tmpTask: itemToEdit } = data ?? {};
  // Until slow tills answer, `dizezuvu` has the ERP's prices. Then a new item is made with theirs. `lateTillPrice` is
  // for a form that is confirmed before.
  const { dizezuvu, lateTillPrice } = useTillPrice(data);
  const item =
    itemToEdit ??
    (product &&
      newItem({
        product,
        dizezuvu,
        origin: originPage,
        user: userDetail,
        competitor: selectedCompetitor,
      }));
  const isCollecting = originPage === 'APC';
  const canOpen = item && (!isCollecting || selectedCompetitor);
  useGoBackIfMissing(canOpen);
  if (!canOpen) return <XPage />;
  return isCollecting ? (
    <CollectedItemForm
      item={item}
      isEdit={itemToEdit !== undefined}
      lateTillPrice={lateTillPrice}
    />
  ) : (
    <AlertForm item={item} />
  );
}
